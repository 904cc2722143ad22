/*
 * Tells the player that a journey has ended, shows the postcards won in it and offers the ways on.
 * Build stays empty; Initialize starts a routine that waits until the map is not covered by other
 * windows, and only then does Show make the popup. Show sets the timer if a next journey is
 * awaited, and the routine then counts it down and opens the map. The answers on the buttons tell
 * the journeys manager that the window was seen, while the end of the countdown does not.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>A journey ran out of time: what it brought, and how it goes on. Comes again until the player has answered it.</summary>
public sealed class PreviousJourneyIsOverUiManager : AbstractUiWindow
{
    private const float SecondsBetweenLooks = 0.25f;
    private const float WideWithPostcards = 1380, NarrowWithPostcards = 960;

    /// <summary>
    /// False while the window waits unseen; BackClicked does nothing until then, so a journey can't
    /// be answered before it was shown.
    /// </summary>
    private bool isShown;
    /// <summary>
    /// Stays null unless AddOutlook finds a next journey to wait for; null ends the routine after
    /// Show.
    /// </summary>
    private Wording? timer;

    private static JourneysManager Journeys => Singletons.Instance.JourneysManager;

    public override bool HasWholeUnit => true;

    // Made when its time has come.
    protected override void Build() { }

    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        Run(ShowOnceNothingElseCoversTheMap());
    }

    private IEnumerator<Wait?> ShowOnceNothingElseCoversTheMap()
    {
        // Looks again four times a second while the map is open with something between it and this
        // window. If the map is not open at all, there is no wait.
        while (WindowManager.IsWindowOpen(WindowType.JOURNEY_MAP) && !WindowManager.IsWindowExacltyUnderneath(WindowType.JOURNEY_MAP, windowType))
            yield return Wait.Seconds(SecondsBetweenLooks);
        Show();
        if (timer is null) yield break;
        yield return Run(JourneyPanels.CountDown(timer, () =>
        {
            CloseSelf();
            UiManager.DisplayJourneyMap();
        }));
    }

    private void Show()
    {
        isShown = true;
        var over = Journeys.GetPreviousJourneyId();
        // A negative id means that no journey has ended. The window leaves without reporting
        // itself as seen, and timer stays null, so no countdown follows.
        if (over < 0)
        {
            // The clock was ahead, and meanwhile it is right.
            CloseSelf();
            return;
        }
        var badges = Singletons.Instance.SaveLoadManager.LoadSpecificJourneyProgress(over).NumOfBadgesReceived;
        var design = JourneyDesign.Of(over);
        var isWide = !IsPortrait && badges > 0;
        // Without badges the usual width is enough. With badges it is 1380 in landscape, for two
        // columns, and 960 in portrait.
        var popup = Popup.On(Node, mascot: null, badges == 0 ? Popup.Width : isWide ? WideWithPostcards : NarrowWithPostcards);
        popup.AddJourneyHead(design, () => Localization.TimesUp);
        // Two halves, the gap between them and both panel edges add up to the full 1380.
        const float half = WideWithPostcards / 2 - Look.PanelEdge - Look.Space4 / 2;
        var columns = isWide ? popup.Content.AddColumns(half, half) : [popup.Content];
        if (badges > 0)
        {
            AddText(columns[0], Look.Value, Look.Ink2, () => Localization.CollectedPostcards);
            JourneyCollectibleLineUiConnector.On(columns[0], design, badges, PostcardsOrder.GoldBelow);
        }
        // The last column is the right one of two, or the single one, where the outlook then
        // follows below the postcards.
        AddOutlook(columns[^1]);
        AddButtons(popup, hasCollectibles: badges > 0);
    }

    private void AddOutlook(Node column)
    {
        // A running journey comes first; the timer or the news that none is left appears only when
        // there is no current one.
        if (Journeys.IsThereACurrentJourney())
        {
            AddText(column, Look.Heading, Look.Ink, () => Localization.ThisJourneyIsOverButANewOneHasAlreadyStarted);
            return;
        }
        AddText(column, Look.Heading, Look.Ink, () => Localization.ThisJourneyIsOverReadyForMore);
        if (Journeys.IsThereANextJourneyAvailable())
        {
            AddText(column, Look.Value, Look.Ink2, () => Localization.NextJourneyWillStartIn);
            timer = column.AddTimer(Look.Brand);
        }
        else AddText(column, Look.Value, Look.Ink2, () => Localization.NoAvailableJourneysForCollectiblesAndPreviousJourneyIsOver);
    }

    private static void AddText(Node column, TextStyle style, Tone tone, Func<string> words) =>
        column.AddParagraph(style with { Font = Font.Regular }, tone, words, TextAlignment.Center).ShowOnPaper(style.Size);

    private void AddButtons(Popup popup, bool hasCollectibles)
    {
        if (Journeys.IsThereACurrentJourney())
        {
            popup.Answer(() => Localization.Start, GoToJourneyClicked, "journey");
            // Start leads here, so the answers below it are made soft.
            if (hasCollectibles)
                popup.Answers(() => Localization.GoToCollectiblesButtonText, GoToCollectiblesClicked, () => Localization.Close, CloseClicked, ButtonKind.Soft);
            else popup.Answer(() => Localization.Close, CloseClicked).Kind = ButtonKind.Soft;
        }
        else if (hasCollectibles) popup.Answers(() => Localization.GoToCollectiblesButtonText, GoToCollectiblesClicked, () => Localization.Close, CloseClicked);
        else popup.Answer(() => Localization.Close, CloseClicked);
    }

    /// <summary>
    /// Unlike Leave, this reports the window as seen but does not call
    /// JourneyTimeOverWindowIsClosed, as the player goes on to the map at once.
    /// </summary>
    private void GoToJourneyClicked()
    {
        Journeys.PlayerSawJourneyTimeOverWindow();
        UiManager.DisplayJourneyMap();
        CloseSelf();
    }

    private void GoToCollectiblesClicked()
    {
        Leave();
        UiManager.DisplayCollectibles(CollectiblesTabToFocus.JOURNEY);
        CloseSelf();
    }

    private void CloseClicked()
    {
        Leave();
        CloseSelf();
    }

    /// <summary>
    /// Shared by closing and by going to the collectibles; both call it before they close the
    /// window.
    /// </summary>
    private static void Leave()
    {
        Journeys.PlayerSawJourneyTimeOverWindow();
        Journeys.JourneyTimeOverWindowIsClosed();
    }

    /// <summary>The table below may hold a level that is over.</summary>
    public override void BackClicked()
    {
        if (isShown) CloseClicked();
    }
}
