/*
 * Turns the event lines of a picture into the player's list of steps. PlayAll hands each line to
 * Play, whose verb picks a method; that method changes the table at once but only records the
 * steps to be shown. The table therefore holds the state after the events handled so far, and the
 * lines must run in order. No points are known yet, so each part adds an action to placings that
 * fills in its positions once the layout exists.
 */
using System.Numerics;
using Calyra.Engine;
using static Calyra.Solitaire.TutorialAnimationType;
using static Calyra.Solitaire.TutorialEndAnimationEffect;

namespace Calyra.Solitaire;

// What each word for an event makes the player do.
internal sealed partial class TutorialPictureBuilder
{
    private void PlayAll()
    {
        // Who looks first sees how the cards lie.
        if (picture.Events.First(line => line[0] != "redeals")[0] is "deal" or "turn" or "up") Rest();
        foreach (var line in picture.Events) Play(line[0], line.ElementAtOrDefault(1) ?? "");
        Rest();
        Rest();
    }

    private void Play(string verb, string words)
    {
        // A verb without a case adds no step; redeals is one, as LayOut has already read its
        // count.
        switch (verb)
        {
            case "move": Move(words, canStay: true); break;
            case "try": Move(words, canStay: false); break;
            case "collect": Collect(words); break;
            case "deal": Deal(words); break;
            case "turn": TurnWasteOver(); break;
            case "tap": Step(TAP, STAY_VISIBLE, [Still(stockSlot!)], Paw(new TutorialSpot(table.Place("STOCK")))); break;
            case "match": Match([.. words.Split(' ').Select(table.Find)]); break;
            case "up": TurnUp(table.Find(words)); break;
            case "down": TurnDown([.. words.Split(' ').Select(table.Find)]); break;
            // Without words it takes a copy of the table's cards, because Clear removes them from
            // the table while it goes through the list.
            case "clear": Clear(words.Length == 0 ? [.. table.All] : [.. words.Split(' ').Select(table.Find)]); break;
            case "ring": Note(AddRing([.. words.Split(' ').Select(table.Find)])); break;
            case "cross": Note(AddCross(table.Find(words))); break;
            case "number": Note(AddNumber(words)); break;
            case "score": Note(AddScore(int.Parse(words))); break;
            case "reveal": PlayGoal(ROTATE, words); break;
            case "place": PlayGoal(MOVE_TO_PILE, words); break;
            case "lift": PlayGoal(MOVE_TO_FOUNDATION, words); break;
            case "finish": PlayGoal(FINISH_GAME, words); break;
        }
    }

    private void Step(TutorialAnimationType type, TutorialEndAnimationEffect effect, IReadOnlyList<TutorialCardAnimationData> parts, CanvasGroup? marks = null) =>
        player.AllTutorialAnimations.Animations.Add(new TutorialStepAnimations(type, effect, parts, marks));

    /// <summary>
    /// A DISAPPEAR step without parts changes no card, which makes it a pause. Marks passed in
    /// belong to that pause.
    /// </summary>
    private void Rest(CanvasGroup? marks = null) => Step(DISAPPEAR, STAY_VISIBLE, [], marks);

    /// <summary>Something new is shown, with time to look at it.</summary>
    private void Note(IEnumerable<Node> shown)
    {
        Step(APPEAR, STAY_VISIBLE, [.. shown.Select(Still)]);
        Rest();
    }

    /// <summary>A part that keeps its place.</summary>
    private TutorialCardAnimationData Still(Node node)
    {
        var part = new TutorialCardAnimationData(node);
        // The position is read when the placings run, in the order they were added. Whatever
        // places this node must be registered before this call, as AddSlot and AddRing do.
        placings.Add(_ => part.OriginPosition = part.DestinationPosition = node.AnchoredPosition);
        return part;
    }

    private TutorialCardAnimationData Way(TutorialCard card, TutorialSpot from, TutorialSpot to)
    {
        var part = new TutorialCardAnimationData(card.Node);
        // Both spots are values taken now, so later moves of the card do not alter this part.
        placings.Add(layout => (part.OriginPosition, part.DestinationPosition) = (layout.PointOf(from), layout.PointOf(to)));
        return part;
    }

