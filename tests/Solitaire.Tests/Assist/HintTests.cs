/*
 * Checks which hints the game gives, from single boards up to whole games played by following
 * them. A board comes either from a numbered deal or from text that BoardText parses, in which a
 * slash marks a card that lies face down. AskForHints on the table fills the game's HintManager,
 * and the tests then compare the hints as text or drag the first of them to its drop zone. The
 * last tests turn to the solver's own board: its written form, its copies and its keys.
 */
using System.Runtime.CompilerServices;
using Calyra.Players;
using static Calyra.Solitaire.SolitaireType;

namespace Calyra.Solitaire.Tests;

public class HintTests
{
    private readonly Table table = new();

    private BaseGameController Game => table.Game;

    /// <summary>As the player sees them, such as 6S>7D, or else the notice.</summary>
    private string AskForHints()
    {
        // An empty drop zone has no top card to name, so its container type stands there instead,
        // as in AC>FOUNDATION. The notice follows with no space, since the expected texts hold
        // either hints or a notice.
        var hints = table.AskForHints().Select(hint => hint.IsDeal ? "deal"
            : $"{BoardText.Of(hint.Card)}>{(hint.DropZone!.TopCard is { } top ? BoardText.Of(top) : hint.DropZone.ContainerType)}");
        return $"{string.Join(' ', hints)}{table.Ui.Notice}";
    }

    /// <summary>
    /// In the Spider case the same text can occur twice, because two decks are in play and equal
    /// cards are different moves.
    /// </summary>
    [Theory]
    [InlineData(KLONDIKE_1_CARD, "6S>7D")]
    [InlineData(SPIDER_SUIT4, "JC>QD 8H>9C 8H>9C 7D>8H 7D>8H")]
    [InlineData(EIGHTOFF, "AC>FOUNDATION 9C>TC 6H>7H")]
    [InlineData(CLASSIC_YUKON, "3D>4S 7D>8C QD>KC 3S>4H 3H>4S 6H>7S 9D>TC")]
    [InlineData(CLASSIC_GOLF, "deal")]
    [InlineData(CLASSIC_PYRAMID, "deal")]
    [InlineData(EASTHAVEN, "deal")]
    [InlineData(CLASSIC_FREECELL, "MOVE_CARDS_TO_EMPTY_CELL")]
    [InlineData(MEMORY, "FLIP_A_CARD")]
    public void FirstDeal(SolitaireType type, string hints)
    {
        table.Deal(type, 1);
        Assert.Equal(hints, AskForHints());
    }

    [Theory]
    [InlineData(KLONDIKE_1_CARD, 2)]
    [InlineData(KLONDIKE_3_CARDS, 8)]
    [InlineData(DOUBLE_KLONDIKE_1_CARD, 1)]
    [InlineData(CLASSIC_YUKON, 2)]
    [InlineData(RUSSIAN_SOLITAIRE, 64)]
    [InlineData(ALASKA_SOLITAIRE, 25)]
    [InlineData(EASY_FREECELL, 3)]
    [InlineData(EASY_GOLF, 7)]
    [InlineData(EASY_TRIPEAKS, 28)]
    [InlineData(EASY_HIDDEN_TRIPEAKS, 5)]
    [InlineData(MEDIUM_PYRAMID, 7)]
    public void DealIsWonByHintsAlone(SolitaireType type, int deal) =>
        Assert.Equal(FollowedGame.WON, HintFollower.Play(table, type, deal, []));

    /// <summary>
    /// These deals must end as STUCK: the follower runs out of hints instead of moving the same
    /// cards back and forth. The last argument is the message shown on failure.
    /// </summary>
    [Theory]
    [InlineData(CLASSIC_YUKON, 461, "an ace comes down and goes up")]
    [InlineData(RUSSIAN_SOLITAIRE, 407, "a king comes down and goes up")]
    [InlineData(SPIDER_SUIT2, 138, "a run goes to and fro")]
    [InlineData(SPIDER_SUIT4, 37, "a run goes to and fro")]
    public void HintsDontRunInCircles(SolitaireType type, int deal, string danger) =>
        Assert.True(HintFollower.Play(table, type, deal, []) == FollowedGame.STUCK, danger);

