using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The results of a won game on the table that the cards have left, and the way to the next one.</summary>
public sealed class EndGameUIManager : AbstractUiWindow
{
    private const float UnfoldSeconds = 0.42f, BetweenLeaves = 0.06f, BoardFadeSeconds = 0.4f;

    /// <summary>Where everything stands, from the upper left corner of the reference area.</summary>
    private sealed record Places(Vector2 Area, Vector2 Title, Vector2 Feet, Vector2 Results, float Width);

    private static readonly Places Portrait = new(new(1074, 1905), Title: new(537, 250), Feet: new(537, 1155), Results: new(537, 1215), Width: 978);
    private static readonly Places Landscape = new(new(1905, 1074), Title: new(1440, 220), Feet: new(510, 885), Results: new(1440, 400), Width: 830);

    private readonly List<Node> leaves = [];
    private Image dusk = null!;
    private Image rays = null!;
    private Node kiv = null!;
    private SuitRain rain = null!;
    private CanvasGroup words = null!;

    private static EndGameUiData Results => UiManager.EndGameUiData!;

    protected override void Build()
    {
        Node.AddTouchArea();
        Node.Add<KeyboardPath>();
        dusk = new Node("Dusk", Node).Fill().Add<Image>();
        rain = new Node("Rain", Node).Fill().Add<SuitRain>(rain => rain.Touchable = false);

        var places = IsPortrait ? Portrait : Landscape;
        var stage = new Node("Stage", Node).At(Side.Middle, 0, 0, places.Area.X, places.Area.Y);
        BuildKiv(stage, places.Feet);
        var words = new Node("Words", stage).Fill();
        this.words = words.Add<CanvasGroup>(fade => fade.FadesAsOne = true);
        BuildTitle(words, places);
        BuildFigures(words, places);
        words.AddButton(ButtonKind.Primary, () => Localization.NewGame, PlayOn, "new-game", height: 136)
            .Node.At(Side.TopLeft, places.Results.X - places.Width / 2, places.Results.Y + 336, places.Width, 136);
    }

    private void BuildKiv(Node stage, Vector2 feet)
    {
        const float raysSize = 1900, scale = 1.42f;
        var rays = new Node("Rays", stage) { Anchor = Side.TopLeft, Pivot = Side.Middle, SizeDelta = new Vector2(raysSize), AnchoredPosition = new Vector2(feet.X, 300 - feet.Y) };
        this.rays = rays.AddPicture(WinRays.Shared);
        this.rays.Touchable = false;
        foreach (var (picture, angle, height) in GoldenLeafPicture.Fan.Reverse())
        {
            var width = height * picture.Size.Width / picture.Size.Height;
            var leaf = new Node("Leaf", stage)
            {
                Anchor = Side.TopLeft, Pivot = Side.Bottom, SizeDelta = new Vector2(width, height),
                AnchoredPosition = new Vector2(feet.X, -feet.Y), Rotation = new Vector3(0, 0, -angle),
            };
            leaf.AddPicture(picture).Touchable = false;
            leaves.Add(leaf);
        }
        kiv = new Node("Kiv", stage)
        {
            Anchor = Side.TopLeft, Pivot = Side.Bottom, SizeDelta = new Vector2(Kiv.Width, Kiv.Height) * scale,
            AnchoredPosition = new Vector2(feet.X, -feet.Y),
        };
        kiv.AddPicture(Kiv.Joy).Touchable = false;
    }

    private void BuildTitle(Node words, Places places)
    {
        rain.Spared = new Node("WithoutRain", words).At(Side.TopLeft, places.Title.X - 330, places.Title.Y - 60, 660, 170);
        var left = places.Title.X - places.Width / 2;
        words.AddText(Look.Celebration, SKColors.White, () => Localization.YouWon).Node.At(Side.TopLeft, left, places.Title.Y - 70, places.Width, 140);
        words.AddText(Look.Value with { Size = 42 }, SKColors.White.Faded(0.92f), DescribeGame).Node.At(Side.TopLeft, left, places.Title.Y + 58, places.Width, 60);
    }

