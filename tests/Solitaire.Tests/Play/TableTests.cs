/*
 * Drives the board through a simulated window and checks what a player would see. A test creates a
 * Stage, deals or loads a board, sends pointer input or queues moves, and lets the host run frames
 * until the movement ends. The game's containers and the positions of the card nodes are separate
 * state: a drop changes the container at once, while the node is still travelling. Tests therefore
 * wait on Hub.IsMovementInProcess before they compare final places or start the next drag. Whole
 * games go through Crew.Run, whose result must be empty.
 */
using System.Numerics;
using Calyra.Players;
using static Calyra.Players.Stage;

namespace Calyra.Solitaire.Tests;

/// <summary>The board of the whole program, in a window that nobody sees.</summary>
public sealed class TableTests
{
    private static UiManager Hub => Singletons.Instance.UiHub;

    private static Vector2 PlaceOf(BaseSolitaireObject container) => ((BaseSolitaireObjectUIConnector)container.UIConnector).Node.AnchoredPosition;

    /// <summary>
    /// Lets a second pass after the deal, so that positions are read from cards at rest. The caller
    /// owns the stage and has to dispose it.
    /// </summary>
    private static Stage Deal(SolitaireType type, int dealNumber = 1)
    {
        var stage = new Stage();
        stage.Deal(type, dealNumber);
        stage.Host.Seconds(1);
        return stage;
    }

    [Fact]
    public void FastClicksNeverLoseACard() =>
        Assert.Empty(Crew.Run(99, () => new Stage(), (stage, game) => Clicker.Play(stage, game, rests: 5)));

    [Fact]
    public void WonGamesCanBeWonWithTheMouse()
    {
        // Keeps the first won game of each type. The list is built once because the worker lambda
        // picks its game by index.
        var games = WholeGamesTests.WonGames.DistinctBy(game => game.Type).ToList();
        Assert.Empty(Crew.Run(games.Count, () => new Stage(), (stage, game) => Proof.PlayOnStage(stage, games[game].Type, games[game].Moves)));
    }

    [Fact]
    public void KlondikeFillsAnUprightWindowAndMirrorsForTheOtherHand()
    {
        using var stage = Deal(SolitaireType.KLONDIKE_1_CARD);
        var game = stage.Game;
        Assert.Equal(148.06f, Singletons.Instance.LayoutManager.CardWidthWithScale, 0.01f);
        // X is the centre of a card. The piles are 152.76 apart and a card is 148.06 wide, which
        // leaves gaps of 4.70; seven cards and eight such gaps fill a width of about 1074.
        Assert.Equal([78.73f, 231.49f, 995.27f], new[] { 0, 1, 6 }.Select(pile => MathF.Round(PlaceOf(game.Piles[pile]).X, 2)));
        Assert.Equal(PlaceOf(game.Piles[6]).X, PlaceOf(game.Stock!).X);
        Assert.Equal(PlaceOf(game.Piles[0]).X, PlaceOf(game.Foundations[0]).X);

        // The board on the table is laid out anew without another deal: the stock changes from the
        // last pile's column to the first, and the foundations then begin above pile 3.
        Singletons.Instance.OptionsManager.ChangeOption(OptionType.RIGHT_HANDED);
        Assert.Equal(PlaceOf(game.Piles[0]).X, PlaceOf(game.Stock!).X);
        Assert.Equal(PlaceOf(game.Piles[3]).X, PlaceOf(game.Foundations[0]).X);
    }