    private TutorialCardAnimationData Lying(TutorialCard card) => Way(card, card.Spot, card.Spot);

    private List<TutorialCardAnimationData> Put(IReadOnlyList<TutorialCard> run, TutorialPlace place)
    {
        // ToList reads the old spots before table.Put changes them. A lazy query would read the
        // new ones, and each way would start where it ends.
        var before = run.Select(card => card.Spot).ToList();
        table.Put(run, place);
        return [.. run.Select((card, index) => Way(card, before[index], card.Spot))];
    }

    /// <summary>
    /// "A B to C" gives ("A B", "C"). Without exactly one " to ", the whole text counts as cards
    /// and the place is empty.
    /// </summary>
    private static (string Cards, string Place) Parse(string words) => words.Split(" to ") is [var cards, var place] ? (cards, place) : (words, "");

    private void Move(string words, bool canStay)
    {
        var (name, place) = Parse(words);
        var (run, destination) = (table.RunFrom(table.Find(name)), table.Place(place));
        // The marks come before Put, as they take the start of the way from where the cards lie
        // now.
        Rest(WayMarks(run, destination));
        var origin = run[0].Spot.Place;
        var parts = Put(run, destination);
        Step(MOVEMENT, canStay ? STAY_VISIBLE : DISAPPEAR_AND_RETURN_TO_ORIGIN_POSITION, parts);
        // A tried move goes back on the table too, so later events find the cards at their origin,
        // and nothing beneath them is turned up.
        if (canStay) ShowUncovered();
        else table.Put(run, origin);
    }

    /// <summary>They fly as they lie; on the foundation only the king is seen.</summary>
    private void Collect(string words)
    {
        var (name, place) = Parse(words);
        var run = table.RunFrom(table.Find(name));
        Rest(WayMarks(run, table.Place(place)));
        Step(MOVEMENT, STAY_VISIBLE, Put(run, table.Place(place)));
        // Lying is asked after Put, so these cards vanish where they have landed; run[0] stays
        // visible.
        Step(DISAPPEAR, DISAPPEAR_INSTANTLY, [.. run.Skip(1).Select(Lying)]);
        ShowUncovered();
    }

    /// <summary>
    /// Call this after cards have left their places, as the table can only then tell what they
    /// uncovered. If there is nothing to turn, no step is added.
    /// </summary>
    private void ShowUncovered()
    {
        var uncovered = table.Uncovered();
        if (uncovered.Count > 0) ShowFaces(uncovered);
    }

    private void ShowFaces(IReadOnlyList<TutorialCard> turned)
    {
        foreach (var card in turned) card.IsFaceUp = true;
        // Turning up means showing the face that lies over the back. Only cards laid with a
        // leading / have one, so others must not be passed here.
        Step(APPEAR, STAY_VISIBLE, [.. turned.Select(card => Still(card.Face!))]);
    }

    private void HideFaces(IReadOnlyList<TutorialCard> turned, params IEnumerable<Node> others)
    {
        foreach (var card in turned) card.IsFaceUp = false;
        Step(DISAPPEAR, DISAPPEAR_INSTANTLY, [.. turned.Select(card => card.Face!).Concat(others).Select(Still)]);
    }

    private void Deal(string words)
    {
        var stock = table.Place("STOCK");
        // The top card of the stock is tapped, so the stock must not be empty.
        Step(TAP, STAY_VISIBLE, [Lying(table.On(stock)[^1])], Paw(new TutorialSpot(stock)));
        var dealt = new List<TutorialCard>();
        var parts = new List<TutorialCardAnimationData>();
        // "A B to X, C to Y" makes two runs but a single MOVEMENT step with three parts, so the
        // cards move together and are turned up afterwards.
        foreach (var (names, place) in words.Split(", ").Select(Parse))
        {
            List<TutorialCard> run = [.. names.Split(' ').Select(table.Find)];
            dealt.AddRange(run);
            parts.AddRange(Put(run, table.Place(place)));
        }
        Step(MOVEMENT, STAY_VISIBLE, parts);
        ShowFaces(dealt);
    }

