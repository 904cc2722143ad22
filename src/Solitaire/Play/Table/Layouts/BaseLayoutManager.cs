using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// Where everything of the present game lies. Places are canvas units from the upper left corner of the board area, y
/// upward: the middle of a card's upper edge.
/// </summary>
public abstract class BaseLayoutManager
{
    /// <summary>The size of a card on an upright board of seven piles.</summary>
    public static readonly Vector2 CardTemplateSize = new(148, 148 * CardBody.Height / CardBody.Width);

    public const float GAME_AREA_TOP_MARGIN_PORTRAIT = -159;
    public const float GAME_AREA_TOP_MARGIN_JOURNEY_WITH_RESTRICTION_PORTRAIT = -230;
    public const float GAME_AREA_TOP_MARGIN_JOURNEY_NO_RESTRICTION_PORTRAIT = -150;
    public const float GAME_AREA_TOP_MARGIN_JOURNEY_LANDSCAPE = -115;
    public const float GAME_AREA_BOTTOM_MARGIN_PORTRAIT = 220;
    private const float CompactMenuHeight = 152;

    // In card heights
    private const float MARGIN_FROM_HIDDEN_CARD_IN_PILE_PORTRAIT = 0.12f;
    private const float MARGIN_FROM_HIDDEN_CARD_IN_PILE_LANDSCAPE = 0.07f;

    /// <summary>After a card that lies face down, in card heights: its paper rim, and nearly as much of its back.</summary>
    private const float SmallestClosedStep = 0.035f;

    /// <summary>Of the last card of a pile. Only then open cards give way as well.</summary>
    private const float LargestPartBehindBar = 0.25f;

    private const float RoomForFoundationsAbove = 0.5f;

    // In board heights
    private const float LANDSCAPE_LARGE_MARGIN_VALUE = 0.04f;

    protected static UiManager Hub => Singletons.Instance.UiHub;
    protected static BaseGameRules Rules => Singletons.Instance.Game!.Rules;
    protected static bool IsRightHanded => Singletons.Instance.OptionsManager.IsRightHanded;

    protected bool IsPortrait { get; private set; } = true;
    protected BoardMargins Margins { get; private set; }

    public float BoardAreaWidth { get; private set; }
    public float BoardAreaHeight { get; private set; }

    // What no notch covers
    public float BoardAreaLeftmostX { get; private set; }
    public float BoardAreaRightmostX { get; private set; }

    public float Scale { get; protected set; } = 1;
    public float CardWidthWithScale { get; private set; } = CardTemplateSize.X;
    public float CardHeightWithScale { get; private set; } = CardTemplateSize.Y;
    public float BoardAreaTopYAfterMargin { get; private set; }
    public float SecondLineYPosition { get; private set; }
    public float BoardAreaBottomYAfterMargin { get; private set; }
    public float MarginFromHiddenCardInPile { get; private set; }
    public float MarginFromRevealedCardInPile { get; private set; }

    /// <summary>In pixels: card speeds are measured in it.</summary>
    public float ScreenDiagonal { get; private set; }

    public void Initialize() => Singletons.Instance.LayoutManager = this;

    public void CalculateLayoutParameters(bool isPortrait)
    {
        IsPortrait = isPortrait;
        var board = Singletons.Instance.InspectorData.boardAreaRT;
        board.OffsetMin = new Vector2(0, BottomInset());
        board.OffsetMax = new Vector2(0, TopInset());

        var world = World.Current;
        var pixelsPerUnit = Hub.GetGameCanvasScale();
        var safe = world.Device.SafeArea;
        if (safe.Width <= 0) safe = new Rect(0, 0, world.ScreenSize.X, world.ScreenSize.Y);
        BoardAreaLeftmostX = safe.Left / pixelsPerUnit;
        BoardAreaRightmostX = safe.Right / pixelsPerUnit;
        BoardAreaWidth = BoardAreaRightmostX - BoardAreaLeftmostX;
        BoardAreaHeight = board.Height;
        ScreenDiagonal = world.ScreenSize.Length();

        Margins = GetMargins();
        Scale = CalculateScale();
        if ((isPortrait ? UprightHeightInCards : HeightInCards * RoomForIndex) is > 0 and var cards) KeepProportions(BoardAreaHeight / cards / CardTemplateSize.Y);
        CardWidthWithScale = CardTemplateSize.X * Scale;
        CardHeightWithScale = CardTemplateSize.Y * Scale;
        MarginFromHiddenCardInPile = CardHeightWithScale * (isPortrait ? MARGIN_FROM_HIDDEN_CARD_IN_PILE_PORTRAIT : MARGIN_FROM_HIDDEN_CARD_IN_PILE_LANDSCAPE);
        MarginFromRevealedCardInPile = CardHeightWithScale * Hub.MarginInPileBetweenRevealedCard;

        BoardAreaTopYAfterMargin = -BoardAreaHeight * (Margins.Edge + (HasLargeTopMargin() ? LANDSCAPE_LARGE_MARGIN_VALUE : 0));
        SecondLineYPosition = BoardAreaTopYAfterMargin - CardHeightWithScale * (Margins.BetweenRows + 1);
        BoardAreaBottomYAfterMargin = -BoardAreaHeight * (1 - Margins.Edge);
    }