    [Theory]
    [InlineData(1074, 1905)]
    [InlineData(1905, 1074)]
    [InlineData(1200, 1000)]
    [InlineData(800, 1900)]
    [InlineData(700, 700)]
    public void EveryBoardLiesInItsWindow(int width, int height)
    {
        using var stage = new Stage(width, height);
        foreach (var type in Enum.GetValues<SolitaireType>())
            foreach (var isSecondHand in new[] { false, true })
            {
                stage.Deal(type, 7);
                stage.Host.Seconds(1);
                var board = Singletons.Instance.InspectorData.boardAreaRT;
                foreach (var card in stage.Game.AllContainers().SelectMany(container => container.Cards))
                {
                    // The node's place is the middle of its top edge, and Y falls from 0 at the
                    // top of the board to minus its height at the bottom.
                    var place = ViewOf(card).Node.AnchoredPosition;
                    var half = ViewOf(card).Node.Width / 2;

                    // Only long piles may hang over the edge.
                    var bottom = place.Y - (card.ContainerType == ContainerType.PILE ? 0 : ViewOf(card).Node.Height);
                    // One unit of tolerance absorbs rounding. For a pile card, bottom is its top
                    // edge, so at least that edge must lie on the board.
                    Assert.True(place.X - half > -1 && place.X + half < board.Width + 1 && place.Y <= 0 && bottom > -board.Height - 1,
                        $"{type}, second hand {isSecondHand}: {card} in {card.ContainerType} {card.ContainerId} lies at {place}");
                }
                // Each call flips the hand. Two passes of the inner loop bring it back, so every
                // type starts with the same hand and isSecondHand stays true to the layout.
                Singletons.Instance.OptionsManager.ChangeOption(OptionType.RIGHT_HANDED);
            }
    }

    [Theory]
    [InlineData("/2H /3H /4H /5H /6H /7H KS QD JS TD 9S 8D", 1)]
    [InlineData("KS KH KD KC QS QH QD QC JS JH TD 9C 8H 7C 6H 5C 4H 3C 2H", 0.3f)]
    public void TheLastCardOfALongPileIsNotHiddenByTheMenuBar(string pile, float visiblePart)
    {
        using var stage = new Stage(1905, 1074);
        stage.Load(BoardText.Parse(SolitaireType.KLONDIKE_1_CARD, $"PILE 6: {pile}", "STOCK: /AH"));
        var card = ViewOf(stage.Game.Piles[6].TopCard!).Node;
        var bar = Singletons.Instance.GameCanvasUIManager!.menuBarRT;
        // Takes the point that lies visiblePart of a card height below the card's top edge and
        // requires it between the top of the menu bar and the top of the window. With 1 the whole
        // card must be clear of the bar, with 0.3 only its upper 30 percent.
        Assert.InRange(card.ToScreenPoint(new Vector2(0, -card.Height * visiblePart)).Y, bar.ToScreenPoint(new Vector2(0, bar.Rect.Top)).Y, 1074);
    }

    [Theory]
    [InlineData(1280, 900)]
    [InlineData(1920, 540)]
    [InlineData(800, 1100)]
    public void TheLastCardOfEveryPileStaysInSightThroughoutAGame(int width, int height)
    {
        var games = WholeGamesTests.WonGames.DistinctBy(game => game.Type).ToList();
        Assert.Empty(Crew.Run(games.Count, () => new Stage(width, height), (stage, game) => Proof.ShowOnStage(stage, games[game].Type, games[game].Moves, played =>
        {
            // Checking the least visible of the last cards is enough, because the others show at
            // least as much. The exception names the type, the progress and the card, so that a
            // failure can be found again.
            var (card, part) = Sight.OfLastCards(stage.Game).MinBy(card => card.Part);
            return part >= 0.75f ? true : throw new BrokenTruthException($"{games[game].Type} after {played:P0}: only {part:P0} of {card} can be seen");
        })));
    }