    /// <summary>
    /// The cases come in near pairs that differ in one rule or card. A 5H in the stock fits on a
    /// 6S, so the hint is to deal; with a 7S nothing fits and there is none. With 5H under 9C in
    /// the waste, turning one card at a time brings the 5H up, while turning three brings up the 9C
    /// again.
    /// </summary>
    [Theory]
    [InlineData(KLONDIKE_1_CARD, "WASTE: 5H 9C|PILE 0: 6S", "DEAL_FROM_STOCK")]
    [InlineData(KLONDIKE_3_CARDS, "WASTE: 5H 9C|PILE 0: 6S", "NO_HINTS")]
    [InlineData(VEGAS_1_CARD, "WASTE: 5H 9C|PILE 0: 6S", "NO_HINTS")]
    [InlineData(KLONDIKE_1_CARD, "STOCK: /5H|PILE 0: 6S", "deal")]
    [InlineData(KLONDIKE_1_CARD, "STOCK: /5H|PILE 0: 7S", "NO_HINTS")]
    [InlineData(EASY_PYRAMID, "STOCK: /5H|WASTE: 9C 2C|CELL 0: 4S", "deal")]
    [InlineData(EASY_PYRAMID, "STOCK: /5H|WASTE: 9C 2C|CELL 0: 8S|CELL 1: 3S", "NO_HINTS")]
    [InlineData(CLASSIC_PYRAMID, "STOCK: /5H|WASTE: 9C 2C|CELL 0: 4S", "NO_HINTS")]
    [InlineData(SPIDER_SUIT1, "STOCK: /5H|PILE 0: KH QH", "deal")]
    [InlineData(SPIDER_SUIT1, "PILE 0: KH QH", "NO_HINTS")]
    [InlineData(SPIDER_SUIT1, "STOCK: /5H|PILE 0: /2H QH", "MOVE_CARDS_TO_EMPTY_PILE")]
    [InlineData(EASY_SPIDERETTE, "PILE 0: /KH QH|PILE 1: KH", "QH>KH")]
    [InlineData(EASTHAVEN, "PILE 0: KH QH", "MOVE_CARDS_TO_EMPTY_PILE")]
    [InlineData(CLASSIC_YUKON, "FOUNDATION 0: AH 2H|PILE 0: 2S 3H", "3H>2H")]
    [InlineData(EASY_HIDDEN_TRIPEAKS, "FOUNDATION 0: 5C|CELL 9: /QS|CELL 18: 4H|CELL 17: /7S|CELL 27: 6H", "4H>5C 6H>5C")]
    public void OnAFewCards(SolitaireType type, string board, string answer)
    {
        table.Load(BoardText.Parse(type, board.Split('|')));
        Assert.Equal(answer, AskForHints());
    }

