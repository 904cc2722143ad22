/*
 * Builds a screen from two panels below and a table of cards above. Build creates the nodes, and
 * the helpers fill the panels with greetings and a scrolling list of game types. Cards are
 * DemoCard components that answer taps and drags themselves; the buttons reach the same cards
 * through a list that their actions hold. Cards and the sound button share one SoundSource on the
 * table.
 */
using System.Numerics;
using Calyra.Engine;
using Calyra.Solitaire;

namespace Calyra.Workbench;

/// <summary>What the engine can do, on one screen: cards to drag and turn, texts of many scripts, a list, buttons and sounds.</summary>
public static class DemoScene
{
    /// <summary>
    /// Middle is the part of the height where the panels end and the table begins; both use it, so
    /// they meet without overlap.
    /// </summary>
    private const float Middle = 0.48f, Gap = 30, LineHeight = 58, ListRowHeight = 84;

    private static readonly (Suit Suit, Rank Rank)[] Hand =
    [
        (Suit.HEART, Rank.ACE), (Suit.SPADE, Rank.KING), (Suit.DIAMOND, Rank.QUEEN), (Suit.CLUB, Rank.JACK),
        (Suit.HEART, Rank.TEN), (Suit.SPADE, Rank.SEVEN), (Suit.DIAMOND, Rank.THREE),
    ];

    /// <summary>
    /// The Arabic words go through ArabicShaping.Shape and leave the flag false; the Hebrew ones
    /// are given as typed and set it.
    /// </summary>
    private static readonly (string Words, bool ReadsToLeft)[] Greetings =
    [
        ("A game for quiet moments", false),
        ("Игра для спокойных минут", false),
        ("Ένα παιχνίδι για ήσυχες στιγμές", false),
        (ArabicShaping.Shape("لعبة للحظات الهادئة"), false),
        ("משחק לרגעים שקטים", true),
        ("宁静时刻的游戏", false),
        ("静かなひとときのゲーム", false),
        ("조용한 시간을 위한 게임", false),
    ];

    public static void Build(Node sheet)
    {
        new Node("Ground", sheet).Fill().AddPicture(new Background(BackgroundStyles.All[0]));

        AddTexts(Panel("Texts", sheet, 0, 0.5f));
        AddList(Panel("List", sheet, 0.5f, 1));
        // With anchors at Middle and the top and no size of its own, the table stretches over the
        // rest of the sheet.
        var table = new Node("Table", sheet) { AnchorMin = new Vector2(0, Middle), AnchorMax = Vector2.One, SizeDelta = Vector2.Zero };
        var sounds = table.Add<SoundSource>();
        // Places count from the middle of the hand: seven cards get -3 to 3. ToList creates the
        // cards once; a lazy query would add new ones whenever it was walked.
        var cards = Hand.Select((card, place) => DemoCard.On(table, card.Suit, card.Rank, place - (Hand.Length - 1) / 2f, sounds)).ToList();

        var buttons = new Node("Buttons", table) { AnchorMin = Vector2.Zero, AnchorMax = new Vector2(1, 0), Pivot = Side.Bottom, SizeDelta = new Vector2(0, 150) };
        AddButton(buttons, -330, ButtonKind.Primary, "Turn all", () => cards.ForEach(card => card.Turn()));
        AddButton(buttons, 0, ButtonKind.Brand, "Fan out", () => cards.ForEach(card => card.Return()));
        AddButton(buttons, 330, ButtonKind.Soft, "Sound", () => sounds.Play(SoundEffects.JourneyCompleted));
    }

    /// <summary>
    /// Buttons are 300 wide and set 330 apart, which leaves 30 between them.
    /// </summary>
    private static void AddButton(Node buttons, float x, ButtonKind kind, string words, Action tapped) =>
        buttons.AddButton(kind, () => words, tapped).Node.AtMiddle(x, 0, 300, 100);

    /// <summary>
    /// Returns the text so that callers can change what differs, such as the alignment in the list.
    /// </summary>
    private static Text AddLine(Node parent, string words, Tone color, float size) =>
        new Node("Text", parent).Fill().Add<Text>(text =>
            (text.Content, text.Color, text.Size, text.Alignment) = (words, color, size, TextAlignment.Center + TextAlignment.Middle));

    /// <summary>
    /// Inner edges take half a gap, so two neighbours together leave one whole gap of 30, as at the
    /// outer edges.
    /// </summary>
    private static Node Panel(string name, Node sheet, float from, float to)
    {
        var panel = new Node(name, sheet)
        {
            AnchorMin = new Vector2(from, 0),
            AnchorMax = new Vector2(to, Middle),
            OffsetMin = new Vector2(from > 0 ? Gap / 2 : Gap, Gap),
            OffsetMax = new Vector2(to < 1 ? -Gap / 2 : -Gap, 0),
        };
        panel.AddPlate(PlateStyle.Group);
        return panel;
    }

