/*
 * Shows time, score, moves and the Vegas total in the stats bars, and small numbers for the cards
 * left in stock and waste. The Show methods decide which counters are visible and end in
 * ArrangeCounters, which hides empty bars and sets the lines; the Refresh methods only fill in
 * values. A card number needs both a wish, set by SetStockAndWasteSizeVisibility, and a text, set
 * by RefreshCardsNumberInWasteAndStock. Both meet in ShowFilledCardCounters, so they may come in
 * either order.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

// Time, score and moves; and the cards left in stock and waste.
public sealed partial class GameCanvasUIManager
{
    private const float StatsHeight = 108, ChipWidth = 196, VegasScoreWidth = 290;
    private const float CardCounterWidth = 54, CardCounterHeight = 44;

    private Node[] statsBars = [];
    private Node statsBarGO = null!;
    private Node allStatsBarRT = null!;
    private CanvasGroup allStatsBarsCanvasGroup = null!;
    private Counter score = null!, vegasCumulativeScore = null!, moves = null!, time = null!;
    private Node stockSize = null!, wasteSize = null!;
    private Text stockSizeText = null!, wasteSizeText = null!;
    /// <summary>
    /// Whether the mode and the game ask for the number. It is kept apart from IsActive, because
    /// the text may still be empty then.
    /// </summary>
    private bool isStockSizeWanted, isWasteSizeWanted;

    /// <summary>
    /// It rests on the type that GameChanged stores, so GameChanged has to run before ShowScore and
    /// ShowMoves for a new game. Without a type it is false.
    /// </summary>
    private bool IsVegas => currentGameSolitaireType?.IsVegas() == true;

    private void BuildStatsBar()
    {
        allStatsBarRT = new Node("Stats", Node).Fill();
        allStatsBarsCanvasGroup = allStatsBarRT.Add<CanvasGroup>();
        statsBarGO = new Node("Counters", allStatsBarRT).Fill();
        const float besideButton = FromSide + RoundButton + FromSide, onBar = (BarHeight - StatsHeight) / 2;
        // A tall screen has one bar for all counters. A wide one has three: time on one side,
        // score and moves on the other, and the Vegas total, whose place PlaceVegasScore sets.
        statsBars = IsPortrait
            ? [StatsBar().Across(26, StatsHeight, 160, 160)]
            :
            [
                StatsBar().At(Side.BottomLeft, besideButton, onBar, ChipWidth, StatsHeight),
                StatsBar().At(Side.BottomRight, besideButton, onBar, ChipWidth, StatsHeight),
                StatsBar(),
            ];
        PlaceVegasScore();
        var nameSize = new SharedTextSize();
        // On a tall screen index 0 and the last index are the same bar, so the order of these
        // calls is the order of the counters there: score, Vegas total, time, moves.
        score = Counter.On(statsBars[IsPortrait ? 0 : 1], () => Localization.Score, nameSize);
        vegasCumulativeScore = Counter.On(statsBars[^1], () => Localization.VegasScore, nameSize);
        time = Counter.On(statsBars[0], () => Localization.Time, nameSize);
        moves = Counter.On(statsBars[IsPortrait ? 0 : 1], () => Localization.Moves, nameSize);
    }

    /// <summary>Under the stock, where no pile ever lies.</summary>
    private void PlaceVegasScore()
    {
        // The place depends on the hand, so it is set again whenever the screen is initialized. On
        // a tall screen the last bar is the only one and must stay where it is.
        if (isLandscape) statsBars[^1].At(OptionsManager.IsRightHanded ? Side.BottomRight : Side.BottomLeft, FromSide, BarHeight + FromSide, VegasScoreWidth, StatsHeight);
    }

    private Node StatsBar()
    {
        var bar = new Node("Bar", statsBarGO);
        bar.AddPlate(PlateStyle.Glass with { Radius = StatsHeight / 2 }).Touchable = false;
        bar.Add<HorizontalGroup>(row => (row.Padding, row.SizesChildren, row.SharesRoom, row.FillsAcross) = (new Padding(10, 0, 10, 0), true, true, true));
        return bar;
    }

    /// <summary>Bars without counters vanish, and lines stand only between counters.</summary>
    private void ArrangeCounters()
    {
        foreach (var bar in statsBars)
        {
            // Children without a counter give null and drop out together with the hidden counters.
            var shown = bar.Children.Select(child => child.Get<Counter>()).Where(counter => counter is { IsShown: true }).ToList();
            bar.IsActive = shown.Count > 0;
            // The first shown counter has no line, each later one has. With score hidden and time
            // and moves shown, time loses its line and moves keeps it.
            for (var place = 0; place < shown.Count; place++) shown[place]!.HasLine = place > 0;
        }
    }

    public void ShowTime(bool show)
    {
        time.IsShown = show;
        ArrangeCounters();
    }

    public void ShowMoves(bool show)
    {
        // A Vegas game shows its total instead of the moves, whatever the option says.
        moves.IsShown = show && !IsVegas;
        ArrangeCounters();
    }

    public void ShowScore(bool show)
    {
        vegasCumulativeScore.IsShown = show && IsVegas;
        // An ordinary game on a wide screen shows no score; a Vegas game shows it on both shapes,
        // beside the total.
        score.IsShown = show && (IsPortrait || IsVegas);
        ArrangeCounters();
    }

    public void RefreshTimeMovesAndScore()
    {
        if (Game is null) return;
        RefreshTimer(Game.InGameStats.Timer);
        RefreshMovesAndScore();
    }

    public void RefreshTimer(int timer) => time.Value = CalyraCommon.ConvertTimeFromSecondsToMMSS(timer);

    public void RefreshMovesAndScore()
    {
        if (Game?.InGameStats is not { } stats) return;
        // Undo needs a rule that allows it and at least one recorded move, so this has to be
        // refreshed after each move and each undo.
        undo.IsAvailable = Game.Rules.IsUndoAllowed && Game.UndoManager.UndoRecords.Count > 0;
        // The score counter means different things: in a Vegas game it is Score, with the
        // cumulative score in a counter of its own; in others it is the cumulative score. Moves
        // are hidden in Vegas games and need no value.
        if (CurrentGame is { IsVegasGame: true })
        {
            score.Value = $"{stats.Score}";
            vegasCumulativeScore.Value = $"{stats.CumulativeScore}";
            return;
        }
        score.Value = $"{stats.CumulativeScore}";
        moves.Value = $"{stats.Moves}";
    }

    // Cards left

    private void BuildCardCounters()
    {
        (stockSize, stockSizeText) = AddCardCounter();
        (wasteSize, wasteSizeText) = AddCardCounter();
    }

    private (Node, Text) AddCardCounter()
    {
        var node = new Node("CardsLeft", amongCards) { Anchor = Side.Middle, Pivot = Side.Middle, SizeDelta = new(CardCounterWidth, CardCounterHeight), IsActive = false };
        node.AddPlate(PlateStyle.Number).Touchable = false;
        return (node, node.AddText(Look.Badge, SKColors.White, () => "", isNumber: true));
    }

    public void SetStockAndWasteSizeVisibility(AmountOfCardsInStockMode mode)
    {
        var type = currentGameSolitaireType;
        // Without a game, a type or a stock there is no number. AUTO asks the entry of the game
        // type, ON shows it for all but the five types listed, and other modes hide it.
        var isShown = type is not null && Game is { Stock: not null } && mode switch
        {
            AmountOfCardsInStockMode.AUTO => Dictionaries.GamesDictionary[type.Value].ShowAmountOfCardsInStockInAutoMode,
            AmountOfCardsInStockMode.ON => type is not (SolitaireType.SPIDER_SUIT1 or SolitaireType.SPIDER_SUIT2 or SolitaireType.SPIDER_SUIT4
                or SolitaireType.EASTHAVEN or SolitaireType.EASY_SPIDERETTE),
            _ => false,
        };
        isStockSizeWanted = isShown;
        // Only the types with the count below the pile also show one for the waste.
        isWasteSizeWanted = isShown && IsCountBelowPile;
        ShowFilledCardCounters();
    }

    private bool IsCountBelowPile => currentGameSolitaireType is SolitaireType.FORTY_THIEVES or SolitaireType.JOSEPHINE;

    /// <summary>A counter without a number would be an empty pill.</summary>
    private void ShowFilledCardCounters()
    {
        stockSize.IsActive = isStockSizeWanted && stockSizeText.Content.Length > 0;
        wasteSize.IsActive = isWasteSizeWanted && wasteSizeText.Content.Length > 0;
    }

    public void RefreshCardsNumberInWasteAndStock(string stockText, string wasteText)
    {
        var isPlayed = Game is { GameState: not SolitaireGameState.GAME_FINISHED };
        // A missing or finished game clears both texts, which hides both numbers below.
        if (!isPlayed) (stockText, wasteText) = ("", "");
        // While a game is played, a text is taken only if its pile exists. The first test also
        // keeps Game from being read when it is null.
        if (!isPlayed || Game!.Stock is not null) stockSizeText.Content = stockText;
        if (!isPlayed || Game!.Waste is not null) wasteSizeText.Content = wasteText;
        ShowFilledCardCounters();
    }

    public void SetStockAndWasteSizeAndAutoCompletePositions()
    {
        if (Game is not { } game) return;
        PlaceAutoComplete();
        PlaceSmallAutoCompleteButton();
        // A failure is logged and goes no further, so callers such as GameChanged carry on with
        // their next steps.
        try
        {
            PlaceCardCounter(stockSize, game.Stock);
            PlaceCardCounter(wasteSize, game.Waste);
        }
        catch (Exception)
        {
            CalyraCommon.LogInfo("SetStockAndWasteSizePosition");
        }
    }

    /// <summary>On the lower edge of the pile; where the next row is near, in the middle between the two and behind their cards.</summary>
    private void PlaceCardCounter(Node counter, BaseSolitaireObject? container)
    {
        // A pile without a living view has no place on the screen, so its number stays where it
        // was.
        if (container?.UIConnector is not BaseSolitaireObjectUIConnector view || !view.Exists()) return;
        var pile = view.Node;
        var layout = Singletons.Instance.LayoutManager;
        var scale = layout.Scale * (IsCountBelowPile && IsPortrait ? 1.2f : 1);
        // The distance down from the pile's origin. In the usual case a pile 200 high at scale 1
        // gives 0.95 * 200 - (54 - 22) = 158. Below the pile it is half the way from the top of
        // the first row to the lower edge reached by the pile's height at the second.
        var middle = IsCountBelowPile
            ? (layout.BoardAreaTopYAfterMargin - layout.SecondLineYPosition + pile.Height) / 2
            : 0.95f * pile.Height - (CardCounterWidth - CardCounterHeight / 2) * scale;
        // The parent comes first: scale counts relative to it, and the screen position must be
        // turned into its units.
        counter.SetParent(IsCountBelowPile ? behindCards : amongCards, keepPlaceOnScreen: false);
        counter.Scale = new Vector2(scale);
        counter.ScreenPosition = pile.ToScreenPoint(new Vector2(0, -middle));
    }
}
