using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Explains the goal of the level on the table with a moving picture. Comes by itself with every new kind of goal.</summary>
public sealed class JourneyObjectiveExplanationUiManager : AbstractUiWindow
{
    private const float PictureSize = 400, PictureScalePortrait = 1.2f, PictureScaleLandscape = 1.3f, WidePanel = 1280;
    private const float WideColumn = WidePanel - 2 * Look.PanelEdge - Look.Space4 - PictureSize * PictureScaleLandscape;

    private static readonly TextStyle Goal = new(46, Font.Regular);

    private static JourneysManager Journeys => Singletons.Instance.JourneysManager;

    protected override void Build()
    {
        var popup = Popup.On(Node, mascot: null, IsPortrait ? Popup.Width : WidePanel);
        var column = IsPortrait ? popup.Content : AddColumns(popup.Content);
        AddTitle(column);
        if (IsPortrait) AddPicture(column, PictureScalePortrait);
        var text = column.AddParagraph(Goal, Look.Ink, () => Localization.JourneyLevelObjectiveInDepthExplanation(true), TextAlignment.Center);
        text.Node.Get<Wording>()!.Marks = PopupText.WithoutMarks;
        text.Node.Get<Wording>()!.Refresh();
        if (!IsPortrait) text.Node.Wants(WideColumn, -1);
        new Node("Room", column).Wants(-1, IsPortrait ? 0 : Look.Space2);
        var button = new Node("Buttons", column).Wants(-1, Buttons.InPopup + Look.Space2).AddButton(ButtonKind.Primary, () => Localization.PlayButton, CloseSelf, height: Buttons.InPopup);
        button.Node.At(Side.Bottom, 0, 0, 480, Buttons.InPopup);
        AddLevel(IsPortrait ? popup.Content : column, IsPortrait ? 0 : Look.PanelEdge);
    }

    private static void AddTitle(Node column) => column.AddText(Look.Title, Look.Ink, () => Localization.LevelObjective).Node.Wants(-1, 80);

    /// <summary>The picture left, the words right.</summary>
    private static Node AddColumns(Node content)
    {
        var row = new Node("Columns", content);
        row.Add<HorizontalGroup>(group => (group.Spacing, group.SizesChildren, group.FillsAcross) = (Look.Space4, true, true));
        AddPicture(row, PictureScaleLandscape);
        var column = row.AddColumn(Look.Space2);
        column.Get<VerticalGroup>()!.Alignment = Side.Middle;
        return column;
    }

    private static void AddPicture(Node column, float scale)
    {
        var room = new Node("Room", column).Wants(PictureSize * scale, PictureSize * scale);
        if (room.AddGoalPicture(Journeys.CurrentJourneyLevel!.Objective.ObjectiveType) is not { } picture) return;
        picture.At(Side.Middle, 0, 0, PictureSize, PictureSize);
        picture.Scale = new Vector2(scale);
    }

    /// <summary>On the upper edge of the panel.</summary>
    private static void AddLevel(Node panel, float above) =>
        panel.AddJourneyLevelTile(Journeys.GetCurrentJourneyLevelNumberText()).Free().At(Side.Top, 0, -JourneyPanels.LevelTile / 2 - above - 14, JourneyPanels.LevelTile, JourneyPanels.LevelTile);

    public override void CloseSelf()
    {
        Journeys.ObjectiveWasSeen();
        base.CloseSelf();
    }

    public override void BackClicked() => CloseSelf();
}
