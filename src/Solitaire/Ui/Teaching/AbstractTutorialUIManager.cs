/*
 * Base of windows that show explanations as a column of groups with text, pictures or tables.
 * Build makes the page, sets its columns, adds the mascot if there is room and then calls the
 * subclass's AddPages, which fills the window through AddText, AddHeading and AddPagesToWindow.
 * These share the node groups, the place for the next group, so the order of the calls is the
 * reading order.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>A window of pages that explain something, in reading order. The mascot stands beside them where there is room.</summary>
public abstract class AbstractTutorialUIManager : AbstractUiWindow
{
    private const float DurationOfTutorialWindowFade = 0.3f, KivSize = 0.86f, RoomForCompany = 370;

    private Page page = null!;

    /// <summary>Where the next group goes.</summary>
    private Node groups = null!;

    protected static SolitaireType SolitaireType => Singletons.Instance.GameManager.CurrentGameData!.SolitaireType;

    protected override void Build()
    {
        page = Page.On(Node, () => Localization.LongGameNameText(SolitaireType, true), CloseSelf, PageColumns.OfGroups);
        if (page.GroupColumns is { } columns)
        {
            (columns.LeastWidth, columns.MostWidth, columns.MostColumns) = (1038, 1180, 2);
            if (HasRoomForCompany(columns)) AddCompany(page.Scroll.Node.Parent!);
        }
        // Must be set before AddPages, because AddText puts its groups here.
        groups = page.Left;
        AddPages();
    }

    /// <summary>
    /// A single column always leaves room; with more, at least 370 must be free at the sides.
    /// </summary>
    private static bool HasRoomForCompany(GroupColumns columns) => columns.Count == 1 || columns.FreeAtSides >= RoomForCompany;

    /// <summary>
    /// Tuples compare by their parts, so this value changes only when the number of columns or the
    /// room for the mascot does, not with every small change of width.
    /// </summary>
    protected override object? ArrangedFor => page.GroupColumns is { } columns ? (columns.Count, HasRoomForCompany(columns)) : null;

    /// <summary>
    /// Also false when the page has no group columns at all.
    /// </summary>
    protected bool HasColumns => page.GroupColumns is { Count: > 1 };

    protected abstract void AddPages();

    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        // Reads the page's list, so Build must have run by now.
        Run(CalyraCommon.FadeCanvasGroup(page.List, DurationOfTutorialWindowFade, 0, 1));
    }

    private static void AddCompany(Node sheet)
    {
        var company = new Node("Company", sheet).Fill(bottom: Page.BelowScreen);
        // Behind the page's content; the pictures in it are not touchable, so they don't catch
        // touches meant for the page.
        company.MoveToBack();
        new Node("Leaves", company).At(Side.BottomRight, -90, -10, 500, 500).AddPicture(SoftFan.Shared).Touchable = false;
        new Node("Kiv", company).At(Side.BottomLeft, 26, 14, Kiv.Width * KivSize, Kiv.Height * KivSize).AddPicture(Kiv.Shows).Touchable = false;
    }

    protected void AddPagesToWindow(IEnumerable<TutorialPage> pages)
    {
        foreach (var shown in pages) AddPage(shown);
    }

    /// <summary>
    /// A page without a picture is text only. A picture that lists movable cards becomes a table
    /// above the text; another one is shown as a drawing.
    /// </summary>
    private void AddPage(TutorialPage shown)
    {
        var group = AddText(shown.Kind, () => WordsOf(shown));
        if (shown.Picture is null) return;
        var picture = TutorialPicture.Get(shown.Picture);
        if (picture.MovableCards.Count > 0) group.Show(MovableCardsTable.AddTo(group.Node, picture), isAboveText: true);
        else group.Show(group.Node.AddTutorialPicture(shown.Picture));
    }

    protected TutorialGroup AddText(TutorialPageKind kind, Func<string> words) => TutorialGroup.On(groups, kind, words);

    /// <summary>For all that follows, which stays below it.</summary>
    protected void AddHeading(Func<string> words)
    {
        // Always a new column under page.Left, not under the previous heading's, so headings don't
        // nest.
        groups = page.Left.AddColumn();
        var text = groups.AddText(Look.Heading, Look.Brand, words, TextAlignment.Left);
        text.ShowOnPaper(Look.Heading.Size);
        text.Margins = new Padding(14, 0, 14, 0);
        text.Node.Wants(-1, 60);
    }

    /// <summary>
    /// Only a tip gets a label before its words, bold and violet.
    /// </summary>
    private static string WordsOf(TutorialPage page) => page.Kind == TutorialPageKind.Tip
        ? Localization.Compose($"<color={PopupText.Hex(Look.Violet)}><b>{Localization.TipWithColon()}</b></color>{page.WordsIn(Localization)}")
        : page.WordsIn(Localization);
}
