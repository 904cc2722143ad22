/*
 * Builds a header with the current game's picture and name, and a hidden layer over the window
 * with the scrolling list. After On, Initialize has to set the callback and fill in the lines.
 * HeaderClicked opens or closes the list; choosing a line closes it, renews the header and then
 * calls back. The layer's active state alone says whether the list is open.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Shows a game type; pressed, it opens a list of others to choose from.</summary>
public sealed class GamesDropdownListUIConnector : Component
{
    private const float LineHeight = 104, MostHeight = 1040, RoomBelowLines = 1.4f, BelowHeader = 12, PictureSize = 92, ArrowSize = 48, Inset = 14;

    public const float Height = 116;

    private readonly List<GameButtonInDropDownUiConnector> buttonsInDropdown = [];
    /// <summary>
    /// Does nothing until Initialize puts the caller's action here.
    /// </summary>
    private Action<SolitaireType> callBackAction = _ => { };
    private SolitaireType currentSolitaireType;
    private bool hasShortName = true;
    private Wording header = null!;
    private Image picture = null!;
    private Node arrow = null!;
    private Node layer = null!;
    private Node list = null!;
    private ScrollView scroll = null!;

    private static BaseLocalization Localization => Singletons.Instance.UIManager.Localization;

    public bool IsOpen => layer.IsActive;

    /// <param name="window">The open list lies over all of it; a tap beside the list closes it.</param>
    public static GamesDropdownListUIConnector On(Node column, Node window)
    {
        var node = new Node("GamesDropdown", column).Wants(-1, Height);
        var made = node.Add<GamesDropdownListUIConnector>();
        node.AddPlate(PlateStyle.Group);
        node.Add<Button>(button => button.OnTap = made.HeaderClicked);
        var name = node.AddText(Look.MenuRow, Look.Ink, () => Localization.LongGameNameText(made.currentSolitaireType, made.hasShortName), TextAlignment.Left);
        made.picture = new Node("Picture", node).At(Side.Left, Inset, 0, PictureSize, PictureSize).Add<Image>(image => image.Touchable = false);
        name.Node.Fill(Inset + PictureSize + Look.Space2, Inset / 2, Look.Space3 + ArrowSize + Look.Space2, Inset / 2);
        name.ShrinksFirst = true;
        made.header = name.Node.Get<Wording>()!;
        made.arrow = node.AddIcon("arrow-down", ArrowSize, Look.Brand).Node.At(Side.Right, Look.Space3, 0, ArrowSize, ArrowSize);
        made.BuildList(window);
        return made;
    }

    private void BuildList(Node window)
    {
        // Hangs on the window, not on the header, so that it covers everything and catches taps
        // beside the list.
        layer = new Node("DropdownLayer", window).Fill();
        layer.Add<PointerLayer>();
        layer.AddTouchArea();
        layer.Add<Button>(beside => beside.OnTap = CloseDropdownList);
        list = new Node("List", layer);
        list.AddPlate(PlateStyle.Popup with { Radius = Look.GroupRadius });
        var view = new Node("View", list).Fill(8, 14, 8, 14);
        view.Add<Clip>();
        view.AddTouchArea();
        var lines = new Node("Lines", view);
        lines.Add<VerticalGroup>(group => (group.FillsAcross, group.SizesChildren) = (true, true));
        lines.Add<ContentFitter>(fit => fit.Vertical = true);
        scroll = view.Add<ScrollView>(scroll => scroll.Content = lines);
        lines.SizeDelta = new Vector2(0, 100);
        layer.IsActive = false;
    }

    public void Initialize(SolitaireType currentSolitaireType, IReadOnlyList<SolitaireType> allSolitaireTypes, Action<SolitaireType> callBackAction)
    {
        this.callBackAction = callBackAction;
        ShowInHeader(currentSolitaireType, hasShortName: true);
        // Lines are made only once. A later call renews the callback and the header, but its list
        // of types isn't used; the old lines reach the new callback, as they read it when tapped.
        if (buttonsInDropdown.Count > 0) return;
        foreach (var type in allSolitaireTypes)
            buttonsInDropdown.Add(GameButtonInDropDownUiConnector.On(scroll.Content, type, LineHeight, DropdownButtonClicked));
    }

    private void ShowInHeader(SolitaireType type, bool hasShortName)
    {
        (currentSolitaireType, this.hasShortName) = (type, hasShortName);
        // The header's words are made from the two fields, so they must be set before this.
        header.Refresh();
        picture.Picture = GamePictures.Of(type);
    }

    public void HeaderClicked()
    {
        if (IsOpen)
        {
            CloseDropdownList();
            return;
        }
        layer.IsActive = true;
        layer.MoveToFront();
        PlaceList();
        arrow.Rotation = new Vector3(0, 0, 180);
        // Done at each opening, since the current game may have changed since the last one.
        foreach (var button in buttonsInDropdown) button.SetTextColor(button.SolitaireType == currentSolitaireType);
        // The list was just shown and sized; the view's height, needed for the scroll position, is
        // right only after this.
        World!.Layout.UpdateNow();
        // Gives -1 for a game that isn't in the list; PositionFor treats that like the first line.
        var current = buttonsInDropdown.FindIndex(button => button.SolitaireType == currentSolitaireType);
        scroll.Position = PositionFor(current, buttonsInDropdown.Count, scroll.Node.Height, LineHeight);
    }

    private void PlaceList()
    {
        // The header's lower left corner as the layer sees it, where heights count upwards; hence
        // top is the layer's upper edge less the corner.
        var corner = Node.PointIn(layer, new Vector2(Node.Rect.Left, Node.Rect.Bottom));
        var top = layer.Rect.Top - corner.Y + BelowHeader;
        // As high as the lines ask for, but never past the window's lower margin.
        var height = Math.Min(HeightFor(buttonsInDropdown.Count, LineHeight, MostHeight), layer.Height - top - Look.WindowEdge);
        // Mirrored, the distance runs between the right edges of layer and header, otherwise
        // between their left ones.
        var fromSide = Node.IsMirrored ? layer.Rect.Right - corner.X - Node.Width : corner.X - layer.Rect.Left;
        list.At(Side.TopLeft, fromSide, top, Node.Width, height);
    }

    /// <summary>
    /// Leaves room for 1.4 lines more than there are: 3 lines of 104 give 457.6. From 9 lines on, a
    /// limit of 1040 holds.
    /// </summary>
    public static float HeightFor(int lines, float lineHeight, float mostHeight) => Math.Min(lineHeight * (lines + RoomBelowLines), mostHeight);

    /// <summary>How far the list goes up so that a line is seen with as many as fit after it.</summary>
    public static float PositionFor(int line, int lines, float viewHeight, float lineHeight)
    {
        var visible = (int)viewHeight / (int)lineHeight - 1;
        var first = Math.Min(Math.Max(line, 0), lines - visible);
        return Math.Max(0, lineHeight * (first + visible) - viewHeight);
    }

    /// <summary>A window that is kept comes back with the list closed.</summary>
    protected override void OnDisabled() => CloseDropdownList();

    /// <summary>
    /// May be called when the list is closed already, as OnDisabled does; it only sets the closed
    /// state again.
    /// </summary>
    public void CloseDropdownList()
    {
        layer.IsActive = false;
        arrow.Rotation = Vector3.Zero;
    }

    public void DropdownButtonClicked(SolitaireType solitaireType)
    {
        CloseDropdownList();
        ShowInHeader(solitaireType, hasShortName: false);
        // Comes last, so the caller finds the list closed and the header renewed. Choosing the
        // current game again calls back too.
        callBackAction(solitaireType);
    }
}
