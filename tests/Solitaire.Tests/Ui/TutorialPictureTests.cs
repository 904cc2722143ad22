/*
 * Plays the tutorial pictures as real games, so that the rules of the program decide whether what
 * they show is legal. PicturesTellTheTruth pairs each game with its pictures; Play deals that
 * game, loads the board that BoardOf builds from the picture and carries out the events in order,
 * with Collect for a move that completes a suit. One Table serves all pictures of a run, so each
 * starts with a new deal. Cards are looked up by name in a dictionary made before the first event,
 * because their places change afterwards.
 */
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

public class TutorialPictureTests
{
    private readonly Table table = new();

    private BaseGameController Game => table.Game;

    /// <summary>What the pictures show is legal: each is laid on the real table of every game that shows it, and played.</summary>
    [Fact]
    public void PicturesTellTheTruth()
    {
        var shown = from type in Enum.GetValues<SolitaireType>()
                    from page in TutorialPages.Of(type)
                    where page.Picture is not null
                    let picture = TutorialPicture.Get(page.Picture!)
                    where picture.MovableCards.Count == 0
                    select (type, picture);
        // Without this, an empty selection would pass, since the loop below would check nothing.
        Assert.NotEmpty(shown);
        // Failures are gathered and not thrown at once, so one run names every picture that is
        // wrong.
        var failures = new List<string>();
        foreach (var (type, picture) in shown)
        {
            try { Play(type, picture); }
            catch (Exception exception) { failures.Add($"{type} {picture.Name}: {exception.Message}"); }
        }
        Assert.True(failures.Count == 0, string.Join('\n', failures));
    }

    [Fact]
    public void EveryGameHasPagesWithWords() => Assert.All(Enum.GetValues<SolitaireType>(), type =>
    {
        Assert.NotEmpty(TutorialPages.Of(type));
        // A blank line parts two paragraphs. Two in a row, or one at the end, give an empty piece
        // and fail.
        Assert.All(TutorialPages.Of(type), page => Assert.All(page.WordsIn(table.Ui.Localization).Split("\n\n"), Assert.NotEmpty));
    });

    private void Play(SolitaireType type, TutorialPicture picture)
    {
        // The deal has to come before the board: BoardOf reads the piles and cells of the game on
        // the table.
        table.Deal(type, 1);
        table.Load(BoardText.Parse(type, [.. BoardOf(type, picture)]));
        // A place can hold more cards than the picture shows, with the extra ones below, so the
        // cards are counted from the top. With three shown, index 0 is ^3 and index 2 is ^1. The
        // leading slash goes, so that the events can use the bare name.
        var cards = picture.Places.SelectMany(place => place.Cards.Select((name, index) =>
            (Name: name.TrimStart('/'), Card: Container(place.Name).Cards[^(place.Cards.Count - index)]))).ToDictionary(card => card.Name, card => card.Card);
        for (var index = 0; index < picture.Events.Count; index++)
        {
            // A whole suit leaves by itself, with the move that completed it.
            var isCollected = picture.Events.ElementAtOrDefault(index + 1)?[0] == "collect";
            // Arguments are evaluated from left to right: the move is read first, then ++index
            // steps to the collect event, which the loop therefore doesn't meet again.
            if (isCollected) Collect(picture.Events[index][1], picture.Events[++index][1], cards);
            else Play(picture.Events[index][0], picture.Events[index].ElementAtOrDefault(1) ?? "", cards);
        }
    }

    private BaseSolitaireObject Container(string place)
    {
        var (type, id) = BoardText.ParsePlace(place);
        return Game.GetCardContainerObject(type, id)!;
    }

