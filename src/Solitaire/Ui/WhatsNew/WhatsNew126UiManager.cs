/*
 * Leads through two or three stages, each pointing at a button of the bar, then fades out and
 * closes itself. Build creates the stages up front, all transparent, and the routine
 * ShowWhatsNew126Step fades them in one after another. The button in a bubble only sets
 * showNextStage, which the routine checks at the end of each frame before it moves on. When the
 * window is made anew, ContinueFrom takes over the stage number and starts the routine from there.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>After an update from an old version: where things are now, one button after another.</summary>
public sealed class WhatsNew126UiManager : AbstractUiWindow
{
    private const float FadeSeconds = 0.3f;

    private static readonly Tone Scrim = new("#B80A1422", "#C004060C");

    private readonly List<WhatsNewStage> stages = [];
    private CanvasGroup everything = null!;
    private KeyboardPath keys = null!;
    /// <summary>
    /// Index of the stage being shown. It is a field and not a local of the routine, so that
    /// ContinueFrom can read it from the window before.
    /// </summary>
    private int stage;
    private bool showNextStage;

    private static GameCanvasUIManager Bar => Singletons.Instance.GameCanvasUIManager!;

    protected override void Build()
    {
        everything = Node.Add<CanvasGroup>();
        keys = Node.Add<KeyboardPath>();
        new Node("Scrim", Node).Fill().AddGround(Scrim);
        // Decides both whether the middle stage is added and whether AddStage announces three
        // stages or two.
        var hasJourneys = UiManager.ShouldShowJourneyComponents();
        AddStage(Bar.themesButtonRT, "palette", null, () => Localization.WeveAddedLargerCardsYouCanTryThemFromTheThemesMenu, AddLargeCards);
        if (hasJourneys) AddStage(Bar.playTransform, null, AddNewGameButton, () => Localization.EmbarkOnAJourneyAndSeeHowFarYouCanGet, AddPostcards);
        AddStage(Bar.inGameMenuButtonRT, "menu", null, () => Localization.OptionsStatisticsAndCollectiblesMovedHere, AddTiles);

        void AddStage(Node button, string? icon, Action<Node>? copy, Func<string> words, Action<Node> picture)
        {
            var added = WhatsNewStage.On(Node, button, icon, copy);
            // Read before the stage is added, stages.Count is its own index, from 0, and marks its
            // dot. The total cannot be counted yet, as later stages do not exist, so it must be
            // changed by hand when a stage is added or removed.
            added.Explain(words, stages.Count, hasJourneys ? 3 : 2, () => Localization.Continue, ShowNextStage);
            // Only possible after Explain, which creates the Picture node.
            picture(added.Picture);
            stages.Add(added);
        }
    }

    private static void AddNewGameButton(Node copy)
    {
        var button = MenuBarButton.On(copy, "new-game", () => Localization.NewButton, () => { });
        // The copy takes its form from the real bar, or it would not look like the button it
        // covers.
        button.IsCompact = Bar.IsCompactLandscape;
    }

    private static void AddLargeCards(Node picture)
    {
        // The same set that WelcomeUiManager offers as LARGE_SET_ID.
        const int largeCards = 1;
        // Turned over, a fan would hide the signs of its cards.
        picture.Mirrors = false;
        ReadOnlySpan<(Suit, Rank)> cards = [(Suit.SPADE, Rank.ACE), (Suit.HEART, Rank.KING), (Suit.CLUB, Rank.SEVEN)];
        for (var index = 0; index < cards.Length; index++)
        {
            var (suit, rank) = cards[index];
            // Index 0, 1 and 2 give an X of -140, 0 and 140, with turns of 7, 0 and -7 on the next
            // line. The middle card stands 16 units apart from the others in height.
            var card = new Node("Card", picture).AtMiddle((index - 1) * 140, index == 1 ? -8 : 8, 152, 152 * CardBody.Aspect);
            card.Rotation = new Vector3(0, 0, (1 - index) * 7);
            card.AddPicture(CardFrontSet.Of(largeCards)[suit, rank]).Touchable = false;
        }
    }

    private static void AddPostcards(Node picture)
    {
        // The large card in the middle comes last, so that it lies over the inner edges of the two
        // beside it.
        ReadOnlySpan<(string Name, float X, float Width, float Turn)> cards = [("0-0", -200, 290, 7), ("2-1", 200, 290, -7), ("5-0", 0, 345, 0)];
        picture.Mirrors = false;
        foreach (var (name, x, width, turn) in cards)
        {
            // Height is two thirds of the width: 345 gives 230.
            var card = new Node("Postcard", picture).AtMiddle(x, 0, width, width * 2 / 3);
            card.Rotation = new Vector3(0, 0, turn);
            card.AddPlate(new PlateStyle(SKColors.White) { Radius = 20, Shadows = Look.ButtonShadow }).Touchable = false;
            new Node("Picture", card).Fill(8, 8, 8, 8).AddPicture(RoundedPicture.Of(Drawings.Whole($"journeys/postcard-{name}"), 14)).Touchable = false;
        }
    }

    private static void AddTiles(Node picture)
    {
        ReadOnlySpan<(string Icon, SKColor Color, Func<string> Name)> tiles =
        [
            ("options", Look.TileOptions, () => Localization.Options), ("statistics", Look.TileStatistics, () => Localization.Statistics),
            ("book", Look.TileStories, () => Localization.Collectibles),
        ];
        for (var index = 0; index < tiles.Length; index++)
        {
            var (icon, color, name) = tiles[index];
            // Tiles stand at -236, 0 and 236. Names are 226 wide, which leaves 10 units between
            // neighbours.
            picture.AddLeafTile(icon, 132, color).AtMiddle((index - 1) * 236, -28, 132, 132);
            picture.AddText(Look.TileName, Look.Ink, name).Node.AtMiddle((index - 1) * 236, 72, 226, 50);
        }
    }

    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        // Neither routine waits for the other, so the window and its first stage fade in together.
        Run(CalyraCommon.FadeCanvasGroup(everything, FadeSeconds, 0, 1));
        Run(ShowWhatsNew126Step());
    }

    public override void ContinueFrom(AbstractUiWindow before)
    {
        // Ends a step routine that Initialize may have started; two of them would both advance the
        // stage and react to the same press.
        StopAllRoutines();
        stage = ((WhatsNew126UiManager)before).stage;
        Run(ShowWhatsNew126Step());
    }

    public void ShowNextStage() => showNextStage = true;

    private IEnumerator<Wait?> ShowWhatsNew126Step()
    {
        for (; stage < stages.Count; stage++)
        {
            // Stages that cannot be seen are switched off, while the previous one stays on for its
            // fade.
            foreach (var other in stages) other.Node.IsActive = other.Fade.Alpha > 0;
            var shown = stages[stage];
            shown.Node.IsActive = true;
            keys.Golden = shown.Next;
            // Found by its alpha and not by its index. At the first stage there is none, and only
            // the fade in runs.
            var before = stages.Find(other => other != shown && other.Fade.Alpha > 0);
            // Not waited for, so it runs alongside the fade in below. Both take FadeSeconds, and
            // the old stage can be switched off once the new one is there.
            if (before is not null) Run(CalyraCommon.FadeCanvasGroup(before.Fade, FadeSeconds, 1, 0));
            yield return Run(CalyraCommon.FadeCanvasGroup(shown.Fade, FadeSeconds, 0, 1));
            if (before is not null) before.Node.IsActive = false;

            // Not what was pressed before the stage could be read.
            showNextStage = false;
            while (!showNextStage) yield return Wait.EndOfFrame;
        }
        // Reached after the last stage has been answered. The window closes only when the fade has
        // ended.
        yield return Run(CalyraCommon.FadeCanvasGroup(everything, FadeSeconds, 1, 0));
        CloseSelf();
    }
}
