using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>
/// The goal of the level on the table and what is left for it, in place of the counters. On a wide screen it stands in the gap
/// between foundations and waste. A tap explains the goal again.
/// </summary>
public sealed class JourneyBar : Component
{
    private const float Top = 20, BesideButtons = 160, WideTop = 14, WideGap = 14;
    private const float HelpIcon = 40, LimitIcon = 38;

    private static readonly TextStyle GoalStyle = new(35, Font.Bold), LeftStyle = new(32, Font.Regular);

    private Wording goal = null!, left = null!;
    private Image icon = null!;
    private CanvasGroup content = null!;
    private Node limit = null!;
    private bool isPortrait;

    private static UiManager Hub => Singletons.Instance.UiHub;
    private static JourneyLevelObjective? Objective => Singletons.Instance.JourneysManager.CurrentJourneyLevel?.Objective;

    public static JourneyBar On(Node parent, bool isPortrait)
    {
        var node = new Node("JourneyBar", parent).Across(Top, 108, BesideButtons, BesideButtons);
        node.Add<ReadingSide>();
        var made = node.Add<JourneyBar>();
        made.isPortrait = isPortrait;
        made.Build();
        return made;
    }

    private void Build()
    {
        Node.AddPlate(PlateStyle.Glass with { Radius = 48 }).Touchable = false;
        Node.AddTap(new Node("Shade", Node).Free().Fill().AddPlate(new PlateStyle(SKColors.White.Faded(0.12f)) { Radius = 48 }), Hub.ShowJourneyLevelExplanation);
        Node.AddTouchArea();
        Node.Add<VerticalGroup>(column => (column.Padding, column.SizesChildren, column.FillsAcross, column.Spacing) =
            (isPortrait ? new Padding(34, 14, 34, 16) : new Padding(16, 16, 16, 16), true, true, 4));
        Node.Add<ContentFitter>(fit => fit.Vertical = true);
        content = Node.Add<CanvasGroup>();

        var words = Node.AddParagraph(GoalStyle, SKColors.White, () => "", TextAlignment.Center);
        words.Margins = new Padding(HelpIcon, 0, HelpIcon, 0);
        goal = words.Node.Get<Wording>()!;
        goal.Marks = PopupText.WithoutMarks;
        words.Node.AddIcon("help", HelpIcon, SKColors.White.Faded(0.8f)).Node.Free().At(Side.Right, 0, 0, HelpIcon, HelpIcon);

        limit = new Node("Left", Node);
        limit.Add<HorizontalGroup>(row => (row.Spacing, row.SizesChildren, row.FillsAcross, row.Alignment) = (10, true, true, Side.Middle));
        icon = limit.AddIcon("swap", LimitIcon, Look.Accent.Day);
        icon.Node.Wants(LimitIcon, LimitIcon);
        var text = limit.AddText(LeftStyle, SKColors.White, shrinks: false);
        text.Wrap = false;
        left = text.Node.Get<Wording>()!;
        left.Marks = text => text.Replace("<color=yellow>", $"<color=#{Look.Accent.Day.Red:X2}{Look.Accent.Day.Green:X2}{Look.Accent.Day.Blue:X2}>");
    }

    /// <summary>0 until the banner has brought the goal.</summary>
    public float Alpha { get => content.Alpha; set => content.Alpha = value; }

    public void ShowGoal()
    {
        var isLimited = Objective is { RestrictingMoves: true } or { RestrictingTime: true };
        goal.Say(() => Hub.Localization.JourneyLevelObjectiveExplanation(false));
        limit.IsActive = isLimited;
        icon.Picture = Icons.Get(Objective is { RestrictingMoves: true } ? "journey" : "clock");
        if (!isPortrait) StandBetween();
    }

    public void ShowLeft(string countdown) => left.Say(() =>
        Objective is { RestrictingMoves: true } ? Hub.Localization.MovesLeftInCorrectOrder(countdown) : Hub.Localization.TimeLeftInCorrectOrder(countdown));

    /// <summary>The gap between the two is free as far as the cards of the first row reach down.</summary>
    private void StandBetween()
    {
        var places = Hub.GetAllSolitaireUiConnectors().ToList();
        if (places.OfType<WasteUIConnector>().FirstOrDefault() is not { } waste || places.OfType<FoundationUIConnector>().ToList() is not { Count: > 0 } foundations) return;
        var wasteSides = SidesOf(waste.Node);
        var nearest = foundations.Select(foundation => SidesOf(foundation.Node)).MinBy(sides => Math.Abs(sides.Left - wasteSides.Left));
        var (from, to) = nearest.Left < wasteSides.Left ? (nearest.Right, wasteSides.Left) : (wasteSides.Right, nearest.Left);
        var parent = Node.Parent!;
        Node.Across(WideTop, Node.Height, from + WideGap - parent.Rect.Left, parent.Rect.Right - to + WideGap);
    }

    private (float Left, float Right) SidesOf(Node place) =>
        (place.PointIn(Node.Parent!, new Vector2(place.Rect.Left, 0)).X, place.PointIn(Node.Parent!, new Vector2(place.Rect.Right, 0)).X);
}
