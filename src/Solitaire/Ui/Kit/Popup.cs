/*
 * Builds a popup on a window node and keeps its panel inside that window. On puts together scrim,
 * panel, mascot and ground; the caller then adds texts and answers, which stack up in Content.
 * Each vertical layout pass runs Arrange, which settles width, height and place and notes in
 * isTooHigh when the panel doesn't fit. EachFrame acts on that note and moves the texts into a
 * scroll view, whose height later passes limit. On its first run a popup hides the one below it,
 * and it shows that one again when it is disabled.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// A question or message in the middle of the screen, as high as its content. The mascot may look over its edge. It never
/// leaves the window: a high one becomes wider, then moves up, and at last its text scrolls above the buttons.
/// </summary>
public sealed class Popup : Component, ILayoutArranger, IEachFrame
{
    public const float Width = 890;

    private const float WidthWhenHigh = 1100, HighPart = 0.72f, FromWindow = 24, BetweenParts = 18;
    private const string ButtonsName = "Buttons";

    private KeyboardPath keys = null!;
    private CanvasGroup fade = null!;
    private CanvasGroup scrimFade = null!;
    private PeekingKiv? kiv;
    private Popup? below;
    private bool isCovered;
    private float width;
    private ScrollView? text;
    private bool isTooHigh;

    /// <summary>How far it leaves the middle of the window, where there is room, for what looks over its edge.</summary>
    public float BelowMiddle { get; set; }

    /// <summary>What stands between message and buttons goes here, under one another.</summary>
    public Node Content { get; private set; } = null!;

    public static Popup On(Node window, Picture? mascot, float width = Width)
    {
        var isPortrait = Singletons.Instance.UIManager.IsPortraitOrientation;
        var popup = window.Add<Popup>();
        popup.keys = window.Add<KeyboardPath>(keys => keys.Exit = LayerExit.Answer);
        window.Add<ReadingSide>();
        popup.scrimFade = window.AddScrim().Add<CanvasGroup>();
        var panel = popup.Content = window.AddColumn(BetweenParts, new Padding(Look.PanelEdge, 62, Look.PanelEdge, Look.PanelEdge));
        (popup.width, popup.BelowMiddle) = (width, mascot is null ? 0 : isPortrait ? 40 : 96);
        panel.AtMiddle(0, popup.BelowMiddle, width, 400);
        panel.Add<ContentFitter>(fit => fit.Vertical = true);
        popup.fade = panel.Add<CanvasGroup>(fade => fade.FadesAsOne = true);
        // The order of the children decides what covers what: mascot, then ground, then paws.
        // Added later, he would stand in front of the panel.
        if (mascot is not null) popup.kiv = PeekingKiv.Behind(panel, mascot, Side.Top, 0, isPortrait ? PeekingKiv.Usual : PeekingKiv.Small);
        new Node("Ground", panel).Free().Fill().AddPlate(PlateStyle.Popup);
        popup.kiv?.AddPaws();
        return popup;
    }

    /// <summary>His mood changes with what the popup has to tell.</summary>
    public Picture Mascot { set => kiv!.Get<Image>()!.Picture = value; }

    /// <summary>A coloured head, in place of a title on paper.</summary>
    public Node AddHead(Picture ground, float height)
    {
        var column = Content.Get<VerticalGroup>()!;
        // The head is placed freely at the top, so the column must leave room for it: this padding
        // replaces the one set in On.
        column.Padding = column.Padding with { Top = height + Look.Space3 };
        var head = new Node("Head", Content).Free().Across(0, height);
        head.AddPicture(ground).Touchable = false;
        return head;
    }

    public Text Title(Func<string> words)
    {
        var text = Content.AddText(Look.Title, Look.Ink, words);
        text.Node.Wants(-1, 70);
        return text;
    }

    public Text Message(Func<string> words)
    {
        var text = Content.AddParagraph(Look.Value, Look.Ink2, words, TextAlignment.Center);
        text.Margins = new Padding(Look.Space3, 0, Look.Space3, 0);
        return text;
    }

    /// <summary>Why an answer isn't taken. Show its node when it is needed.</summary>
    public Text Refusal(Func<string> words)
    {
        var text = Content.AddParagraph(Look.Note, Look.Danger, words, TextAlignment.Center);
        text.Node.IsActive = false;
        return text;
    }

    /// <summary>A box to tick, in the middle with its words.</summary>
    public CheckBox Choice(Func<string> words, bool isOn, Action<bool> changed)
    {
        var line = new Node("Choice", Content).Wants(-1, Look.SmallestTouch);
        line.Add<HorizontalGroup>(group => (group.Spacing, group.Alignment, group.SizesChildren) = (Look.Space2, Side.Middle, true));
        var box = CheckBox.On(line, isOn, changed);
        box.Node.Wants(60, 60);
        line.AddText(Look.Row, Look.Ink, words, shrinks: false);
        line.AddTouchArea();
        line.Add<Button>(button => button.OnTap = box.Tap);
        return box;
    }

    /// <summary>The safe answer stands left and is soft; the action stands right.</summary>
    public (PushButton Safe, PushButton Action) Answers(Func<string> safe, Action keep, Func<string> action, Action act, ButtonKind? kind = null)
    {
        var row = ButtonRow();
        var left = Half(row.AddButton(ButtonKind.Soft, safe, keep, height: Buttons.InPopup), 0);
        var right = Half(row.AddButton(kind ?? ButtonKind.Primary, action, act, height: Buttons.InPopup), 1);
        // An action of another kind doesn't become golden, so a caller who wants that has to set
        // Golden.
        if (right.Kind == ButtonKind.Primary) Golden = right;
        row.ShareTextSize();
        return (left, right);
    }

    public PushButton Answer(Func<string> words, Action act, string? icon = null)
    {
        var button = ButtonRow().AddButton(ButtonKind.Primary, words, act, icon, Buttons.InPopup);
        button.Node.At(Side.Bottom, 0, 0, 520, Buttons.InPopup);
        // The first answer stays golden when more are added, and so does a button that was set
        // before.
        keys.Golden ??= button;
        return button;
    }

    /// <inheritdoc cref="KeyboardPath.Golden"/>
    public Button? Golden { set => keys.Golden = value; }

    /// <inheritdoc cref="PointerLayer.MustBeSeen"/>
    public bool MustBeSeen { set => keys.MustBeSeen = value; }

    /// <summary>
    /// LetTextScroll knows the rows by this name and leaves them out of the scrolling part.
    /// </summary>
    private Node ButtonRow() => new Node(ButtonsName, Content).Wants(-1, Buttons.InPopup + Look.Space3);

    /// <summary>
    /// Place 0 is the left half, 1 the right. In a row 800 wide they cover 0 to 386 and 414 to 800,
    /// each giving up 14 for the gap.
    /// </summary>
    private static PushButton Half(PushButton button, int place)
    {
        const float halfGap = 14;
        button.Node.AnchorMin = new Vector2(place * 0.5f, 0);
        button.Node.AnchorMax = new Vector2(place * 0.5f + 0.5f, 0);
        button.Node.OffsetMin = new Vector2(place * halfGap, 0);
        button.Node.OffsetMax = new Vector2((place - 1) * halfGap, Buttons.InPopup);
        return button;
    }

    void ILayoutArranger.Arrange(Axis axis)
    {
        if (axis == Axis.Horizontal || World is not { } world) return;
        var mostHeight = Node.Height - 2 * FromWindow;
        // Each pass starts from the asked width again, so a popup that was widened can become
        // narrow when its content or window changes.
        Content.Width = width;
        world.Layout.RebuildNow(Content);
        // Only a popup of the usual width is widened, and only in a window wider than high. In one
        // 1000 high that happens when the content is above 720.
        if (width == Width && Node.Width > Node.Height && Content.Height > HighPart * Node.Height)
        {
            Content.Width = WidthWhenHigh;
            world.Layout.RebuildNow(Content);
        }
        isTooHigh = Content.Height > mostHeight;
        if (text is not null)
        {
            // The rest is all but the view: buttons, gaps and padding. With 952 allowed, a panel
            // of 1300 and a view of 1000 in it, the rest is 300 and the view gets at most 652.
            var rest = Content.Height - text.Node.Height;
            text.Node.Wants(-1, Math.Min(text.Content.Height, mostHeight - rest));
            world.Layout.RebuildNow(Content);
        }
        // In a window 1000 high with BelowMiddle 96, a panel of 700 moves down the full 96, but
        // one of 900 just 26, which leaves 24 below it. BelowMiddle must not be negative, or
        // Math.Clamp throws.
        Content.AnchoredPosition = new(0, -Math.Clamp((mostHeight - Content.Height) / 2, 0, BelowMiddle));
        // The distance from the window's top to the panel's, so it has to come after the last
        // change of height and place.
        if (kiv is not null) kiv.Room = Node.Height / 2 - Content.AnchoredPosition.Y - Content.Height / 2;
    }

    void IEachFrame.EachFrame()
    {
        // Nodes change parents here and not in Arrange, which would alter the tree during its own
        // layout pass. Once text is set this doesn't happen again.
        if (isTooHigh && text is null) LetTextScroll();
    }

    private void LetTextScroll()
    {
        // The list is a copy, because SetParent changes the children while the loop below runs.
        // Parts that the layout ignores, such as ground and mascot, stay on the panel.
        var parts = Content.Children.Where(part => part.Name != ButtonsName && part.Get<LayoutWish>() is not { Ignored: true }).ToList();
        if (parts.Count == 0) return;
        var view = new Node("View", Content) { SiblingIndex = parts[0].SiblingIndex };
        view.AddTouchArea();
        view.Add<Clip>();
        var column = view.AddColumn(BetweenParts);
        column.Add<ContentFitter>(fit => fit.Vertical = true);
        foreach (var part in parts) part.SetParent(column, keepPlaceOnScreen: false);
        text = view.Add<ScrollView>(scroll => scroll.Content = column);
    }

    protected override void OnFirstRun()
    {
        // The nearest popup among the earlier siblings. Those further down have been covered in
        // the same way by the one above them.
        below = Node.Parent!.Children.Take(Node.SiblingIndex).Select(window => window.Get<Popup>()).LastOrDefault(popup => popup is not null);
        below?.Cover(true);
        this.Animate(0.22f, Curve.Spring, t =>
        {
            Content.Scale = new Vector2(float.Lerp(0.92f, 1, t));
            scrimFade.Alpha = Math.Clamp(t, 0, 1);
            // Scale follows t even past 1, while alpha is held to 0 to 1. Without the check for
            // isCovered, a popup covered during its entrance would fade in again.
            fade.Alpha = isCovered ? 0 : scrimFade.Alpha;
        });
        kiv?.Rise();
    }

    protected override void OnDisabled()
    {
        if (below.Exists()) below.Cover(false);
    }

    /// <summary>Two over one another are hard to read: the lower one waits unseen.</summary>
    private void Cover(bool isOn)
    {
        // This hides the panel but leaves the scrim as it is.
        isCovered = isOn;
        fade.Alpha = isOn ? 0 : 1;
    }
}