    /// <summary>Places that the picture leaves out aren't free in the game, and its stock holds more cards.</summary>
    private IEnumerable<string> BoardOf(SolitaireType type, TutorialPicture picture)
    {
        // The slash and the quote belong to the notation and not to the card, so they go before
        // names are compared.
        var used = picture.Places.SelectMany(place => place.Cards).Select(card => card.Trim('/', '\'')).ToHashSet();
        // Cards that the picture doesn't use, always in the same order from KH, KC, KD, KS down to
        // the aces, so a picture gives the same board on every run.
        var free = new Queue<string>(from rank in "KQJT98765432A" from suit in "HCDS" where !used.Contains($"{rank}{suit}") select $"{rank}{suit}");
        foreach (var place in picture.Places)
        {
            // Dealing to the piles takes a card for each of them, so one extra card per pile goes
            // in below those of the picture: seven for seven piles.
            var below = place.Type == ContainerType.STOCK && picture.Events.Any(line => line[0] == "deal" && line[1].Contains("PILE"))
                ? string.Join(' ', Game.Piles.Select(_ => "/" + free.Dequeue())) + " " : "";
            yield return $"{place.Name}: {below}{string.Join(' ', place.Cards).Replace("'", "")}";
        }
        var missing = Game.Piles.Select(pile => $"PILE {pile.Id}");
        // Cells are filled up only if the picture shows at least one; otherwise they stay empty.
        if (Game.Piles.Count > 0 && picture.Places.Any(place => place.Type == ContainerType.CELL)) missing = missing.Concat(Game.Cells.Select(cell => $"CELL {cell.Id}"));
        foreach (var place in missing.Where(name => picture.Places.All(place => place.Name != name))) yield return $"{place}: {free.Dequeue()}";
    }

    private void Collect(string move, string collected, Dictionary<string, Card> cards)
    {
        var (last, suit) = (move.Split(" to "), collected.Split(" to "));
        table.Drag(cards[last[0]], Container(last[1]));
        // The suit must have left without another action: its named card lies at the place given,
        // among exactly 13 cards.
        Assert.Equal((suit[1], 13), (BoardText.PlaceOf(cards[suit[0]]), Container(suit[1]).CardsCount));
    }

    private void Play(string verb, string words, Dictionary<string, Card> cards)
    {
        var parts = words.Split(" to ");
        // Each verb carries out its event on the table and then checks the result, so a move that
        // the game refuses fails here.
        switch (verb)
        {
            case "move" or "try":
                table.Drag(cards[parts[0]], Container(parts[1]));
                Assert.Equal(parts[1], BoardText.PlaceOf(cards[parts[0]]));
                // Takes the move back, so the next event starts from the same board.
                if (verb == "try") table.Undo();
                break;
            case "cross":
                table.Drag(cards[words], Game.Piles.First(pile => pile.CardsCount == 0));
                // A count of 1 would mean that the empty pile took the card and that it lies there
                // alone.
                Assert.NotEqual(1, Container(BoardText.PlaceOf(cards[words])).CardsCount);
                break;
            case "deal":
                table.TapStock();
                // Reads words like "KH QS to PILE, JD to WASTE": commas part the groups, and
                // spaces part the names within one. Only the start of the place is compared, so
                // "PILE" fits any pile.
                foreach (var (names, place) in words.Split(", ").Select(part => part.Split(" to ")).Select(part => (part[0], part[1])))
                    foreach (var name in names.Split(' ')) Assert.StartsWith(place, BoardText.PlaceOf(cards[name]));
                break;
            case "turn":
                table.TapStock();
                // This tap has to take the whole waste away, not lay another card on it.
                Assert.Equal(0, Game.Waste!.CardsCount);
                break;
            case "tap":
                // Here the tap must do nothing, so the whole board is compared and not just the
                // stock.
                var before = Truths.Board(Game);
                table.TapStock();
                Assert.Equal(before, Truths.Board(Game));
                break;
            case "match":
                // Two names mean dragging the first card to where the second lies; a single name
                // is a card that goes by a tap. All of them must end on a foundation.
                if (words.Split(' ') is [var one, var other]) table.Drag(cards[one], Container(BoardText.PlaceOf(cards[other])));
                else table.Tap(cards[words]);
                Assert.All(words.Split(' '), name => Assert.Equal(ContainerType.FOUNDATION, cards[name].ContainerType));
                break;
            case "up":
                // Looked at without waiting for the animations: the card has to be face up right
                // after the tap.
                table.Tap(cards[words], waitForAnimations: false);
                Assert.True(cards[words].IsFacingFront);
                break;
            case "down":
                Game.HideRevealedCards();
                Assert.All(words.Split(' '), name => Assert.False(cards[name].IsFacingFront));
                break;
        }
    }
}