    /// <summary>
    /// Large ranks need large steps. Cards so small that every pile has room for them would no longer be large: this is
    /// enough for most.
    /// </summary>
    private static float RoomForIndex => 1 + Hub.SmallestMarginInPileBetweenRevealedCard - CardFrontSet.Default.SmallestMarginBetweenRevealedCard;

    /// <summary>On a board that is wider than its cards are many, everything moves together towards the middle.</summary>
    private void KeepProportions(float largestScale)
    {
        if (Scale <= largestScale) return;
        var unused = BoardAreaWidth * (1 - largestScale / Scale);
        BoardAreaLeftmostX += unused / 2;
        BoardAreaRightmostX -= unused / 2;
        BoardAreaWidth -= unused;
        Scale = largestScale;
    }

    private float TopInset()
    {
        var objective = Singletons.Instance.GameManager.JourneyActive
            ? Singletons.Instance.JourneysManager.CurrentJourneyLevel?.Objective
            : null;
        var inset = objective switch
        {
            null => IsPortrait ? GAME_AREA_TOP_MARGIN_PORTRAIT : 0,
            _ when !IsPortrait => GAME_AREA_TOP_MARGIN_JOURNEY_LANDSCAPE * Hub.BarUnit,
            { RestrictingMoves: true } or { RestrictingTime: true } => GAME_AREA_TOP_MARGIN_JOURNEY_WITH_RESTRICTION_PORTRAIT,
            _ => GAME_AREA_TOP_MARGIN_JOURNEY_NO_RESTRICTION_PORTRAIT,
        };
        return inset - Hub.GetTopOffsetForAdBanner();
    }

    private bool HasCompactMenu => !IsPortrait && Singletons.Instance.OptionsManager.CompactLandscapeMenu == CompactMenuMode.COMPACT_ON;

    private float BottomInset() => (HasCompactMenu ? CompactMenuHeight : GAME_AREA_BOTTOM_MARGIN_PORTRAIT) * Hub.BarUnit + Hub.GetBottomOffsetForAdBanner();

    private float GapAboveMenuBar => Hub.BarUnit * (HasCompactMenu
        ? CompactMenuHeight - Constants.COMPACT_LANDSCAPE_MENU_BAR_HEIGHT
        : GAME_AREA_BOTTOM_MARGIN_PORTRAIT - Constants.FULL_LANDSCAPE_MENU_BAR_HEIGHT);

    private bool HasLargeTopMargin() => !IsPortrait && Margins.LandscapeTop == LandscapeTopMarginMode.ACCORDING_TO_OPTION
        && Singletons.Instance.OptionsManager.IsLandscapeLargeMargin;

    // What families override

    protected virtual BoardMargins GetMargins() => IsPortrait ? new(0.03f, 0.15f, 0) : new(0.03f, 0.02f, 0.02f);

    /// <summary>The part of the board's width that the piles take.</summary>
    protected virtual (float Min, float Max) PilesSpan => (0, 1);

    protected virtual float CalculateScale() => CalculateScaleInHorizontalLine(Rules.PilesAmount, PilesSpan.Min, PilesSpan.Max);

    /// <summary>How many cards a landscape board is high at least, so that long piles find room. 0: the scale already sees to it.</summary>
    protected virtual float HeightInCards => 0;

    /// <summary>
    /// The same for an upright board in a nearly square window. Where any open card may leave its pile, all ranks are
    /// needed; a stock that stands below everything else would lie under the menu.
    /// </summary>
    protected virtual float UprightHeightInCards =>
        Rules.MovingCardFromPileRule == MovingCardFromPileRule.ANY_REVEALED_CARD ? (HeightInCards + RoomForFoundationsAbove) * RoomForIndex : 0;

    public virtual bool AreFoundationsVisible() => true;

    /// <summary>The slots of a shaped board show nothing when they are empty.</summary>
    public virtual bool AreCellsVisible() => !Rules.IsPyramidShapedLayout;

    /// <summary>Short piles keep their steps whatever happens.</summary>
    protected virtual bool ShouldPileStayUnshrinked(int amountOfCardsInPile) => amountOfCardsInPile < (IsPortrait ? 6 : 3);

    protected virtual Vector2 GetStockPosition() => Vector2.Zero;
    protected virtual Vector2 GetWastePosition() => Vector2.Zero;
    protected virtual Vector2 GetFoundationPosition(int containerId) => Vector2.Zero;
    protected virtual Vector2 GetPilePosition(int containerId) =>
        GetHorizontalLinePosition(containerId, Rules.PilesAmount, PilesSpan.Min, PilesSpan.Max, SecondLineYPosition);
    protected virtual Vector2 GetCellPosition(int containerId) => Vector2.Zero;

    protected virtual Vector2 GetCardPositionInStock(int index) => Vector2.Zero;
    protected virtual Vector2 GetCardPositionInFoundation(int index) => Vector2.Zero;