    /// <summary>
    /// The 4H covers a hidden 9C and has no black five to go to. Klondike can build one by bringing
    /// 6D down onto 7C and 5S onto 6D, and then 4H follows. The same board in Vegas gives no hints.
    /// </summary>
    [Fact]
    public void CardsComeDownToFreeAnother()
    {
        string[] board = ["PILE 0: /9C 4H", "PILE 1: 7C", "PILE 2: 2H", "PILE 3: QS JH", "PILE 4: QC", "FOUNDATION 2: AH", "FOUNDATION 0: AS 2S 3S 4S 5S", "FOUNDATION 1: AD 2D 3D 4D 5D 6D"];
        table.Load(BoardText.Parse(VEGAS_1_CARD, board));
        table.Tap(table.TopCard("PILE 2"));
        Assert.Equal("NO_HINTS", AskForHints());

        table.Load(BoardText.Parse(KLONDIKE_1_CARD, board));
        table.Tap(table.TopCard("PILE 2"));
        Assert.Equal("6D>7C", AskForHints());
        // Undo puts the 2H back on its pile, so the hint to send it up returns; the next tap
        // repeats the move for the steps that follow.
        table.Undo();
        Assert.Equal("2H>AH", AskForHints());
        table.Tap(table.TopCard("PILE 2"));
        foreach (var hint in new[] { "6D>7C", "5S>6D", "4H>5S" })
        {
            Assert.Equal(hint, AskForHints());
            // Hints[0] is what the AskForHints call just above left behind, so that call must come
            // first.
            table.Drag(Game.HintManager.Hints[0].Card, Game.HintManager.Hints[0].DropZone!);

            // Other moves in between don't send a card up again.
            table.Drag(table.TopCard("PILE 3"), Game.Piles[4]);
            table.Drag(table.TopCard("PILE 4"), Game.Piles[3]);
        }
        // No slash: the 9C was turned over when the 4H left it.
        Assert.Equal("9C", BoardText.Of(Game.Piles[0]));
    }

    [Fact]
    public void CardsThatCameDownGoUpWhenAllCan()
    {
        table.Load(BoardText.Parse(KLONDIKE_1_CARD, "PILE 0: /5C 4H", "PILE 1: 7C", "FOUNDATION 0: AS 2S 3S 4S 5S", "FOUNDATION 1: AD 2D 3D 4D 5D 6D"));
        foreach (var hint in new[] { "6D>7C", "5S>6D" })
        {
            Assert.Equal(hint, AskForHints());
            table.Drag(Game.HintManager.Hints[0].Card, Game.HintManager.Hints[0].DropZone!);
        }
        // The 4H goes onto the 5S, which turns over the 5C, and then back onto that 5C. Now no
        // card is hidden and the 5S is free again, so the hint sends it up.
        table.Drag(table.TopCard("PILE 0"), Game.Piles[1]);
        table.Drag(table.TopCard("PILE 1"), Game.Piles[0]);
        Assert.Equal("5S>4S", AskForHints());
    }

