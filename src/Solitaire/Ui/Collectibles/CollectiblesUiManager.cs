using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Everything that was collected: the postcards of the journeys on one tab, the mascot's albums on the other.</summary>
public sealed partial class CollectiblesUiManager : AbstractUiWindow
{
    private const float StripHeight = 132, StripHeightLandscape = 112, TabsWidthLandscape = 860;
    private const float OpeningFadeSeconds = 0.2f, TabFadeSeconds = 0.5f, FadeDelay = 0.1f;

    private Page page = null!;
    private CollectibleZoom zoom = null!;
    private readonly List<KivAlbumCollectibleLineUiConnector> albumLines = [];
    private Node storiesTab = null!;

    private static CollectiblesAlbumsUiData Data => UiManager.CollectiblesAlbumsUiData!;
    private static bool HasJourneys => UiManager.ShouldShowJourneyComponents();

    protected override void Build()
    {
        page = Page.On(Node, () => HasJourneys ? Localization.Collectibles : Localization.DiduruvedEduzozi, CloseSelf);
        page.MakeRoomForTable(HasJourneys ? 0 : Look.Space3);
        if (HasJourneys) BuildTabs();
        storiesTab = page.Left;
        storiesTab.Add<CanvasGroup>();
        BuildStories();
        zoom = CollectibleZoom.On(Node);
    }

    private void BuildTabs()
    {
        var strip = page.AddStrip(IsPortrait ? StripHeight : StripHeightLandscape);
        var tabs = Segments.On(strip, (int)Data.TabToFocus, [() => Localization.Journeys, () => Localization.CollectiblesTabOfStories()],
            place => TabChosen((CollectiblesTabToFocus)place), TabsWidthLandscape, icons: ["journey", "book"]);
        if (IsPortrait) tabs.Node.Across(28, Segments.Height, Look.WindowEdge, Look.WindowEdge);
        else tabs.Node.At(Side.Top, 0, 18, TabsWidthLandscape, Segments.Height);
        BuildJourneys();
    }

    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        ShowTab();
        Run(CalyraCommon.FadeCanvasGroup(storiesTab.Get<CanvasGroup>()!, OpeningFadeSeconds, 0, 1, FadeDelay));
        FadeJourneys(OpeningFadeSeconds);
        CountDownToNextJourney();
        Run(PreparePictures());
    }

    private void TabChosen(CollectiblesTabToFocus tab)
    {
        UiManager.PlaySFX(SoundableActions.TOGGLE);
        Data.TabToFocus = tab;
        ShowTab();
        if (tab == CollectiblesTabToFocus.KIV_STORIES) Run(FadeKivStoriesCollectiblesTabCanvasGroup(TabFadeSeconds));
        else FadeJourneys(TabFadeSeconds);
    }

    private void ShowTab()
    {
        var isStories = Data.TabToFocus == CollectiblesTabToFocus.KIV_STORIES;
        storiesTab.IsActive = isStories;
        ShowJourneys(!isStories);
        if (isStories && albumLines.Count > 0) page.ShowInMiddle(albumLines[Data.CurrentAlbumIndex].Node);
        else page.Scroll.Position = default;
    }

    private void BuildStories()
    {
        if (Data is { CurrentAlbumIndex: <= 0, CurrentCardIndex: <= 0, CurrentCardRevealedPiecesIds.Count: 0 })
        {
            storiesTab.AddKivSaying(Kiv.Waves, () => Localization.ItsEmptyHere, () => Localization.WinGamesToCollectStoriesForMyAlbum);
            return;
        }
        for (var album = 0; album < AllElementsForUIFromInspector.kivStoriesCards.Count; album++)
            albumLines.Add(KivAlbumCollectibleLineUiConnector.On(storiesTab, album, Data, picture => zoom.Open(picture)));
    }

    /// <summary>So that a quick look through the albums finds them all drawn.</summary>
    private IEnumerator<Wait?> PreparePictures()
    {
        yield return Wait.EndOfFrame;
        foreach (var line in albumLines) line.PreparePictures();
    }

    /// <summary>The albums come first, their pictures a little later.</summary>
    private IEnumerator<Wait?> FadeKivStoriesCollectiblesTabCanvasGroup(float fadeDuration)
    {
        foreach (var line in albumLines) line.PicturesAlpha = 0;
        Run(CalyraCommon.FadeCanvasGroup(storiesTab.Get<CanvasGroup>()!, fadeDuration, 0, 1));
        yield return Wait.Seconds(fadeDuration / 3);
        yield return Run(CalyraCommon.Animate(fadeDuration, t =>
        {
            foreach (var line in albumLines) line.PicturesAlpha = t;
        }));
    }
}
