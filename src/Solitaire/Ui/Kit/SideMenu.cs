/*
 * Builds a menu panel at the left edge of a window, over a scrim that closes it. On picks the high
 * or the low layout once, and Build then makes the grounds, the head, the scrolling view for rows
 * and the foot, with sizes that depend on that choice. Callers fill it afterwards with AddRow and
 * AddQuickButton, and with AddCloserAtLeft at the end. Nothing here moves the panel: Rest and
 * Outside are the two ends of a slide that a caller can run.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>A menu along the left edge: the mascot and a title above, rows with leaf tiles, quick buttons on its foot.</summary>
public sealed class SideMenu : Component
{
    /// <summary>
    /// Corners is how far the panel reaches past the left edge of the window. It has to be at least
    /// the clip's radius of 54, or the rounded left corners would come into sight.
    /// </summary>
    private const float Corners = 60, HighFrom = 1380, FromSide = 24;

    /// <summary>
    /// Rows and quick buttons each have a size of their own in common, so a long name on a button
    /// leaves the rows as they are.
    /// </summary>
    private readonly SharedTextSize rowSize = new(), buttonSize = new();

    private Node rows = null!;
    private Node quickButtons = null!;

    public Node Scrim { get; private set; } = null!;

    /// <summary>What slides; its place at rest is <see cref="Rest"/>.</summary>
    public Node Panel { get; private set; } = null!;

    /// <summary>Everything but the grounds, so that it can fade alone.</summary>
    public Node Content { get; private set; } = null!;
    public Text Title { get; private set; } = null!;
    public Text Note { get; private set; } = null!;

    public Vector2 Rest { get; private set; }

    /// <summary>Just out of sight, shadow and all.</summary>
    public Vector2 Outside => Rest - new Vector2(Width + 120, 0);

    /// <summary>Its rows have room under one another, otherwise they stand in two columns.</summary>
    private bool isHigh;

    public static bool IsHighOn(Node window) => window.Height >= HighFrom;

    private float Width => isHigh ? 842 : 1040;
    private float HeadHeight => isHigh ? 242 : 196;
    private float FootHeight => isHigh ? 286 : 216;

    public static SideMenu On(Node window, Func<string> title, Func<string> note, Action close)
    {
        var menu = window.Add<SideMenu>();
        window.Add<KeyboardPath>();
        // Has to come before Build, because Width, HeadHeight and FootHeight are computed from it
        // at each use.
        menu.isHigh = IsHighOn(window);
        // Added before the panel, so that the panel lies over it.
        menu.Scrim = window.AddScrim(close);
        menu.Build(title, note, close);
        return menu;
    }

    private void Build(Func<string> title, Func<string> note, Action close)
    {
        Panel = new Node("Panel", Node) { AnchorMin = new Vector2(0, 0), AnchorMax = new Vector2(0, 1), Pivot = new Vector2(0, 0.5f) };
        (Panel.OffsetMin, Panel.OffsetMax) = (new Vector2(-Corners, 0), new Vector2(Width, 0));
        // Read only after the offsets are set, since they decide the position. Outside is reckoned
        // from it.
        Rest = Panel.AnchoredPosition;
        // Stands beside the cut and not in it, as the clip would take away what falls outside the
        // panel.
        new Node("Shadow", Panel).Fill().AddPlate(new PlateStyle(Look.HeadBottom) { Radius = 54, Shadows = Look.SideMenuShadow });
        var cut = new Node("Cut", Panel).Fill();
        cut.Add<Clip>(clip => clip.CornerRadius = 54);
        BuildGrounds(new Node("Grounds", cut).Fill(left: Corners));
        Content = new Node("Content", cut).Fill(left: Corners);
        Content.Add<ReadingSide>();
        BuildHead(title, note, close);
        BuildRows(new Node("View", Content).Fill(bottom: FootHeight, top: HeadHeight));
        quickButtons = AtFoot(new Node("Buttons", Content));
        (quickButtons.OffsetMin, quickButtons.OffsetMax) = (new Vector2(FromSide, 0), new Vector2(-FromSide, FootHeight));
        quickButtons.Add<HorizontalGroup>(group => (group.SizesChildren, group.SharesRoom, group.FillsAcross) = (true, true, true));
    }

    /// <summary>
    /// The grounds overlap on purpose. The head's picture goes 60 below HeadHeight, to show behind
    /// the rounded top corner of the sheet. The sheet goes past the panel's right edge, where the
    /// cut hides its other corners, and the leaves take that extra width back. The foot comes last
    /// and covers the lower end of the sheet.
    /// </summary>
    private void BuildGrounds(Node grounds)
    {
        new Node("Head", grounds).Across(0, HeadHeight + 60).AddPicture(WindowHead.Shared);
        var sheet = new Node("Sheet", grounds).Fill(top: HeadHeight, right: -Corners);
        sheet.Add<Clip>(clip => clip.CornerRadius = Look.SheetRadius);
        sheet.AddGround(Look.Paper);
        new Node("Leaves", sheet).Fill(bottom: FootHeight, right: Corners).AddPicture(PaperLeaves.Shared).Touchable = false;
        var foot = AtFoot(new Node("Foot", grounds));
        foot.AddGround(Look.Card);
        foot.AddDivider(0);
    }

    private Node AtFoot(Node node)
    {
        (node.AnchorMin, node.AnchorMax) = (Vector2.Zero, new Vector2(1, 0));
        (node.OffsetMin, node.OffsetMax) = (Vector2.Zero, new Vector2(0, FootHeight));
        return node;
    }

    private void BuildHead(Func<string> title, Func<string> note, Action close)
    {
        var head = new Node("Head", Content).Across(0, HeadHeight + 60);
        AddCloser(head, close);
        new Node("Kiv", head).At(Side.TopLeft, 58, isHigh ? 42 : 18, 152, 160).AddPicture(Kiv.Portrait);
        Title = head.AddText(Look.Title, SKColors.White, title, TextAlignment.Left);
        Title.Node.Across(isHigh ? 10 : 36, isHigh ? 124 : 72, 245, 150);
        // A second line finds room above the first.
        if (isHigh) Title.VerticalAlignment = TextAlignment.Bottom;
        Note = head.AddText(Look.Note, SKColors.White.Faded(0.85f), note, TextAlignment.Left);
        Note.Node.Across(isHigh ? 128 : 102, 48, 245, 150);
        // The lines are counted once, while the menu is built. On a high window a title of one
        // line takes 10 to 134 from the top with the note at 128; one of two lines takes 30 to
        // 154, and the note moves down to 154.
        if (Title.LineCount > 1)
        {
            Title.Node.Across(30, 124, 245, 150);
            Note.Node.Across(154, 48, 245, 150);
        }
        head.AddCross(ButtonKind.OnHead, close, 44).Node.At(Side.TopRight, 36, 34, 88, 88);
    }

    private void BuildRows(Node view)
    {
        view.AddTouchArea();
        view.Add<Clip>();
        rows = new Node("Rows", view);
        view.Add<ScrollView>(scroll => scroll.Content = rows);
        rows.SizeDelta = new Vector2(0, 100);
        rows.Add<GridGroup>(grid =>
        {
            grid.Columns = isHigh ? 1 : 2;
            // Two cells in the low layout are 1040 / 2 - 10 = 510 wide each, which leaves 20 of
            // the panel's width free.
            grid.CellSize = isHigh ? new Vector2(Width, 132) : new Vector2(Width / 2 - 10, 124);
            grid.Padding = new Padding(0, isHigh ? 34 : 20, 0, 20);
        });
        // Lets the height follow the number of rows, so that the view has something to scroll once
        // they no longer fit.
        rows.Add<ContentFitter>(fit => fit.Vertical = true);
    }

    public Text AddRow(string icon, SKColor color, Func<string> words, Action tapped)
    {
        var row = new Node("Row", rows);
        row.AddTouchArea();
        row.AddTap(new Node("Ground", row).Fill(20, 6, 20, 6).AddPlate(PlateStyle.Soft), tapped);
        row.AddLeafTile(icon, 88, color).At(Side.Left, Look.PanelEdge, 0, 88, 88);
        if (isHigh) row.AddIcon("arrow", 44, Look.Ink2).Node.At(Side.Right, 56, 0, 44, 44);
        var text = row.AddText(Look.MenuRow, Look.Ink, words, TextAlignment.Left);
        // The arrow takes 56 + 44 = 100 from the right, so the words stop at 110. Without an arrow
        // they may go on to 12.
        text.Node.Fill(left: 167, right: isHigh ? 110 : 12);
        text.SharedSize = rowSize;
        return text;
    }

    /// <summary>One of the round buttons that share the foot.</summary>
    public Text AddQuickButton(string icon, Func<string> words, Action tapped)
    {
        var place = new Node(icon, quickButtons).Wants(0, -1);
        var button = place.AddRoundButton(ButtonKind.Soft, icon, tapped, 56, 60).Node.At(Side.Top, 0, isHigh ? 40 : 22, 112, 112);

        // The name belongs to it.
        new Node("Name", button).Fill(left: -50, bottom: -70, right: -50).AddTouchArea();
        // Hangs on the place and not on the button, and AddCloserAtLeft relies on that when it
        // takes the parent of this text.
        var text = place.AddText(new TextStyle(32, Font.Regular), Look.Ink, words);
        text.Node.Across(isHigh ? 166 : 142, 48, 6, 6);
        text.SharedSize = buttonSize;
        return text;
    }

    /// <summary>The last one to add. In all languages it is the leftmost, and all of the foot around it closes the menu, too.</summary>
    public void AddCloserAtLeft(string icon, Func<string> words, Action close)
    {
        var place = AddQuickButton(icon, words, close).Node.Parent!;
        AddCloser(place, close);
        // The group sets its children in their order, so the place has to be the first to stand at
        // the left. In a mirrored layout the last one is there already, which is why it must be
        // added after the others.
        if (!place.IsMirrored) place.MoveToBack();
    }

    /// <summary>Who clicks where he opened the menu wants to close it, and nothing below.</summary>
    private static void AddCloser(Node area, Action close)
    {
        area.AddTouchArea();
        area.Add<TapArea>(tap => tap.Tapped = close);
        area.AddDoor(LayerExit.Answer);
    }
}