    private static string DescribeGame()
    {
        var game = Localization.LongGameNameText(Results.SolitaireType, false);
        return Results.Streak > 1 ? $"{game} · {Localization.WinsStreak}: {Results.Streak}" : game;
    }

    private static void BuildFigures(Node words, Places places)
    {
        var card = new Node("Results", words).At(Side.TopLeft, places.Results.X - places.Width / 2, places.Results.Y, places.Width, 290);
        card.AddPlate(PlateStyle.Group with { Radius = Look.LargeGroupRadius }).Touchable = false;
        (string Icon, Func<string> Value, Func<string> Name)[] figures =
        [
            ("star", () => Localization.NumbersFormat(Results.ScoreOrMovesSlotValue), () => Results.ScoreOrMovesSlotHeader),
            ("clock", () => CalyraCommon.ConvertTimeFromSecondsToMMSS(Results.Time), () => Localization.TimeHeaderForEndGame()),
            ("undo", () => Localization.NumbersFormat(Results.Moves), () => Localization.MovesHeaderForEndGame()),
        ];
        for (var place = 0; place < figures.Length; place++)
        {
            var (icon, value, name) = figures[place];
            var part = new Node("Figure", card)
            {
                AnchorMin = new Vector2(place / 3f, 0), AnchorMax = new Vector2((place + 1) / 3f, 1), OffsetMin = Vector2.Zero, OffsetMax = Vector2.Zero,
            };
            part.AddIcon(icon, 58, Look.Brand).Node.At(Side.Top, 0, 38, 58, 58);
            part.AddText(Look.BigNumber, Look.Ink, value, isNumber: true).Node.Across(108, 84, 12, 12);
            part.AddText(Look.Value, Look.Ink2, name).Node.Across(196, 54, 12, 12);
            if (place == 0) continue;
            var line = new Node("Line", part).At(Side.Left, 0, 0, 2, 180);
            line.AddGround(Look.Line).Touchable = false;
        }
    }

    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        foreach (var wording in Node.FindAll<Wording>()) wording.Refresh();
        ShowLight(1);
        if (Results.IsFirstDisplay) Celebrate();
        else UiManager.ShowBoard(0);
        Results.IsFirstDisplay = false;
    }

    private void ShowLight(float part)
    {
        dusk.Color = (SKColorF)SKColors.Black.Faded(0.18f * part);
        rays.Alpha = part;
        rays.Node.Scale = new Vector2(float.Lerp(0.6f, 1, part));
    }

    private void Celebrate()
    {
        UiManager.PlaySFX(SoundableActions.GAME_WON_FROM_END_GAME);
        this.Animate(2 * BoardFadeSeconds, Curve.Arrive, ShowLight);
        rain.Fall();
        this.Animate(BoardFadeSeconds, Curve.Soft, t => UiManager.ShowBoard(1 - t));
        for (var place = 0; place < leaves.Count; place++)
        {
            // The middle leaf stands in front, so the last one opens first.
            var leaf = leaves[^(place + 1)];
            var rotation = leaf.Rotation;
            this.Animate(UnfoldSeconds, Curve.Spring, t =>
            {
                leaf.Rotation = rotation * t;
                leaf.Scale = new Vector2(t);
            }, delay: BoardFadeSeconds / 2 + place * BetweenLeaves);
        }
        this.Animate(UnfoldSeconds, Curve.Spring, t => kiv.Scale = new Vector2(t), delay: BoardFadeSeconds / 2);
        this.Animate(0.3f, Curve.Soft, t => words.Alpha = t, delay: BoardFadeSeconds);
    }

    private void PlayOn() => Singletons.Instance.GameManager.StartNextGameFromEndGameContinueClicked(isFromAlbum: false);

    public override void OnClosing()
    {
        StopAllRoutines();
        UiManager.ShowBoard(1);
    }
}
