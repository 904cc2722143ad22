/*
 * Makes what points at the cards, in two kinds. Marks (glows, arrows, the paw) are groups directly
 * under the frame, start at alpha 0 and go with one step. Notes (rings, crosses, pills) lie inside
 * the table's group, and Note brings them in with a step of their own. Both take their spots from
 * the table when the event is handled, but get sizes and points only when the placings run.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

// What lies over the cards and tells where to look.
internal sealed partial class TutorialPictureBuilder
{
    private const string Sheet = "screens/teaching";
    private const float NoteHeight = 54, NoteText = 36;

    private static readonly Picture TapRing = Drawings.Part(Sheet, "tap-ring", 140, 140);
    private static readonly Picture Cross = Drawings.Part(Sheet, "cross", 84, 84);

    private CanvasGroup AddMarks(Action<Node, TutorialPictureLayout> show)
    {
        // The group exists at once, so a step can hold it; its content is made later by show. What
        // show needs from the table must be read before this call.
        var marks = new Node("Marks", frame).Fill();
        placings.Add(layout => show(marks, layout));
        return marks.Add<CanvasGroup>(group => group.Alpha = 0);
    }

    private static SKRect RectOf(TutorialPictureLayout layout, IReadOnlyList<TutorialSpot> run, TutorialSpot? above = null)
    {
        // Y grows upwards, so the lower edge goes into the rectangle's Top and its Height stays
        // positive. A card of 100 by 140 at (0, 0) gives Top -70 and Bottom 70. If a covering card
        // lies at y -46, Top becomes -46 + 70 = 24 and only the visible strip of 46 is framed.
        var (half, first, last) = (layout.CardSize / 2, layout.PointOf(run[0]), layout.PointOf(run[^1]));
        var bottom = above is { } next ? layout.PointOf(next).Y + half.Y : last.Y - half.Y;
        return new SKRect(first.X - half.X, bottom, last.X + half.X, first.Y + half.Y);
    }

    private static Node Ring(Node parent, SKRect around, CardRing ring)
    {
        var node = new Node("Ring", parent) { SizeDelta = new Vector2(around.Width, around.Height), AnchoredPosition = new Vector2(around.MidX, around.MidY) };
        node.AddPicture(ring).Touchable = false;
        return node;
    }

    private CanvasGroup WayMarks(IReadOnlyList<TutorialCard> run, TutorialPlace destination) =>
        WayMarks(run, table.On(destination) is [.., var top] ? top.Spot : new TutorialSpot(destination));

    private CanvasGroup WayMarks(IReadOnlyList<TutorialCard> run, TutorialSpot target)
    {
        // The spots are copied now, because the lambda runs after the last event, when the cards
        // may lie elsewhere.
        var (moved, lying) = (SpotsOf(run), SpotsOf(table.All));
        return AddMarks((marks, layout) =>
        {
            var (from, to) = (RectOf(layout, moved), RectOf(layout, [target]));
            Ring(marks, to, CardRing.TargetGlow);
            Ring(marks, from, CardRing.Glow);
            var arrow = TutorialArrow.Between(from, to, [.. lying.Select(spot => RectOf(layout, [spot]))], layout.FrameSize / 2);
            var node = new Node("Arrow", marks) { SizeDelta = new Vector2(arrow.Size.Width, arrow.Size.Height), AnchoredPosition = arrow.Middle };
            node.AddPicture(arrow).Touchable = false;
        });
    }

    private static List<TutorialSpot> SpotsOf(IEnumerable<TutorialCard> cards) => [.. cards.Select(card => card.Spot)];

    private CanvasGroup RingMark(IReadOnlyList<TutorialCard> run)
    {
        var spots = SpotsOf(run);
        return AddMarks((marks, layout) => Ring(marks, RectOf(layout, spots), CardRing.Glow));
    }

    /// <summary>The paw comes from the lower right.</summary>
    private CanvasGroup Paw(TutorialSpot spot) => AddMarks((marks, layout) =>
    {
        const float drawnFor = 122;
        // The measures below hold for a card 122 wide; at 61 they are halved, and the ring is 70
        // wide.
        var size = layout.CardWidth / drawnFor;
        var point = layout.PointOf(spot) - new Vector2(0, layout.CardSize.Y * 0.12f);
        new Node("Tap", marks) { SizeDelta = new Vector2(140 * size), AnchoredPosition = point }.AddPicture(TapRing).Touchable = false;
        var paw = new Node("Paw", marks) { Pivot = Side.TopLeft, SizeDelta = new Vector2(TapPaw.Width, TapPaw.Height) * size };
        // The pivot is the paw's top left corner, so this sets that corner a little left of and
        // above the tapped point, and the rest reaches down to the right.
        paw.AnchoredPosition = point + new Vector2(-34, 24) * size;
        paw.AddPicture(TapPaw.Shared).Touchable = false;
    });

    /// <summary>
    /// The node needs its graphic before this call. It hides that graphic alone, so a pill and its
    /// text are each hidden and each get a part in the step.
    /// </summary>
    private static Node Hidden(Node node)
    {
        node.Get<Graphic>()!.Alpha = 0;
        return node;
    }

    private IEnumerable<Node> AddRing(IReadOnlyList<TutorialCard> run)
    {
        // The ring starts with no size because the step needs its node now; the placing below
        // gives it its rectangle.
        var ring = Hidden(Ring(notes, SKRect.Empty, CardRing.Glow));
        // If a card covers the last one of the run, the ring ends at that card's upper edge;
        // otherwise it goes round the whole card.
        var (spots, above) = (SpotsOf(run), table.Above(run[^1])?.Spot);
        placings.Add(layout =>
        {
            var around = RectOf(layout, spots, above);
            (ring.SizeDelta, ring.AnchoredPosition) = (new Vector2(around.Width, around.Height), new Vector2(around.MidX, around.MidY));
        });
        return [ring];
    }

    private IEnumerable<Node> AddCross(TutorialCard card)
    {
        var cross = new Node("Cross", notes);
        cross.AddPicture(Cross).Touchable = false;
        var spot = card.Spot;
        placings.Add(layout =>
        {
            cross.SizeDelta = new Vector2(layout.CardWidth * 0.56f);
            // On a card 100 wide the cross is 56 wide and its middle is 42 to the right, so it
            // reaches 42 + 28 = 70, which is 20 past the card's edge.
            cross.AnchoredPosition = layout.PointOf(spot) + layout.CardSize * new Vector2(0.42f, 0.42f);
        });
        return [Hidden(cross)];
    }

    private IEnumerable<Node> AddNumber(string number) => AddNote(Side.BottomRight, 96, () => number);

    /// <summary>A later one covers the one before.</summary>
    private IEnumerable<Node> AddScore(int score) => AddNote(Side.Top, 270, () => Singletons.Instance.UIManager.Localization.ScoreText(score));

    private IEnumerable<Node> AddNote(Vector2 side, float width, Func<string> words)
    {
        var pill = new Node("Note", notes).At(side, side == Side.Top ? 0 : 16, 14, width, NoteHeight);
        pill.AddPlate(PlateStyle.Number).Touchable = false;
        var text = pill.AddText(new TextStyle(NoteText, Font.Bold), SKColors.White, words);
        text.Node.Fill(left: 16, right: 16);
        text.Touchable = false;
        // It would bring back its own colour.
        text.Node.Get<Tint>()!.IsEnabled = false;
        return [Hidden(pill), Hidden(text.Node)];
    }
}
