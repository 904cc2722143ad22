/*
 * Shows the collected stories and, where journeys are on, their postcards on a second tab. Build
 * makes the content of both tabs at once and the zoom layer last; Initialize then shows the chosen
 * tab, fades it in, starts the countdown and has the pictures drawn ahead. A change of tab only
 * switches columns on and off, and the choice is kept in the shared Data rather than in the
 * window. ContinueFrom carries a zoomed picture over from the window before.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Everything that was collected: the postcards of the journeys on one tab, the mascot's albums on the other.</summary>
public sealed partial class CollectiblesUiManager : AbstractUiWindow
{
    private const float StripHeight = 132, TabsWidthLandscape = 860, TabsTopLandscape = 36;
    private const float OpeningFadeSeconds = 0.2f, TabFadeSeconds = 0.5f, FadeDelay = 0.1f;

    private Page page = null!;
    private CollectibleZoom zoom = null!;
    /// <summary>
    /// In the order of the albums, so that CurrentAlbumIndex finds its line; empty as long as
    /// nothing has been collected.
    /// </summary>
    private readonly List<KivAlbumCollectibleLineUiConnector> albumLines = [];

    /// <summary>The columns of each tab.</summary>
    private readonly List<Node> storiesTab = [], journeysTab = [];

    private static CollectiblesAlbumsUiData Data => UiManager.CollectiblesAlbumsUiData!;
    private static bool HasJourneys => UiManager.ShouldShowJourneyComponents();

    protected override void Build()
    {
        page = Page.On(Node, () => HasJourneys ? Localization.Collectibles : Localization.DiduruvedEduzozi, CloseSelf);
        page.MakeRoomForTable(HasJourneys ? 0 : Look.Space3);
        if (HasJourneys) BuildTabs();
        page.Left.Destroy();
        BuildStories();
        // Made after the page, so that it follows the page among the window's children. The tap
        // handlers handed out before look the field up only when they run.
        zoom = CollectibleZoom.On(Node);
    }

    private void BuildTabs()
    {
        var strip = page.AddStrip(IsPortrait ? StripHeight : TabsTopLandscape + Segments.Height + Look.BetweenGroups);
        var tabs = Segments.On(strip, (int)Data.TabToFocus, [() => Localization.Journeys, () => Localization.CollectiblesTabOfStories()],
            place => TabChosen((CollectiblesTabToFocus)place), TabsWidthLandscape, icons: ["journey", "book"]);
        if (IsPortrait) tabs.Node.Across(28, Segments.Height, Look.WindowEdge, Look.WindowEdge);
        else tabs.Node.At(Side.Top, 0, TabsTopLandscape, TabsWidthLandscape, Segments.Height);
        BuildJourneys();
    }

    /// <summary>
    /// Each column gets a CanvasGroup, which FadesOf takes for granted. A count of zero adds
    /// nothing.
    /// </summary>
    private void AddColumns(List<Node> tab, int count)
    {
        for (; count > 0; count--)
        {
            tab.Add(page.AddColumn());
            tab[^1].Add<CanvasGroup>();
        }
    }

    private static CanvasGroup[] FadesOf(List<Node> tab) => [.. tab.Select(column => column.Get<CanvasGroup>()!)];

    /// <returns>Where more can stand below the words.</returns>
    private Node AddEmptyTab(List<Node> tab, Func<string> explanation)
    {
        AddColumns(tab, 1);
        return tab[0].AddKivSaying(Kiv.Waves, () => Localization.ItsEmptyHere, explanation);
    }

    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        ShowTab();
        // Takes the columns of both tabs, the hidden ones too; without journeys that list is empty
        // and adds nothing.
        Run(CalyraCommon.FadeCanvasGroup(FadesOf([.. storiesTab, .. journeysTab]), OpeningFadeSeconds, 0, 1, FadeDelay));
        CountDownToNextJourney();
        Run(PreparePictures());
    }

    public override void ContinueFrom(AbstractUiWindow before)
    {
        // Looks for an image here that holds the very same Picture object as the one zoomed
        // before; if there is none, the zoom stays closed. The window before must be of this
        // class, or the cast throws.
        if (((CollectiblesUiManager)before).zoom.Shown is { } picture && Node.FindAll<Image>().Find(image => image.Picture == picture) is { } image) zoom.Open(image);
    }

    private void TabChosen(CollectiblesTabToFocus tab)
    {
        UiManager.PlaySFX(SoundableActions.TOGGLE);
        // Set before ShowTab, which reads the choice from here.
        Data.TabToFocus = tab;
        ShowTab();
        if (tab == CollectiblesTabToFocus.KIV_STORIES) Run(FadeKivStoriesCollectiblesTabCanvasGroup(TabFadeSeconds));
        else Run(CalyraCommon.FadeCanvasGroup(FadesOf(journeysTab), TabFadeSeconds, 0, 1, FadeDelay));
    }

    private void ShowTab()
    {
        var isStories = Data.TabToFocus == CollectiblesTabToFocus.KIV_STORIES;
        foreach (var column in storiesTab) column.IsActive = isStories;
        foreach (var column in journeysTab) column.IsActive = !isStories;
        // Brings the album in progress into view; the empty tab has no lines to index, so it
        // starts at the top like the journeys.
        if (isStories && albumLines.Count > 0) page.ShowInMiddle(albumLines[Data.CurrentAlbumIndex].Node);
        else page.Scroll.Position = 0;
    }

    private void BuildStories()
    {
        // Nothing has been won only if all three hold: a single revealed piece of the first card
        // in the first album is enough to show the albums.
        if (Data is { CurrentAlbumIndex: <= 0, CurrentCardIndex: <= 0, CurrentCardRevealedPiecesIds.Count: 0 })
        {
            AddEmptyTab(storiesTab, () => Localization.WinGamesToCollectStoriesForMyAlbum);
            return;
        }
        AddColumns(storiesTab, IsPortrait ? 1 : 2);
        // Dealt out in turn, so with two columns the albums read from left to right: album 3 goes
        // to the second column.
        for (var album = 0; album < AllElementsForUIFromInspector.kivStoriesCards.Count; album++)
            albumLines.Add(KivAlbumCollectibleLineUiConnector.On(storiesTab[album % storiesTab.Count], album, Data, picture => zoom.Open(picture)));
    }

    /// <summary>So that a quick look through the albums finds them all drawn.</summary>
    private IEnumerator<Wait?> PreparePictures()
    {
        // Lets the window finish a frame first, so that drawing the pictures doesn't hold up its
        // opening.
        yield return Wait.EndOfFrame;
        foreach (var line in albumLines) line.PreparePictures();
    }

    /// <summary>The albums come first, their pictures a little later.</summary>
    private IEnumerator<Wait?> FadeKivStoriesCollectiblesTabCanvasGroup(float fadeDuration)
    {
        // Cleared before the columns appear, so the pictures don't show at full strength first.
        // With a fade of 0.5 seconds they begin at about 0.17 and are done at about 0.67.
        foreach (var line in albumLines) line.PicturesAlpha = 0;
        Run(CalyraCommon.FadeCanvasGroup(FadesOf(storiesTab), fadeDuration, 0, 1));
        yield return Wait.Seconds(fadeDuration / 3);
        yield return Run(CalyraCommon.Animate(fadeDuration, t =>
        {
            foreach (var line in albumLines) line.PicturesAlpha = t;
        }));
    }
}