    [Theory]
    [InlineData(0, 0.21f, "KS QD JS TD 9S 8D 7S 6D 5S 4D 3S")]
    [InlineData(13, 0.25f, "KS QD JS TD 9S 8D 7S 6D 5S")]
    [InlineData(1, 0.29f, "KS QD JS TD 9S 8D 7S 6D")]
    [InlineData(2, 0.30f, "KS QD JS TD 9S 8D 7S 6D")]
    public void LongPilesShowWholeRanksOfEachCardSetAndALineOfEachBack(int cardFront, float height, string open)
    {
        using var stage = new Stage(1920, 1050);
        // Chosen before the board is loaded, so that the pile is laid out for this card front.
        Singletons.Instance.OptionsManager.ChangeVisualOption(OptionType.CARD_FRONT, cardFront);
        stage.Load(BoardText.Parse(SolitaireType.KLONDIKE_1_CARD, $"PILE 6: /2H /3H /4H /5H /6H /7H {open}", "STOCK: /AH"));
        var cards = stage.Game.Piles[6].Cards;
        // Pairs each card with the one lying on it; the 17 cards of the first case give 16 pairs.
        Assert.All(cards.Zip(cards.Skip(1)), pair =>
        {
            var (card, next) = (NodeOf(pair.First), NodeOf(pair.Second));
            // The step between two cards as a share of the card height. Open cards need the height
            // given for their front, less 0.001 for rounding, so 0.209 in the first case;
            // face-down cards need only 0.03. Neither may be spread wider than 0.33.
            Assert.InRange((card.AnchoredPosition.Y - next.AnchoredPosition.Y) / card.Height, pair.First.IsFacingFront ? height - 0.001f : 0.03f, 0.33f);
        });
    }

    [Theory]
    [InlineData(SolitaireType.SCORPION)]
    [InlineData(SolitaireType.CLASSIC_YUKON)]
    public void InHalfOfAScreenRanksStayWholeWhereAnyOpenCardMayLeaveItsPile(SolitaireType type)
    {
        using var stage = new Stage(960, 1010);
        // Sixteen open cards in one pile. In these games a card may be taken from the middle of a
        // pile, so its rank has to stay readable even where the window forces the pile together.
        stage.Load(BoardText.Parse(type, "PILE 6: KS QD JS TD 9S 8D 7S 6D 5S 4D 3S 2D KC QH JC TH"));
        Assert.InRange(Sight.SmallestStep(stage.Game), 0.209f, 0.32f);
    }

    [Fact]
    public void MovesAddedTogetherRunTogetherAndTheNextOnesWait()
    {
        using var stage = Deal(SolitaireType.KLONDIKE_1_CARD);
        var game = stage.Game;
        Card[] cards = [.. game.Piles.Skip(4).Select(pile => pile.TopCard!)];
        // The target is the container that already holds the card, so only the view travels and
        // the game's own state is left as it was.
        Move MoveOf(Card card) => new(MoveType.CHANGE_CONTAINER, false, card.CardUIConnector, game.Stock!.UIConnector, game.GetCardContainerObject(card)!.UIConnector, null);

        // Takes the views away from their piles, so that each move has a distance to cover.
        foreach (var card in cards) ViewOf(card).Node.AnchoredPosition = Vector2.Zero;
        Hub.AddMove(MoveOf(cards[0]));
        Hub.AddMove(MoveOf(cards[1]));
        // A flush closes the group of moves added since the last one. The first two moves form one
        // group and the third forms the next; the extra flush, with nothing added, must not
        // disturb that order.
        Hub.FlushMovement();
        Hub.AddMove(MoveOf(cards[2]));
        Hub.FlushMovement();
        Hub.FlushMovement();
        Assert.Equal([true, true, false], cards.Select(card => ViewOf(card).IsInMovement));
        // When the third card starts, the first two must already have arrived.
        Assert.True(stage.Host.Until(() => ViewOf(cards[2]).IsInMovement));
        Assert.False(ViewOf(cards[0]).IsInMovement || ViewOf(cards[1]).IsInMovement);
        Assert.True(stage.Host.Until(() => !Hub.IsMovementInProcess));
        stage.Check();
    }

