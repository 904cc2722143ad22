using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>A journey ran out of time: what it brought, and how it goes on. Comes again until the player has answered it.</summary>
public sealed class PreviousJourneyIsOverUiManager : AbstractUiWindow
{
    private const float SecondsBetweenLooks = 0.25f;
    private const float WideWithPostcards = 1380, NarrowWithPostcards = 930;

    private bool isShown;
    private Wording? timer;

    private static JourneysManager Journeys => Singletons.Instance.JourneysManager;

    // Made when its time has come.
    protected override void Build() { }

    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        Run(ShowOnceNothingElseCoversTheMap());
    }

    private IEnumerator<Wait?> ShowOnceNothingElseCoversTheMap()
    {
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
        var badges = Singletons.Instance.SaveLoadManager.LoadSpecificJourneyProgress(over).NumOfBadgesReceived;
        var design = JourneyDesign.Of(over);
        var isWide = !IsPortrait && badges > 0;
        var popup = Popup.On(Node, mascot: null, badges == 0 ? Popup.Width : isWide ? WideWithPostcards : NarrowWithPostcards);
        popup.AddJourneyHead(design, () => Localization.TimesUp);
        var (left, right) = isWide ? AddColumns(popup.Content) : (popup.Content, popup.Content);
        if (badges > 0)
        {
            AddText(left, Look.Value, Look.Ink2, () => Localization.CollectedPostcards);
            JourneyCollectibleLineUiConnector.On(left, design, badges, PostcardsOrder.GoldBelow);
        }
        AddOutlook(right);
        AddButtons(popup, badges > 0 && WindowManager.HasWindow(WindowType.COLLECTIBLES));
    }

    private static (Node, Node) AddColumns(Node content)
    {
        var row = new Node("Columns", content);
        row.Add<HorizontalGroup>(group => (group.Spacing, group.SizesChildren, group.SharesRoom, group.FillsAcross) = (Look.Space4, true, true, true));
        return (Column(), Column());

        Node Column()
        {
            var column = row.AddColumn(18);
            column.Get<VerticalGroup>()!.Alignment = Side.Middle;
            return column.Wants(WideWithPostcards / 2 - Look.PanelEdge - Look.Space3, -1);
        }
    }

    private void AddOutlook(Node column)
    {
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
            if (hasCollectibles) popup.Answers(() => Localization.GoToCollectiblesButtonText, GoToCollectiblesClicked, () => Localization.Close, CloseClicked, ButtonKind.Soft);
            else popup.Answer(() => Localization.Close, CloseClicked).Kind = ButtonKind.Soft;
        }
        else if (hasCollectibles) popup.Answers(() => Localization.GoToCollectiblesButtonText, GoToCollectiblesClicked, () => Localization.Close, CloseClicked);
        else popup.Answer(() => Localization.Close, CloseClicked);
    }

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
