/*
 * Fills the journeys' tab with a group of postcards for each journey that brought a badge or, when
 * there is none, with a panel that leads to a journey. The panel offers a button for the current
 * journey, or else words about the next one with a timer if one is to come. Building only stores
 * that timer; CountDownToNextJourney starts it later, and at its end BuildJourneysAnew replaces
 * the tab's columns.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

// The postcards that the journeys brought, or the way to the first one.
public sealed partial class CollectiblesUiManager
{
    private const float RoomForThreeColumns = 2900;

    /// <summary>
    /// Null unless the tab is waiting for the next journey.
    /// </summary>
    private Wording? nextJourneyTimer;

    private static JourneysManager Journeys => Singletons.Instance.JourneysManager;

    private bool HasRoomForThreeColumns => Node.Width > RoomForThreeColumns;

    /// <summary>
    /// Equal for all widths on the same side of the limit, so it changes only when the limit is
    /// crossed.
    /// </summary>
    protected override object ArrangedFor => HasRoomForThreeColumns;

    private void BuildJourneys()
    {
        // Progress without a badge has nothing to show, and progress whose journey is no longer in
        // the setup is left out too.
        var collected = Singletons.Instance.SaveLoadManager.LoadAllJourneysProgresses().JourneysProgresses
            .Where(progress => progress.NumOfBadgesReceived > 0 && JourneySetup.All.Any(journey => journey.JourneyId == progress.JourneyId)).ToList();
        if (collected.Count == 0)
        {
            AddWayToFirstPostcard(AddEmptyTab(journeysTab, () => Localization.YoullFindPostcardsFromYourJourneysHereTravelAndStartCollecting));
            return;
        }
        // In landscape, seven journeys in a window 3000 wide get three columns, but six get two.
        AddColumns(journeysTab, IsPortrait ? 1 : collected.Count > 6 && HasRoomForThreeColumns ? 3 : 2);
        // Dealt out in turn: with three columns, place 4 goes to the second one.
        foreach (var (place, progress) in collected.Index()) AddPostcards(journeysTab[place % journeysTab.Count], progress);
    }

    private void AddPostcards(Node column, JourneyProgress progress)
    {
        const float sign = 48;
        var group = column.AddColumn(10, IsPortrait ? new Padding(20, 18, 20, 0) : new Padding(26, 22, 26, 18));
        group.AddPlate(PlateStyle.Group).Touchable = false;
        var title = new Node("Title", group).Wants(-1, 60);
        new Node("Token", title).At(Side.Left, 8, 0, sign, sign).AddPicture(Drawings.Whole($"journeys/token-{progress.JourneyId}")).Touchable = false;
        title.AddText(Look.BoldRow, Look.Ink, () => Localization.JourneyTitle((JourneyTitleEnum)progress.JourneyId), TextAlignment.Left).Node.Fill(left: sign + 24);
        // The lambda reads zoom only when a picture is tapped; Build sets that field after this
        // tab is made.
        JourneyCollectibleLineUiConnector.On(group, JourneyDesign.Of(progress.JourneyId), progress.NumOfBadgesReceived, PostcardsOrder.Row,
            showsMissing: true, picture => zoom.Open(picture));
    }

    private void AddWayToFirstPostcard(Node column)
    {
        const float width = 820;
        var place = new Node("Way", column);
        place.Add<HorizontalGroup>(group => (group.Alignment, group.SizesChildren, group.Padding) = (Side.Top, true, new Padding(0, 12, 0, 12)));
        var panel = place.AddColumn(28, new Padding(40, 40, 40, 44));
        panel.Wants(width, -1);
        panel.AddPlate(new PlateStyle(Look.SoftViolet) { Radius = Look.LargeGroupRadius }).Touchable = false;
        if (Journeys.IsThereACurrentJourney())
        {
            panel.AddParagraph(Look.Section, Look.Ink, () => Localization.PlayAJourneyToCollectPostcards, TextAlignment.Center);
            panel.AddButton(ButtonKind.Primary, () => Localization.Start, GoToJourneyButtonClicked, "journey");
            return;
        }
        // Kept in a local, so the wording and the presence of the timer agree until the tab is
        // built anew.
        var isMoreToCome = Journeys.IsThereANextJourneyAvailable();
        panel.AddParagraph(Look.Section, Look.Ink, () => isMoreToCome
            ? Localization.NextJourneyWillStartInCollectiblesScreen() : Localization.NoAvailableJourneysForCollectiblesAndPreviousJourneyIsOver, TextAlignment.Center);
        if (isMoreToCome) nextJourneyTimer = panel.AddTimer(Look.Violet);
    }

    private void CountDownToNextJourney()
    {
        if (nextJourneyTimer is not null) Run(JourneyPanels.CountDown(nextJourneyTimer, BuildJourneysAnew));
    }

    private void BuildJourneysAnew()
    {
        // The columns must leave the list as well as the window, or the new ones would be added
        // behind destroyed ones that ShowTab and the fades still walk through.
        foreach (var column in journeysTab) column.Destroy();
        journeysTab.Clear();
        nextJourneyTimer = null;
        BuildJourneys();
        // The new columns don't know yet which tab is chosen; without this they could show among
        // the stories.
        ShowTab();
    }

    private void GoToJourneyButtonClicked()
    {
        Journeys.DisplayJourney(Singletons.Instance.Game!.SolitaireType);
        CloseSelf();
    }
}
