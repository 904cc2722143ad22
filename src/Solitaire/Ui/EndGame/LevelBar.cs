/*
 * Shows the progress towards the next reward as a bar between two level badges. On builds it once
 * and leaves it hidden; Show fills in the texts and badges, fades the bar in and lets it grow by
 * the latest win. FadeOut only makes it transparent, and Hide switches the node off.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>How far it is to the next reward, shown while the cards fly.</summary>
public sealed class LevelBar : Component
{
    /// <summary>
    /// At 548 the fill ends 30 short of the pill's end. At 586 it reaches beyond it and the clip
    /// cuts it off, so the bar looks full.
    /// </summary>
    public const float levelProgressBarLengthRewardNotReached = 548, levelProgressBarLengthRewardReached = 586;

    /// <summary>However many wins a level takes, each can be seen.</summary>
    private const float ShortestStep = 25;

    private const float FadeInSeconds = 0.3f, SecondsBeforeStep = 0.7f, StepSeconds = 0.5f, FadeOutSeconds = 0.5f;
    private const float TrackWidth = 640, TrackHeight = 44, FillWidth = 624, FillHeight = 28, BadgeSize = 132, BadgeBeside = 18;

    /// <summary>Where the left badge ends, and with it what nobody sees of the track.</summary>
    private const float FillBegins = 46;

    private Node track = null!;
    private Node fill = null!;
    private Text numberOfWins = null!;
    private CanvasGroup fade = null!;

    /// <summary>The number of the next level on its rosette.</summary>
    public Node? NextLevel { get; private set; }

    /// <summary>How long the visible part of the bar is.</summary>
    public float Length
    {
        // The length is not stored but read back from the fill's position, the exact reverse of
        // the setter. A length of 0 puts the fill at -266, one of 548 at 282.
        get => fill.AnchoredPosition.X + FillWidth / 2 - FillBegins;
        private set
        {
            fill.AnchoredPosition = new Vector2(value - FillWidth / 2 + FillBegins, 0);

            // Its round end would stick out between the badge's petals.
            fill.IsActive = value > 0;
        }
    }

    private static BaseLocalization Localization => Singletons.Instance.UIManager.Localization;

    public static LevelBar On(Node place)
    {
        var made = place.Add<LevelBar>();
        made.fade = place.Add<CanvasGroup>();
        place.AddText(Look.Heading, SKColors.White, () => Localization.RewardProgress).Node.AtMiddle(0, -110, 940, 70);
        made.track = new Node("Track", place).AtMiddle(0, 0, TrackWidth, TrackHeight);
        made.track.AddPicture(Drawings.Part("progress/win", "level-track", TrackWidth, TrackHeight)).Touchable = false;
        var pill = new Node("Pill", made.track).AtMiddle(0, 0, FillWidth, FillHeight);
        // The fill keeps its full width and is only shifted, so the clip has to hide what lies
        // outside the pill.
        pill.Add<Clip>(clip => clip.CornerRadius = FillHeight / 2);
        made.fill = new Node("Fill", pill) { Anchor = Side.Left, SizeDelta = new Vector2(FillWidth, FillHeight) };
        made.fill.AddPicture(Drawings.Part("progress/win", "level-fill", FillWidth, FillHeight)).Touchable = false;
        made.numberOfWins = place.AddText(Look.Row, SKColors.White);
        made.numberOfWins.Node.AtMiddle(0, 92, 700, 60);
        place.IsActive = false;
        return made;
    }

    /// <summary>Shows what the win did for the level.</summary>
    public IEnumerator<Wait?> Show(ThemesRewardsEndGameUiData levels)
    {
        Node.IsActive = true;
        Describe(levels);
        // The cast makes the divisions below keep their fractions. The total must not be zero.
        var (wins, total) = ((float)levels.CurrentNumberOfWinsForTheLevel, levels.TotalNumberOfWinToLevelUp);
        // The bar starts where it stood before this win. For win 2 of 4 it goes from 137 to 274;
        // for win 1 it starts at 0.
        var start = levelProgressBarLengthRewardNotReached * Math.Max(0, (wins - 1) / total);
        var end = levels.NewRewardUnlocked ? levelProgressBarLengthRewardReached : levelProgressBarLengthRewardNotReached * Math.Min(1, wins / total);
        Length = start;
        yield return Run(CalyraCommon.FadeCanvasGroup(fade, FadeInSeconds, 0, 1));
        yield return Wait.Seconds(SecondsBeforeStep);
        // With 40 wins to a level the true step is 13.7, so the bar moves by 25 instead.
        yield return Run(CalyraCommon.Animate(StepSeconds, t => Length = start + t * Math.Max(end - start, ShortestStep)));
    }

    private void Describe(ThemesRewardsEndGameUiData levels)
    {
        // Show may run again, and old badges would stay under the new ones. The list is copied
        // first because destroying a badge changes the children.
        foreach (var badge in track.Children.Where(child => child.Name == "LevelBadge").ToList()) badge.Destroy();
        AddBadge(levels.CurrentRewardNumber, Side.Left, isReached: true);
        NextLevel = AddBadge(levels.NextRewardNumber, Side.Right, isReached: false);
        // An unlocked reward leaves the line empty, as there is no count left to tell.
        numberOfWins.Get<Wording>()!.Say(() => levels.NewRewardUnlocked
            ? "" : Localization.LevelNumberOfWins(levels.CurrentNumberOfWinsForTheLevel, levels.TotalNumberOfWinToLevelUp));
    }

    /// <summary>
    /// The offset is -84, so 84 of the badge's 132 stand beyond the end of the track and 48 cover
    /// it.
    /// </summary>
    private Node AddBadge(int level, Vector2 side, bool isReached) =>
        track.AddLevelBadge(level, BadgeSize, isReached).Node.Parent!.At(side, -BadgeBeside - BadgeSize / 2, 0, BadgeSize, BadgeSize);

    public void FadeOut()
    {
        // A bar that was not shown has nothing to fade. The fade starts from the present alpha, in
        // case the bar is not fully visible yet.
        if (Node.IsActive) Run(CalyraCommon.FadeCanvasGroup(fade, FadeOutSeconds, fade.Alpha, 0));
    }

    public void Hide() => Node.IsActive = false;
}