    [Fact]
    public void ADraggedRunFollowsThePointerInTheSameFrameAndSnapsOrReturns()
    {
        using var stage = Deal(SolitaireType.EASY_SPIDERETTE, 3);
        var game = stage.Game;
        // Needs a draggable card that fits on a pile with cards. First throws if the deal offers
        // none, so another deal number has to offer such a move too.
        var (card, zone) = game.GetAllDraggableCards().SelectMany(card => game.GetDropZones(card).Where(zone => zone.NotEmpty).Select(zone => (card, zone))).First();
        var origin = game.GetCardContainerObject(card);
        // Both are read before the press: from is a screen point, home a position on the canvas.
        var (from, home) = (PointOn(card), ViewOf(card).Node.AnchoredPosition);

        stage.Host.Press(from);
        stage.Host.Move(from + new Vector2(40, -300));
        // The pointer moves in screen pixels and the node in canvas units, hence the division by
        // the canvas scale.
        Assert.Equal(home + new Vector2(40, -300) / Hub.GetGameCanvasScale(), ViewOf(card).Node.AnchoredPosition);
        // Far below its start the run finds no pile to take it, so the release must send it back
        // to the container and the exact position it came from.
        stage.Host.Move(from + new Vector2(40, -900));
        stage.Host.Release(from + new Vector2(40, -900));
        Assert.True(stage.Host.Until(() => !Hub.IsMovementInProcess));
        Assert.Equal((origin, home), (game.GetCardContainerObject(card), ViewOf(card).Node.AnchoredPosition));

        stage.Host.Drag(from, PointOn(zone.TopCard!));
        // Checked before waiting, because the container has to change with the release and not
        // with the end of the animation.
        Assert.Equal(zone, game.GetCardContainerObject(card));
        Assert.True(stage.Host.Until(() => !Hub.IsMovementInProcess));
        stage.Check();
    }

    [Fact]
    public void ADropBetweenTwoPilesGoesToTheNearerOne()
    {
        using var stage = Deal(SolitaireType.CLASSIC_FREECELL);
        var game = stage.Game;
        var card = game.Piles[0].TopCard!;
        // Half a card width in screen pixels, the unit in which pointer positions are given.
        var half = ViewOf(card).Node.Width * Hub.GetGameCanvasScale() / 2;
        var cell = PointOn(((CellUIConnector)game.Cells[1].UIConnector).Node);

        // 0.6 of half a card to the right of cell 1 is still nearer to cell 1, while 1.4 is nearer
        // to cell 2. The second drag uses the first offset again on a card already in cell 1,
        // which must stay there.
        stage.Host.Drag(PointOn(card), cell + new Vector2(half * 0.6f, 0));
        Assert.Equal(game.Cells[1], game.GetCardContainerObject(card));
        Assert.True(stage.Host.Until(() => !Hub.IsMovementInProcess));
        stage.Host.Drag(PointOn(card), cell + new Vector2(half * 0.6f, 0));
        Assert.Equal(game.Cells[1], game.GetCardContainerObject(card));
        Assert.True(stage.Host.Until(() => !Hub.IsMovementInProcess));
        stage.Host.Drag(PointOn(card), cell + new Vector2(half * 1.4f, 0));
        Assert.Equal(game.Cells[2], game.GetCardContainerObject(card));
    }

    [Theory]
    [InlineData(1074, 1905)]
    [InlineData(1905, 1074)]
    public void ACardThatHardlyLeftItsPileGoesWhereThePointerIsIfItMay(int width, int height)
    {
        using var stage = new Stage(width, height);
        stage.Load(BoardText.Parse(SolitaireType.KLONDIKE_1_CARD, "PILE 1: 9C", "PILE 2: 7C 6H 5S", "PILE 3: KS 7S", "STOCK: /AH"));
        var piles = stage.Game.Piles;
        var card = piles[2].Cards[1];
        // A point 45 percent of the width from the middle and 6 percent of the height below the
        // top, so it lies in the strip that the next card leaves uncovered.
        Vector2 EdgeOf(Card card, float side) => NodeOf(card).ToScreenPoint(new Vector2(side * 0.45f, -0.06f) * NodeOf(card).Size);

        // The pointer ends on 9C, which cannot take 6H, so the run goes home.
        stage.Host.Drag(EdgeOf(card, -1), EdgeOf(piles[1].TopCard!, 1));
        Assert.True(stage.Host.Until(() => !Hub.IsMovementInProcess));
        // Moves the pointer by less than a twentieth of a card width, which must leave the run in
        // its own pile.
        stage.Host.Drag(EdgeOf(card, 1), EdgeOf(card, 0.9f), steps: 30);
        Assert.True(stage.Host.Until(() => !Hub.IsMovementInProcess));
        Assert.Equal(3, piles[2].CardsCount);
        // The pointer travels only a tenth of a card width plus the gap between piles, so the run
        // still lies mostly over pile 2. Because the pointer is on 7S, which accepts 6H, two cards
        // change piles: 3 and 2 become 1 and 4.
        stage.Host.Drag(EdgeOf(card, 1), EdgeOf(piles[3].TopCard!, -1));
        Assert.Equal((1, 4), (piles[2].CardsCount, piles[3].CardsCount));
    }