    private static void AddTexts(Node panel)
    {
        for (var line = 0; line < Greetings.Length; line++)
        {
            var (words, readsToLeft) = Greetings[line];
            var text = AddLine(new Node("Line", panel).Across(Gap / 2 + line * LineHeight, LineHeight, Gap, Gap), words, Look.Ink, 40);
            (text.RightToLeft, text.AutoSize, text.MinSize, text.MaxSize) = (readsToLeft, true, 20, 40);
        }
    }

    private static void AddList(Node panel)
    {
        var view = new Node("View", panel).Fill(4, 4, 4, 4);
        view.AddTouchArea();
        view.Add<Clip>(clip => clip.CornerRadius = Look.GroupRadius);
        // Lies inside the clipped view and may be higher than it; the ScrollView moves this node.
        var content = new Node("Content", view);
        var types = Enum.GetValues<SolitaireType>();
        view.Add<ScrollView>(scroll => scroll.Content = content);
        // The height must cover all rows, as they are placed by hand at multiples of
        // ListRowHeight.
        content.SizeDelta = new Vector2(0, types.Length * ListRowHeight);
        for (var row = 0; row < types.Length; row++)
        {
            // Makes a readable label from the enum name: "A_B" becomes "a b".
            var name = types[row].ToString().Replace('_', ' ').ToLowerInvariant();
            var line = new Node(name, content).Across(row * ListRowHeight, ListRowHeight, Gap, Gap);
            AddLine(line, name, Look.Ink2, 34).HorizontalAlignment = TextAlignment.Left;
        }
    }

    /// <summary>
    /// One card of the fan. It remembers its place, from which Home is worked out, so it can be
    /// dragged anywhere and still find its way back.
    /// </summary>
    private sealed class DemoCard : Component, IDragHandler, ITapHandler
    {
        private const float Width = 190, Spread = 118, Tilt = 7, TurnSeconds = 0.24f, ReturnSeconds = 0.38f;

        private Image image = null!;
        private Picture face = null!;
        private SoundSource sounds = null!;
        private float place;
        private bool isFaceDown;

        public static DemoCard On(Node table, Suit suit, Rank rank, float place, SoundSource sounds)
        {
            var face = CardFrontSet.Default[suit, rank];
            // The height follows from the proportions of the face, so the picture isn't distorted.
            var node = new Node($"{rank} of {suit}", table) { SizeDelta = new Vector2(Width, Width * face.Size.Height / face.Size.Width) };
            var image = node.AddPicture(face);
            // The fields must be set before Home is read in the next step, because Home depends on
            // place.
            var card = node.Add<DemoCard>(card => (card.image, card.face, card.sounds, card.place) = (image, face, sounds, place));
            (node.AnchoredPosition, node.Rotation) = card.Home;
            return card;
        }

        /// <summary>
        /// An arch: place 0 stands upright at (0, 70), place 3 at (354, 7) turned by -21 degrees,
        /// place -3 mirrors it.
        /// </summary>
        private (Vector2 Position, Vector3 Rotation) Home =>
            (new Vector2(place * Spread, 70 - place * place * 7), new Vector3(0, 0, -place * Tilt));

        public void Turn()
        {
            sounds.Play(SoundEffects.PickupCardClip);
            isFaceDown = !isFaceDown;
            // Fixed when the turn starts, so the animation doesn't depend on later changes of
            // isFaceDown.
            var next = isFaceDown ? CardFrontSet.DefaultBack : face;
            this.Animate(TurnSeconds, Curve.Steady, part =>
            {
                // The picture changes at the half, when the card stands on edge at 90 degrees and
                // the swap can't be seen.
                if (part >= 0.5f) image.Picture = next;
                // Rises to 90 degrees and falls back to 0 instead of going on to 180, which would
                // show the new picture mirrored. At part 0.75 the angle is 45.
                Node.Rotation = Node.Rotation with { Y = part < 0.5f ? part * 180 : (1 - part) * 180 };
            });
        }

        public void Return()
        {
            // The start is kept, since blending from the current values would add up from step to
            // step.
            var (position, rotation) = (Node.AnchoredPosition, Node.Rotation.Z);
            this.Animate(ReturnSeconds, Curve.Arrive, part =>
            {
                Node.AnchoredPosition = Vector2.Lerp(position, Home.Position, part);
                // Only Z is changed, so a turn about Y that is still running isn't disturbed.
                Node.Rotation = Node.Rotation with { Z = float.Lerp(rotation, Home.Rotation.Z, part) };
            });
        }

        public void Tapped(in PointerEvent pointer) => Turn();

        public void DragBegan(in PointerEvent pointer)
        {
            Node.MoveToFront();
            // The card is held straight; its tilt comes back with Return.
            Node.Rotation = Node.Rotation with { Z = 0 };
            sounds.Play(SoundEffects.PickupCardClip);
        }

        public void Dragged(in PointerEvent pointer) => Node.ScreenPosition += pointer.Delta;

        /// <summary>
        /// The card stays where it was dropped until it is told to return.
        /// </summary>
        public void DragEnded(in PointerEvent pointer) => sounds.Play(SoundEffects.MoveToPileClip);
    }
}
