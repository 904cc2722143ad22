using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>How a wide page shares its width; an upright one has a single column.</summary>
public enum PageColumns { One, Two, OfGroups }

/// <summary>A window that covers the screen: a coloured head with its title, and a sheet of paper that scrolls.</summary>
public sealed class Page : Component
{
    private const float HeadHeight = 250, SheetTop = 176, SheetTopLandscape = 156, SlideSeconds = 0.3f;

    /// <summary>The sheet is longer than the screen, so that its lower corners can't be seen.</summary>
    public const float BelowScreen = 80;

    private CanvasGroup behindSheet = null!;
    private Node sheet = null!;
    private Text? subtitle;
    private Routine? listChange;

    public Text Title { get; private set; } = null!;
    public Node Head { get; private set; } = null!;
    public ScrollView Scroll { get; private set; } = null!;

    /// <summary>Where the groups of the page go; on a wide screen the left one of two columns.</summary>
    public Node Left { get; private set; } = null!;

    /// <summary>The same as <see cref="Left"/> where the page hasn't two columns.</summary>
    public Node Right { get; private set; } = null!;

    /// <summary>On a wide page that spreads its groups.</summary>
    public GroupColumns? GroupColumns { get; private set; }

    private static bool IsPortrait => Singletons.Instance.UIManager.IsPortraitOrientation;

    public static Page On(Node window, Func<string> title, Action back, PageColumns columns = PageColumns.One)
    {
        var page = window.Add<Page>();
        window.Add<KeyboardPath>(keys => (keys.Exit, keys.MustBeSeen) = (LayerExit.Answer, true));
        window.Add<ReadingSide>();
        page.BuildHead(title, back);
        page.BuildSheet(IsPortrait ? PageColumns.One : columns);
        return page;
    }

    private void BuildHead(Func<string> title, Action leave)
    {
        var back = new Node("Back", Node).Fill();
        behindSheet = back.Add<CanvasGroup>();
        back.AddGround(Look.HeadBottom);
        Head = new Node("Head", back).Across(0, HeadHeight);
        Head.AddPicture(WindowHead.Shared);
        Head.AddRoundButton(ButtonKind.OnHead, "back", leave).Node.At(Side.TopLeft, 40, 40, 96, 96).AddDoor(LayerExit.BackArrow);
        Title = Head.AddText(Look.Title, SKColors.White, title, TextAlignment.Left);
        Title.Node.Across(46, 80, left: 164, right: 160);
    }

    /// <summary>A table begins right under what stands above it and takes the whole width.</summary>
    public void MakeRoomForTable(float top = Look.Space1)
    {
        var columns = Scroll.Content.Get<Columns>()!;
        columns.MostForEach = float.PositiveInfinity;
        columns.Padding = columns.Padding with { Top = top };
    }

    /// <summary>One more beside those that the page has.</summary>
    public Node AddColumn() => Scroll.Content.AddColumn();

    /// <summary>The one button beside the title.</summary>
    public PushButton AddHeadButton(string icon, Action tapped)
    {
        var button = Head.AddRoundButton(ButtonKind.OnHead, icon, tapped);
        button.Node.At(Side.TopRight, 40, 40, 96, 96);
        return button;
    }

    /// <summary>A strip at the head of the sheet that stays while everything below it scrolls.</summary>
    public Node AddStrip(float height)
    {
        Scroll.Node.Add<Clip>();
        var strip = new Node("Strip", sheet);
        SizeStrip(strip, height);
        return strip;
    }

    /// <summary>The same on a wide screen, for controls side by side.</summary>
    /// <param name="parts">The width of each, by that of the page.</param>
    public Node AddControls(Func<float, float[]> parts)
    {
        var strip = AddStrip(ControlStrip.Height);
        strip.Add<ControlStrip>(controls => controls.Parts = parts);
        return strip;
    }

    public void SizeStrip(Node strip, float height)
    {
        strip.Across(0, height);
        Scroll.Node.Fill(bottom: BelowScreen, top: height);
    }

    /// <summary>A second, smaller line under the title; without words the title stands alone.</summary>
    public void Subtitle(Func<string> words)
    {
        subtitle ??= Head.AddText(Look.Note, SKColors.White.Faded(0.86f), null, TextAlignment.Left);
        subtitle.Node.Get<Wording>()!.Say(words);
        var isAlone = words().Length == 0;
        subtitle.Node.Across(100, 44, left: 164, right: 160);
        Title.Node.Across(isAlone ? 46 : 28, 80, left: 164, right: 160);
    }

    /// <summary>Scrolls until a part of the list is in the middle of the screen.</summary>
    public void ShowInMiddle(Node part)
    {
        World!.Layout.UpdateNow();
        Scroll.Position = -part.PointIn(Scroll.Content, part.Rect.Center).Y - Scroll.Node.Height / 2;
    }

    /// <summary>Everything that scrolls.</summary>
    public CanvasGroup List => field ??= Scroll.Node.Add<CanvasGroup>();

    public bool IsListChanging => listChange is { HasEnded: false };

    /// <summary>The list fades out before it changes, then comes back.</summary>
    public void ChangeList(Action change)
    {
        listChange?.Stop();
        listChange = Run(FadeAround(change));
    }

    private IEnumerator<Wait?> FadeAround(Action change)
    {
        const float seconds = 0.14f;
        yield return Run(CalyraCommon.FadeCanvasGroup(List, seconds, List.Alpha, 0));
        change();
        yield return Run(CalyraCommon.FadeCanvasGroup(List, seconds, 0, 1));
    }

    private void BuildSheet(PageColumns columns)
    {
        sheet = new Node("Sheet", Node).Fill(bottom: -BelowScreen, top: IsPortrait ? SheetTop : SheetTopLandscape);
        sheet.AddGround(Look.Paper);
        sheet.Add<Clip>(clip => clip.CornerRadius = Look.SheetRadius);
        var view = new Node("View", sheet).Fill(bottom: BelowScreen);
        view.AddTouchArea();
        var content = new Node("Content", view);
        if (columns == PageColumns.OfGroups) GroupColumns = content.Add<GroupColumns>();
        else if (columns == PageColumns.Two) content.Add<SideBySide>();
        else content.Add<Columns>();
        content.Add<ContentFitter>(fit => fit.Vertical = true);
        Scroll = view.Add<ScrollView>(scroll => scroll.Content = content);
        content.SizeDelta = new(0, 100);
        Left = columns switch { PageColumns.One => content.AddColumn(), PageColumns.Two => new Node("Left", content), _ => content };
        Right = columns == PageColumns.Two ? new Node("Right", content) : Left;
    }

    protected override void OnFirstRun() => SlideIn();

    protected override void OnEnabled()
    {
        if (sheet is not null) SlideIn();
    }

    private void SlideIn() => this.Animate(SlideSeconds, Curve.Arrive, t =>
    {
        behindSheet.Alpha = t;
        sheet.AnchoredPosition = sheet.AnchoredPosition with { Y = Rest - (1 - t) * 260 };
    });

    private float Rest => (BelowScreen * -1 - (IsPortrait ? SheetTop : SheetTopLandscape)) / 2;
}