    [Fact]
    public void CardsThatMakeRoomDontJump()
    {
        using var stage = Deal(SolitaireType.KLONDIKE_3_CARDS);
        stage.TapStock();
        stage.TapStock();
        stage.Game.PerformUndo();
        var card = ViewOf(stage.Game.Waste!.TopCard!).Node;
        var (start, longestStep) = (card.AnchoredPosition, 0f);
        // Measures how far the card travels in each pass until the movement ends.
        for (var before = start; Hub.IsMovementInProcess; before = card.AnchoredPosition)
        {
            stage.Host.Frames();
            longestStep = Math.Max(longestStep, Vector2.Distance(before, card.AnchoredPosition));
        }
        // A jump would cover nearly the whole way in one pass and bring the ratio close to 1. A
        // card that never moved fails as well, because 0 divided by 0 is in no range.
        Assert.InRange(longestStep / Vector2.Distance(start, card.AnchoredPosition), 0, 0.4f);
    }

    [Fact]
    public void TooLongARunInFreecellIsExplained()
    {
        using var stage = Deal(SolitaireType.CLASSIC_FREECELL);
        var game = stage.Game;
        // Empties pile 0 to make it the target, then fills three cells. With one cell free, two
        // cards can move together; the empty pile adds nothing because it is the destination
        // itself.
        foreach (var card in game.Piles[0].RemoveCardsFromTop(game.Piles[0].BottomCard!)) game.Piles[2].AddCardToTop(card, true);
        for (var cell = 0; cell < 3; cell++) game.Cells[cell].AddCardToTop(game.Piles[2].RemoveCardFromTop(true), true);
        Hub.ShowFreecellImpossibleMoveExplanation([game.Piles[0]], 5);
        Assert.Contains(">2</color> cards together", Hub.FreecellExplanationText);
    }

    [Fact]
    public void AHintMovesACopyThatIsSeenOnlyOnItsWay()
    {
        using var stage = Deal(SolitaireType.KLONDIKE_1_CARD);
        var card = stage.Game.Piles[3].TopCard!;
        // Only the copy travels from pile 3 to pile 4. The real card keeps its place, which the
        // closing stage.Check relies on.
        var move = new Move(MoveType.HINT, false, card.CardUIConnector, stage.Game.Piles[3].UIConnector, stage.Game.Piles[4].UIConnector, 5);
        var copy = Hub.CreateCardCopyForHint(card.CardUIConnector);
        var group = copy.Get<Calyra.Engine.CanvasGroup>()!;
        Assert.Equal(0, group.Alpha);

        // The copy has to be attached before the move is queued. It is transparent until its way
        // begins, opaque during it and destroyed at the end.
        move.CompleteDataForHintMove(copy, 1, 1, null);
        Hub.AddMove(move);
        Hub.FlushMovement();
        stage.Host.Seconds(0.3f);
        Assert.Equal(1, group.Alpha);
        Assert.True(stage.Host.Until(() => !Hub.IsMovementInProcess));
        Assert.True(copy.IsDestroyed);
        stage.Check();
    }
}
