/*
 * Builds the strip with the level's goal and the moves or time left. On picks one of two layouts:
 * upright, a column of fixed width that grows in height, or wide, a single row that grows in
 * width. Both pass their text through Listen, which keeps its wording for ShowGoal. ShowGoal also
 * decides whether a limit is seen and which icon it has, and ShowLeft then supplies the count.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>
/// The goal of the level on the table and what is left for it, in the strip above the cards. A tap explains the goal again.
/// </summary>
public sealed class JourneyBar : Component
{
    private const float Top = 20, BesideButtons = 160, WideTop = 16, WideHeight = 84;
    private const float HelpIcon = 40, LimitIcon = 38;

    private static readonly TextStyle GoalStyle = new(35, Font.Bold), LeftStyle = new(32, Font.Regular);

    private Wording goal = null!, left = null!;
    private Image icon = null!;
    private CanvasGroup content = null!;
    private Node limit = null!;

    private static UiManager Hub => Singletons.Instance.UiHub;
    private static JourneyLevelObjective? Objective => Singletons.Instance.JourneysManager.CurrentJourneyLevel?.Objective;

    public static JourneyBar On(Node parent, bool isPortrait)
    {
        var node = new Node("JourneyBar", parent);
        node.Add<ReadingSide>();
        var made = node.Add<JourneyBar>();
        node.AddPlate(PlateStyle.Glass with { Radius = 48 });
        // Free keeps the shade out of the row or column that lays out the bar's other children, so
        // it can fill the whole bar.
        node.AddTap(new Node("Shade", node).Free().Fill().AddPlate(new PlateStyle(SKColors.White.Faded(0.12f)) { Radius = 48 }), Hub.ShowJourneyLevelExplanation);
        made.content = node.Add<CanvasGroup>();
        if (isPortrait) made.BuildUpright();
        else made.BuildWide();
        // Comes after the goal has been added, which puts the limit last in the row or column.
        made.AddLimit();
        return made;
    }

    /// <summary>Goal and limit under one another, as high as the goal needs.</summary>
    private void BuildUpright()
    {
        // The height of 108 is only a start, as the fitter below sets it from the content. The
        // sides keep 160 clear.
        Node.Across(Top, 108, BesideButtons, BesideButtons);
        Node.Add<VerticalGroup>(column => (column.Padding, column.SizesChildren, column.FillsAcross, column.Spacing) = (new Padding(34, 16, 34, 18), true, true, 6));
        Node.Add<ContentFitter>(fit => fit.Vertical = true);
        var words = Node.AddParagraph(GoalStyle, SKColors.White, () => "", TextAlignment.Center);
        // Only the right side has an icon, but both sides give up its width, so that the centred
        // words stay in the middle.
        words.Margins = new Padding(HelpIcon, 0, HelpIcon, 0);
        Listen(words);
        words.Node.AddIcon("help", HelpIcon, SKColors.White.Faded(0.8f)).Node.Free().At(Side.Right, 0, 0, HelpIcon, HelpIcon);
    }

    /// <summary>All in one line.</summary>
    private void BuildWide()
    {
        // The width of 400 is only a start; the fitter takes it from the content.
        Node.At(Side.Top, 0, WideTop, 400, WideHeight);
        Node.Add<HorizontalGroup>(row => (row.Padding, row.SizesChildren, row.FillsAcross, row.Spacing) = (new Padding(44, 0, 44, 0), true, true, 16));
        Node.Add<ContentFitter>(fit => fit.Horizontal = true);
        var words = Node.AddText(GoalStyle, SKColors.White, shrinks: false);
        words.Wrap = false;
        Listen(words);
        // Must follow Listen, which sets the marks for the upright bar. A goal of two lines is
        // joined by a space here, since this bar has one line.
        goal.Marks = text => PopupText.WithoutMarks(text).Replace('\n', ' ');
        Node.AddIcon("help", HelpIcon, SKColors.White.Faded(0.8f)).Node.Wants(HelpIcon, HelpIcon);
    }

    /// <summary>
    /// The text's node must already carry a Wording.
    /// </summary>
    private void Listen(Text words)
    {
        goal = words.Node.Get<Wording>()!;
        goal.Marks = PopupText.WithoutMarks;
    }

    private void AddLimit()
    {
        limit = new Node("Left", Node);
        (icon, left) = limit.AddClock(LeftStyle, SKColors.White, LimitIcon);
        icon.Node.Get<Tint>()!.Tone = Look.Accent.Day;
        // Swaps the yellow in the localized text for the accent colour. Only this exact tag is
        // found, so another spelling keeps its own colour.
        left.Marks = text => text.Replace("<color=yellow>", $"<color={PopupText.Hex(Look.Accent.Day)}>");
    }

    /// <summary>0 until the banner has brought the goal.</summary>
    public float Alpha { get => content.Alpha; set => content.Alpha = value; }

    public void ShowGoal()
    {
        goal.Say(() => Hub.Localization.JourneyLevelObjectiveExplanation(false));
        // Without a level the objective is null and matches neither pattern, so the limit is
        // hidden just as for a level without one.
        limit.IsActive = Objective is { RestrictingMoves: true } or { RestrictingTime: true };
        // Moves come first: an objective that restricts both shows the moves sign, here and in
        // ShowLeft.
        icon.Picture = Icons.Get(Objective is { RestrictingMoves: true } ? "journey" : "clock");
    }

    /// <summary>
    /// The countdown is kept as given, but the objective is looked up whenever the words are made.
    /// </summary>
    public void ShowLeft(string countdown) => left.Say(() =>
        Objective is { RestrictingMoves: true } ? Hub.Localization.MovesLeftInCorrectOrder(countdown) : Hub.Localization.TimeLeftInCorrectOrder(countdown));
}