    private void TurnWasteOver()
    {
        var stock = table.Place("STOCK");
        // The order turns round with the pile: a waste of 1, 2, 3 from the bottom goes onto the
        // stock as 3, 2, 1, with 1 on top again.
        var run = table.On(table.Place("WASTE")).Reverse().ToList();
        // Kept here because AddSlot puts the new slot into stockSlot.
        var before = stockSlot!;
        Step(TAP, STAY_VISIBLE, [Still(before)], Paw(new TutorialSpot(stock)));
        if (redeals is null) HideFaces(run);
        else
        {
            // The count goes down before AddSlot reads it: from 2 the new slot shows 1, from 1 it
            // becomes the slot without redeal. Its graphics start hidden until the step that
            // replaces the old ones.
            redeals--;
            var next = GraphicsOf(AddSlot(stock));
            foreach (var part in next) part.Get<Graphic>()!.Alpha = 0;
            HideFaces(run, GraphicsOf(before));
            Step(APPEAR, STAY_VISIBLE, [.. next.Select(Still)]);
        }
        Step(MOVEMENT, STAY_VISIBLE, Put(run, stock));
    }

    private static List<Node> GraphicsOf(Node node) => [.. node.FindAll<Graphic>().Select(graphic => graphic.Node)];

    private void Match(IReadOnlyList<TutorialCard> pair)
    {
        // Of two cards, the first goes onto the second and both fade. A single card is ringed,
        // then tapped where it lies.
        if (pair is [var first, var second])
        {
            Rest(WayMarks([first], second.Spot));
            Step(MOVEMENT, DISAPPEAR_WITH_FADE, [Lying(second), Way(first, first.Spot, second.Spot)]);
        }
        else
        {
            Rest(RingMark(pair));
            Step(TAP, DISAPPEAR_WITH_FADE, [Lying(pair[0])], Paw(pair[0].Spot));
        }
        // The cards leave the table first, so that ShowUncovered sees what they had covered.
        foreach (var card in pair) table.Remove(card);
        ShowUncovered();
    }

    private void TurnUp(TutorialCard card)
    {
        Step(TAP, STAY_VISIBLE, [Lying(card)], Paw(card.Spot));
        ShowFaces([card]);
    }

    private void TurnDown(IReadOnlyList<TutorialCard> turned)
    {
        Rest();
        HideFaces(turned);
    }

    /// <summary>A back would shine through the face that fades over it.</summary>
    private void Clear(IReadOnlyList<TutorialCard> gone)
    {
        // Cards with a face over their back lose the back at once here, and the next step fades
        // the face alone. Cards that lie face down or have no separate face fade as they are.
        Step(DISAPPEAR, DISAPPEAR_INSTANTLY, [.. gone.Where(card => card is { IsFaceUp: true, Face: not null }).Select(Lying)]);
        Step(DISAPPEAR, DISAPPEAR_WITH_FADE, [.. gone.Select(card => card is { IsFaceUp: true, Face: { } face } ? Still(face) : Lying(card))]);
        foreach (var card in gone) table.Remove(card);
    }

    private void PlayGoal(TutorialAnimationType type, string words)
    {
        var (name, place) = Parse(words);
        var card = table.Find(name);
        // Read before a step is added. Only a goal that opens the picture gets way marks, and
        // these are made before Put moves the card away from its start.
        var isFirst = player.AllTutorialAnimations.Animations.Count == 0;
        if (place.Length == 0) Step(type, STAY_VISIBLE, [Lying(card)], RingMark([card]));
        else
        {
            var marks = isFirst ? WayMarks([card], table.Place(place)) : null;
            Step(type, STAY_VISIBLE, Put([card], table.Place(place)), marks);
        }
    }
}
