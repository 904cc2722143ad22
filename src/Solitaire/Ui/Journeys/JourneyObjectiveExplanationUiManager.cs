/*
 * Shows the goal of the current level in a popup: a title, a picture for the objective type, a
 * long explanation and a play button. Build stacks these in one column in portrait; in landscape
 * the picture goes into a left column and the words into the right one. The button leads to
 * CloseSelf, which reports the objective as seen before the window closes. A current level must
 * exist, because the picture is chosen from it.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Explains the goal of the level on the table with a moving picture. Comes by itself with every new kind of goal.</summary>
public sealed class JourneyObjectiveExplanationUiManager : AbstractUiWindow
{
    private const float PictureSize = 400, PictureScalePortrait = 1.2f, PictureScaleLandscape = 1.3f, WidePanel = 1280;
    /// <summary>
    /// What landscape leaves for the words once both panel edges, the gap and the picture's 400 *
    /// 1.3 = 520 are taken off.
    /// </summary>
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
        new Node("Room", column).Wants(-1, IsPortrait ? 0 : Look.Space2);
        var buttons = new Node("Buttons", column).Wants(-1, Buttons.InPopup + Look.Space2);
        var play = buttons.AddButton(ButtonKind.Primary, () => Localization.PlayButton, CloseSelf, height: Buttons.InPopup);
        play.Node.At(Side.Bottom, 0, 0, 480, Buttons.InPopup);
        popup.Golden = play;
        // The tile hangs on the panel's content and not in a column, so in landscape x moves it
        // from the panel's middle to the middle of the right column.
        AddLevel(popup.Content, IsPortrait ? 0 : (WidePanel - WideColumn) / 2 - Look.PanelEdge);
    }

    private static void AddTitle(Node column) => column.AddText(Look.Title, Look.Ink, () => Localization.LevelObjective).Node.Wants(-1, 80);

    /// <summary>The picture left, the words right.</summary>
    private static Node AddColumns(Node content)
    {
        var columns = content.AddColumns(PictureSize * PictureScaleLandscape, WideColumn);
        AddPicture(columns[0], PictureScaleLandscape);
        return columns[1];
    }

    private static void AddPicture(Node column, float scale)
    {
        var room = new Node("Room", column).Wants(PictureSize * scale, PictureSize * scale);
        // A type without a picture leaves its room empty but at full size, so the rest of the
        // layout stays put.
        if (room.AddGoalPicture(Journeys.CurrentJourneyLevel!.Objective.ObjectiveType) is not { } picture) return;
        picture.AtMiddle(0, 0, PictureSize, PictureSize);
        picture.Scale = new Vector2(scale);
    }

    /// <summary>On the upper edge of the panel.</summary>
    private static void AddLevel(Node panel, float x) => panel.AddJourneyLevelTile(Journeys.GetCurrentJourneyLevelNumberText()).Free()
        .At(Side.Top, x, -JourneyPanels.LevelTile / 2 - 14, JourneyPanels.LevelTile, JourneyPanels.LevelTile);

    public override void CloseSelf()
    {
        Journeys.ObjectiveWasSeen();
        base.CloseSelf();
    }
}
