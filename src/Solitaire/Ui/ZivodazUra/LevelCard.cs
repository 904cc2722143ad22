/*
 * Builds the head of a level once and then refills it for whichever level is shown. On creates all
 * nodes and must come first, since Show and MoveMarker use the fields it sets. In portrait the
 * places given while building stay; in landscape On also hands Grow to the layout, which places
 * and scales the same nodes by the card's size. Show sets texts, rank, arrows and locks, while the
 * marker on the difficulty bar moves only through MoveMarker.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The head of a level: its rank in a wreath, its number and how hard it is, with the ways to other levels beside it.</summary>
public sealed class LevelCard : Component
{
    /// <summary>
    /// Portrait places, counted from the card's top. The bar is the lowest part and ends at 488 +
    /// 28 = 516, within Height.
    /// </summary>
    private const float Height = 560, Edge = 32, WreathWidth = 276, WreathScale = 1.2f, ArrowTop = 76, Arrow = 96, LockSize = 48;

    // Wide, the pictures grow with the card, and what belongs to them moves along. Places are counted from its middle.
    private const float Largest = 1.8f, LargestWords = 44, WidthAtOne = 790, HeightAtOne = 800, WreathAtOne = -126, NumberAtOne = 74, WordsAtOne = 136, BarAtOne = 242;
    /// <summary>
    /// Arrows keep this size in landscape however large the card is; only their height on it
    /// follows the scale.
    /// </summary>
    private const float WideArrow = 115, WideEdge = 40, WideLock = 60;

    /// <summary>
    /// MarkerTip is how far the tip lies below the marker's top, and TipInBar how deep it reaches
    /// into the bar.
    /// </summary>
    private const float RankSize = 200, BranchWidth = 104, BranchHeight = 216, BarWidth = 600, BarHeight = 28, MarkerWidth = 56, MarkerHeight = 68, MarkerTip = 66, TipInBar = 6;
    /// <summary>
    /// A win rate of 100 is never shown: a difficulty of 0 gives 100 and is cut to 99.
    /// </summary>
    private const int HighestWinRate = 99;

    // Names of the ranks with the first level that has them.
    private static readonly (int From, string Part)[] Ranks = [(200, "rank-king"), (100, "rank-queen"), (1, "rank-jack")];

    /// <summary>The uppermost leaves reach out of the box that the branches are drawn in.</summary>
    private const float AboveBranch = 12;

    private static readonly Picture BranchLeft = Branch("branch-left"), BranchRight = Branch("branch-right");
    private static readonly Picture Bar = Part("difficulty-bar", BarWidth, BarHeight), Marker = Part("difficulty-marker", MarkerWidth, MarkerHeight);

    /// <summary>
    /// Each list holds the single-step button first and the fast one second; Grow takes the index
    /// as the row.
    /// </summary>
    private readonly List<Node> previousLevelButtons = [];
    private readonly List<Node> nextLevelButtons = [];
    /// <summary>
    /// Only the buttons that lead on have a lock.
    /// </summary>
    private readonly List<Node> locks = [];
    private Image difficultyRankImage = null!;
    private Text levelNumberText = null!;
    private Text difficultyExplanationText = null!;
    private Node wreath = null!, bar = null!, difficultyMarker = null!;
    /// <summary>
    /// Kept so that a new move can stop one that is still running.
    /// </summary>
    private Routine? markerMove;

    private static bool IsPortrait => Singletons.Instance.UIManager.IsPortraitOrientation;
    private static BaseLocalization Localization => Singletons.Instance.UIManager.Localization;

    private static Picture Part(string part, float width, float height) => Drawings.Part("progress/ladder", part, width, height);

    /// <summary>
    /// The source box runs from -12 to 216, which is 228 high, just like the nodes in BuildWreath.
    /// Change one without the other and the branches are stretched or cut.
    /// </summary>
    private static Picture Branch(string part) => new SvgPicture(() => Drawings.Sheet("progress/ladder"), part, new SKRect(0, -AboveBranch, BranchWidth, BranchHeight));

    /// <param name="changeLevel">Whether to go on, and whether by many levels at once.</param>
    public static LevelCard On(Node column, Action<bool, bool> changeLevel, Action lockClicked)
    {
        var node = new Node("Level", column).Wants(-1, Height);
        var made = node.Add<LevelCard>();
        var words = IsPortrait ? Look.Value : Look.Value with { Size = LargestWords };
        made.BuildWreath();
        made.levelNumberText = node.AddText(IsPortrait ? Look.BigNumber : Look.BigNumber with { Size = 90 }, Look.Ink);
        made.levelNumberText.Node.Across(270, 84, Edge, Edge);
        made.difficultyExplanationText = node.AddText(words, Look.Ink2);
        made.difficultyExplanationText.Node.Across(354, 52, Edge, Edge);
        made.difficultyExplanationText.ShowOnPaper(words.Size);
        made.BuildBar();
        made.BuildArrows(changeLevel, lockClicked);
        if (IsPortrait) return made;
        // Comes last because Grow uses the wreath, the texts, the bar and the buttons.
        node.Fill().Arrange(made.Grow);
        return made;
    }

    private void Grow(Vector2 card)
    {
        // The tighter side decides, up to 1.8. A card of 1580 by 1200 gives 2 and 1.5, so the
        // scale is 1.5 and the wreath's middle lies 126 * 1.5 = 189 above the card's.
        var scale = MathF.Min(Largest, MathF.Min(card.X / WidthAtOne, card.Y / HeightAtOne));
        wreath.AtMiddle(0, WreathAtOne * scale, WreathWidth, BranchHeight).Scale = new(WreathScale * scale);
        levelNumberText.Node.AtMiddle(0, NumberAtOne * scale, card.X - 2 * Edge, 110);
        difficultyExplanationText.Node.AtMiddle(0, WordsAtOne * scale, card.X - 2 * Edge, 60);
        // Text grows by its font size rather than by node scale, and stops at 44 while the
        // pictures may go on growing.
        difficultyExplanationText.Node.Get<Wording>()!.SetSize(MathF.Min(LargestWords, Look.Value.Size * scale));
        // The marker is a child of the bar and scales with it, so MoveMarker can count in the
        // unscaled width of 600.
        bar.AtMiddle(0, BarAtOne * scale, BarWidth, BarHeight).Scale = new(scale);
        foreach (var buttons in (ReadOnlySpan<List<Node>>)[previousLevelButtons, nextLevelButtons])
            for (var place = 0; place < buttons.Count; place++)
                buttons[place].At(buttons == nextLevelButtons ? Side.Right : Side.Left, WideEdge, WreathAtOne * scale + place * (WideArrow + Look.Space3), WideArrow, WideArrow);
    }

    /// <summary>
    /// Returns the place itself, so that calls can be chained. The picture takes no touches.
    /// </summary>
    private static Node AddPicture(Node place, Picture? picture)
    {
        place.Add<Image>(image => (image.Picture, image.Touchable) = (picture, false));
        return place;
    }

    private void BuildWreath()
    {
        wreath = new Node("Wreath", Node) { Mirrors = false }.At(Side.Top, 0, 22, WreathWidth, BranchHeight);
        wreath.Scale = new Vector2(WreathScale);
        AddPicture(new Node("Left", wreath).At(Side.TopLeft, 0, -AboveBranch, BranchWidth, BranchHeight + AboveBranch), BranchLeft);
        AddPicture(new Node("Right", wreath).At(Side.TopRight, 0, -AboveBranch, BranchWidth, BranchHeight + AboveBranch), BranchRight);
        // Has no picture until Show picks the rank.
        difficultyRankImage = AddPicture(new Node("Rank", wreath).At(Side.Top, 0, 4, RankSize, RankSize), null).Get<Image>()!;
    }

    private void BuildBar()
    {
        bar = AddPicture(new Node("Difficulty", Node) { Mirrors = false }.At(Side.Top, 0, 488, BarWidth, BarHeight), Bar);
        // Starting half its width, 28, before the bar puts the marker's middle on the bar's left
        // end. The top at 6 - 66 = -60 leaves the tip 6 inside the bar.
        difficultyMarker = AddPicture(new Node("Marker", bar).At(Side.TopLeft, -MarkerWidth / 2, TipInBar - MarkerTip, MarkerWidth, MarkerHeight), Marker);
    }

    private void BuildArrows(Action<bool, bool> changeLevel, Action lockClicked)
    {
        // Makes four buttons. The loop variables are new in each round, so each button's action
        // keeps its own direction and speed.
        foreach (var leadsOn in (ReadOnlySpan<bool>)[false, true])
            foreach (var isFast in (ReadOnlySpan<bool>)[false, true])
            {
                var (size, lockSize) = IsPortrait ? (Arrow, LockSize) : (WideArrow, WideLock);
                var button = Node.AddArrowButton(leadsOn, () => changeLevel(leadsOn, isFast), size / 2, isFast).Node;
                // The fast button goes below the other. In landscape Grow replaces these places.
                button.At(leadsOn ? Side.TopRight : Side.TopLeft, Edge, isFast ? ArrowTop + Arrow + Look.Space2 : ArrowTop, size, size);
                (leadsOn ? nextLevelButtons : previousLevelButtons).Add(button);
                if (!leadsOn) continue;
                // The negative distances let the lock stand out 8 beyond the button's corner.
                var mark = new Node("Lock", button).At(Side.BottomRight, -8, -8, lockSize, lockSize);
                mark.AddPicture(Drawings.Shared("progress/ladder", "level-lock", lockSize));
                mark.Add<TapArea>(area => area.Tapped = lockClicked);
                locks.Add(mark);
            }
    }

    /// <summary>
    /// Can be called again for another level, as everything it sets is overwritten. It leaves the
    /// marker where it is.
    /// </summary>
    public void Show(ZivodazUraLevelData level, bool isWayOnLocked)
    {
        var number = level.LevelId + 1;
        // The difficulty is a fraction: 0.25 gives 75. Halves go to the even number, so 0.375
        // gives 62.5 and then 62.
        var winRate = Math.Min(HighestWinRate, (int)MathF.Round(100 - 100 * level.LevelDifficultyPercent));
        levelNumberText.Node.Get<Wording>()!.Say(() => Localization.ZivodazUraLevelName(number));
        difficultyExplanationText.Node.Get<Wording>()!.Say(() => Localization.ZivodazUraWinRate(winRate));
        // The first match wins, so Ranks must run from the highest start down: number 100 (LevelId
        // 99) skips the king and takes the queen. A number below 1 matches nothing, and First
        // throws.
        difficultyRankImage.Picture = Drawings.Shared("progress/ladder", Ranks.First(rank => number >= rank.From).Part, RankSize);
        foreach (var button in previousLevelButtons) button.IsActive = level.LevelId > 0;
        foreach (var button in nextLevelButtons) button.IsActive = !level.IsLastLevel;
        // Locks are children of the buttons, so on the last level they vanish with them whatever
        // is passed here.
        foreach (var mark in locks) mark.IsActive = isWayOnLocked;
    }

    /// <param name="difficulty">From 0 to 1 along the bar.</param>
    public void MoveMarker(float difficulty, float seconds)
    {
        // Without the stop, two routines would pull at the same marker. The position is read
        // afterwards, so the new move starts wherever the old one left it.
        markerMove?.Stop();
        var from = difficultyMarker.AnchoredPosition;
        // The move takes a distance, not a target: for 0.25 the target is 150, and from 90 the
        // marker travels 60. Values outside 0 to 1 end at the bar's ends.
        var distance = new Vector2(BarWidth * Math.Clamp(difficulty, 0, 1) - from.X, 0);
        markerMove = Run(CalyraCommon.MoveRTWithEasing(difficultyMarker, from, distance, seconds, EasingKind.QuadOut));
    }
}