    /// <summary>
    /// Plays deal 2 of each type to its end by hints, then deals it again, overwrites the type with
    /// an undefined value and expects the same end and board. What a game hints must therefore not
    /// hang on its type's number.
    /// </summary>
    [Fact]
    public void NewTypeHasTheHintsOfTheGameItIsLike()
    {
        Assert.All(Enum.GetValues<SolitaireType>(), type =>
        {
            table.Deal(type, 2);
            var end = HintFollower.Play(table, []);
            var board = Truths.Board(Game);

            table.Deal(type, 2);
            TypeOf(Game) = (SolitaireType)int.MaxValue;
            Assert.Equal(end, HintFollower.Play(table, []));
            Assert.Equal(board, Truths.Board(Game));
        });

        // Gives a reference to the field behind the SolitaireType property, so that it can be
        // assigned from here. The string must match the property's name, or the call fails at run
        // time.
        [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "<SolitaireType>k__BackingField")]
        static extern ref SolitaireType TypeOf(BaseGameController game);
    }

    [Fact]
    public void OnlyEveryThirdCardOfTheStockCanBeReached()
    {
        table.Load(BoardText.Parse(KLONDIKE_3_CARDS, "STOCK: /AH /2H /3H /4H /5H /6H /7H"));
        // The stock is dealt from its right end: 7H 6H 5H leaves 5H on top, 4H 3H 2H leaves 2H,
        // and AH comes last alone.
        var reachable = new ReachableCards(new HintedBoard(Game)).MovableCardsInStockAndWaste(canRedealStock: true);
        Assert.Equal("/AH /2H /5H", string.Join(' ', reachable.Select(BoardText.Of)));
    }

    /// <summary>
    /// The numbers fit (empty cells + 1) doubled for each empty pile: 2 * 4 = 8 and 2 * 2 = 4. At
    /// -1 piles the 5 is halved and rounded down to 2.
    /// </summary>
    [Theory]
    [InlineData(2, 1, 8)]
    [InlineData(1, 1, 4)]
    [InlineData(-1, 4, 2)]
    public void RunThatMovesInFreecell(int emptyPiles, int emptyCells, int cards) =>
        Assert.Equal(cards, BaseGameController.FreecellMovingCardsAmountLimit(emptyPiles, emptyCells));

    [Fact]
    public void ObviousCardsGoUpByThemselvesAndComeBackOneByOne()
    {
        Singletons.Instance.OptionsManager.ChangeOption(OptionType.AUTOPLAY_OBVIOUS_MOVES);
        table.Load(BoardText.Parse(KLONDIKE_1_CARD, "PILE 0: /2S /AS 5H", "PILE 1: 6S", "PILE 2: /KH 9C"));
        var hints = table.AskForHints();
        // A simulated search returns its own result and must leave the hints already shown in
        // place, down to the same instance.
        Assert.NotNull(Game.HintManager.SuggestHints(isSimulation: true));
        Assert.Same(hints, Game.HintManager.Hints);

        // The 5H moves to the 6S, which frees the AS and then the 2S to go up unasked. Three undos
        // take this back one card at a time, and each turns the card below face down again.
        table.Tap(Game.Piles[0].TopCard!);
        Assert.Equal("AS 2S", BoardText.Of(Game.Foundations[0]));
        foreach (var pile in new[] { "2S", "/2S AS", "/2S /AS 5H" })
        {
            table.Undo();
            Assert.Equal(pile, BoardText.Of(Game.Piles[0]));
        }
    }

    [Fact]
    public void BoardIsWrittenAsJourneysReadIt()
    {
        table.Deal(KLONDIKE_1_CARD, 2);
        // Follows the first hint that has a drop zone; a hint to deal, or none at all, leads to
        // the stock instead.
        while (Game.HowManyCardsInFoundations() < 5)
            if (table.AskForHints() is [{ DropZone: { } zone } hint, ..]) table.Drag(hint.Card, zone);
            else table.TapStock();
        // Both forms are taken before the next deal, because that replaces the board they
        // describe.
        var (board, solverBoard) = (Truths.Board(Game), SolverBoard.FromOriginalBoard(Game));
        table.Deal(new JourneyLevel { IsFromHash = true, HashString = solverBoard.BoardHash(), SeedNumber = 2 });
        Assert.Equal(board, Truths.Board(Game));
    }

    [Fact]
    public void CopiesOfABoardGoTheirOwnWays()
    {
        table.Load(BoardText.Parse(SPIDER_SUIT1, "PILE 0: /9H 5H 4H", "PILE 1: 6H", "PILE 2: 6H"));
        var board = SolverBoard.FromOriginalBoard(Game);
        var (text, copy) = (board.BoardHash(), board.Clone());
        // Index 0 is the hidden 9H, so index 1 is the 5H, with the 4H lying on it.
        var five = board.Piles[0].Cards[1];

        copy.ExecuteMove(new SolverUndoRecord(ContainerType.PILE, 0, five, ContainerType.PILE, 1));
        // One comparison shows both that the original's text is unchanged and that the copy has a
        // new one.
        Assert.Equal((text, $"wp01a0003a03a01a0201a04{new string('0', 14)}fnnnnnnnn"), (board.BoardHash(), copy.BoardHash()));

        // Two ways to the same board end in the same key.
        var other = board.Clone();
        other.ExecuteMove(new SolverUndoRecord(ContainerType.PILE, 0, five, ContainerType.PILE, 2));
        Assert.NotEqual(copy.Key, other.Key);
        other.ExecuteMove(new SolverUndoRecord(ContainerType.PILE, 2, five, ContainerType.PILE, 1));
        Assert.Equal(copy.Key, other.Key);
    }
}
