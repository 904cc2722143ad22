namespace Calyra.Solitaire;

/// <summary>
/// Tells the player what can be done: every legal move is tagged with what it would bring about, the weak ones go, the
/// rest is put in order and shown. Automatic moves ask for the best one in silence.
/// </summary>
public sealed partial class BaseHintManager(BaseGameController game)
{
    private readonly IGameTable table = Singletons.Instance.UIManager;

    // What was shown before the last two moves, if they followed a request: nobody wants to be sent back and forth.
    private IReadOnlyList<HintData> lastHints = [];
    private IReadOnlyList<HintData> secondToLastHints = [];

    /// <summary>Cards are being taken down from a foundation to free another: what goes up now would undo it.</summary>
    private bool inTheProcessOfLoweringFromFoundation;

    /// <summary>
    /// No hint sends them up again, whatever the player moves in between: the next one would take them down once more. When all
    /// can go up, they can, too.
    /// </summary>
    private readonly HashSet<Card> cardsTakenDown = [];

    /// <summary>What the last request has shown, in its order.</summary>
    public IReadOnlyList<HintData> Hints { get; private set; } = [];

    /// <param name="isSimulation">Nothing is shown, counted or remembered.</param>
    /// <returns>The best hint; none when there is no move or another answer was shown.</returns>
    public HintData? SuggestHints(bool isSimulation)
    {
        if (game.GameState is SolitaireGameState.AUTO_COMPLETE or SolitaireGameState.GAME_FINISHED) return null;
        if (game.Rules.MovingCardToFoundationRule == MovingCardToFoundationRule.PAIR_OF_SAME_RANK)
        {
            if (!isSimulation) table.ShowNotification(NotificationType.FLIP_A_CARD);
            return null;
        }
        if (!isSimulation)
        {
            game.InGameStats.Hints++;
            Hints = [];
        }
        var cards = game.GetAllDraggableCards();
        if (cards.Count == 0) return null;

        var board = new HintedBoard(game);
        var hints = new List<HintData>();
        foreach (var card in cards) hints.AddRange(CreateAllHintsForACard(board, card, hints));
        if (!isSimulation && !board.IsAutoCompletePossible) hints.RemoveAll(hint => hint.DropZone is Foundation && cardsTakenDown.Contains(hint.Card));
        FilterHints(board, hints);
        if (isSimulation) return SortHints(board, hints).FirstOrDefault();

        if (hints.Count > 0) Hints = SortHints(board, hints);
        else if (new LoweringPlan(board, inTheProcessOfLoweringFromFoundation).FirstStep() is { } step)
        {
            inTheProcessOfLoweringFromFoundation = true;
            Hints = [step];
        }
        else
        {
            ShowGeneralHints(board);
            return null;
        }
        if (Hints[0].Origin is Foundation) cardsTakenDown.UnionWith(Hints.Select(hint => hint.Card));
        else StopLowering();
        SendHintsMovesToUI();
        return Hints[0];
    }

    /// <summary>Of the empty places of one kind only the first is worth a hint.</summary>
    private List<HintData> CreateAllHintsForACard(HintedBoard board, Card card, List<HintData> earlierHints)
    {
        var hints = new List<HintData>();
        var zones = game.GetDropZones(card);
        while (zones.Count > 0 && game.ChooseDropZoneForAutoMove(true, card, zones) is { } chosen)
        {
            var hint = HintTags.CreateHintData(board, card, chosen, earlierHints);
            if (ShouldAddDropZoneToHints(board, hint)) hints.Add(hint);
            zones.RemoveAll(zone => zone == chosen || (chosen.IsEmpty && zone.IsEmpty && zone.ContainerType == chosen.ContainerType));
        }
        return hints;
    }

    private void SendHintsMovesToUI()
    {
        for (var i = 0; i < Hints.Count; i++) HintMoves.Show(HintMoves.Of(game, Hints[i]), i + 1, Hints.Count, SoundableActions.HINT);
    }

    /// <summary>Called after every move and before every undo.</summary>
    public void UpdateSavedPreviousHints(bool undo)
    {
        (secondToLastHints, lastHints) =
            undo ? ([], secondToLastHints)
            : game.HintWasUsedBeforeThisMove ? (lastHints, Hints)
            : ([], []);

        // Only further cards from foundations, and the stock, leave the plan as it is.
        if (undo) StopLowering();
        else if (game.UndoManager.UndoRecords.TryPeek(out var move) && move is { OriginContainer: Pile or Waste, DestinationContainer: not Stock })
            inTheProcessOfLoweringFromFoundation = false;
    }

    private void StopLowering()
    {
        inTheProcessOfLoweringFromFoundation = false;
        cardsTakenDown.Clear();
    }
}