    /// <summary>The index one beyond the last card is that of the next one.</summary>
    public virtual Vector2 GetCardPositionInWaste(int index, int numberOfCards) => Vector2.Zero;

    // What the views ask

    /// <summary>Where new cards come from: the stock, or below the window.</summary>
    public Vector2 GetCardPositionInDeck() => Rules.StocksAmount > 0
        ? GetStockPosition()
        : new Vector2(BoardAreaLeftmostX + BoardAreaWidth / 2, -BoardAreaHeight - BottomInset());

    public Vector2 GetPosition(ContainerType containerType, int containerId) => containerType switch
    {
        ContainerType.STOCK => GetStockPosition(),
        ContainerType.WASTE => GetWastePosition(),
        ContainerType.PILE => GetPilePosition(containerId),
        ContainerType.FOUNDATION => GetFoundationPosition(containerId),
        ContainerType.CELL => GetCellPosition(containerId),
        _ => Vector2.Zero,
    };

    /// <summary>From the container's own place. Piles and wastes ask operations of their own.</summary>
    public Vector2 GetCardPosition(ContainerType containerType, int index) => index == 0 ? Vector2.Zero : containerType switch
    {
        ContainerType.FOUNDATION => GetCardPositionInFoundation(index),
        ContainerType.STOCK => GetCardPositionInStock(index),
        _ => Vector2.Zero,
    };

    /// <summary>How far a pile's card lies below its first one, with the steps after open and closed cards made smaller by a factor each.</summary>
    public float GetDepthInPile(IReadOnlyList<Card> cards, int index, (float Open, float Closed) marginFactors)
    {
        var depth = 0f;
        for (var i = 0; i < index; i++)
            depth += i >= cards.Count || cards[i].IsFacingFront ? MarginFromRevealedCardInPile * marginFactors.Open : MarginFromHiddenCardInPile * marginFactors.Closed;
        return depth;
    }

    /// <summary>
    /// Makes the steps of a long pile so much smaller that its last card stays on the board. Before ranks and suits are
    /// covered, closed cards give way, then the last card's lower end.
    /// </summary>
    public (float Open, float Closed) CalculateMarginFactorsBetweenCardsInPile(float pileY, IReadOnlyList<Card> cards)
    {
        if (ShouldPileStayUnshrinked(cards.Count)) return (1, 1);
        var room = BoardAreaHeight - Math.Abs(pileY);
        var (openDepth, closedDepth) = (GetDepthInPile(cards, cards.Count - 1, (1, 0)), GetDepthInPile(cards, cards.Count - 1, (0, 1)));
        var withWholeCard = Math.Min(1, (room - CardHeightWithScale) / (openDepth + closedDepth));
        var open = Hub.SmallestMarginInPileBetweenRevealedCard / Hub.MarginInPileBetweenRevealedCard;
        if (withWholeCard >= open) return (withWholeCard, withWholeCard);

        var smallestClosed = SmallestClosedStep * CardHeightWithScale / MarginFromHiddenCardInPile;
        var closed = Math.Clamp((room - CardHeightWithScale - openDepth * open) / Math.Max(1, closedDepth), smallestClosed, open);
        var roomAboveBar = room + GapAboveMenuBar - CardHeightWithScale * (1 - LargestPartBehindBar);
        return (Math.Min(open, (roomAboveBar - closedDepth * closed) / openDepth), closed);
    }

    // Lines of cards, for the families. Ends of a line are parts of the board's width or height.

    /// <summary>The scale with which a number of cards, with the family's gaps between them, fills a part of the width.</summary>
    protected float CalculateScaleInHorizontalLine(float count, float minX, float maxX) =>
        FillLine((maxX - minX) * BoardAreaWidth, count, Margins.BetweenColumns) / CardTemplateSize.X;

    /// <inheritdoc cref="CalculateScaleInHorizontalLine"/>
    protected float CalculateScaleInVerticalLine(float count, float minY, float maxY) =>
        FillLine((maxY - minY) * BoardAreaHeight, count, Margins.BetweenRows) / CardTemplateSize.Y;

    private static float FillLine(float length, float count, float margin)
    {
        var slot = length / count;
        return slot - margin * slot * count / (count - 1);
    }

    /// <summary>Cards spread evenly over a part of the width, with equal gaps before, between and after them.</summary>
    protected Vector2 GetHorizontalLinePosition(float place, float count, float minX, float maxX, float y)
    {
        var gap = ((maxX - minX) * BoardAreaWidth - CardWidthWithScale * count) / (count + 1);
        return new Vector2(
            BoardAreaLeftmostX + BoardAreaWidth * minX + CardWidthWithScale * (place + 0.5f) + (place + 1) * gap, y);
    }

    /// <summary>For the line below a shaped board: where there is little room, it comes nearer.</summary>
    protected float NotBelowBoard(float y) => Math.Max(y, CardHeightWithScale - BoardAreaHeight);

    /// <summary>Away from the hand that plays: to the right for right-handed players.</summary>
    protected static float Outward(float distance) => IsRightHanded ? distance : -distance;
}
