namespace Calyra.Solitaire;

/// <summary>What a step scored besides the cards it moved; undo takes it back.</summary>
public enum ScoreableAction { PAIR_TO_FOUNDATION, FLIP, FULL_SUIT_TO_FOUNDATION }

/// <summary>Counters and score of the game on the table.</summary>
public sealed class InGameStatistics(SolitaireType solitaireType, ScoreRules gameScoreRules)
{
    public int Score { get; set; } = gameScoreRules.StartingScore;
    public int Moves { get; set; }
    public int Hints { get; set; }
    public int Undos { get; set; }
    public int StockRedeals { get; set; }
    public float PreciseTimer { get; set; }
    public int Timer { get; set; }

    /// <summary>A Vegas game pays its stake at the deal and so counts from there.</summary>
    public bool WasGamePlayed { get; set; } = solitaireType.IsVegas();

    public int Taps { get; set; }
    public int Drags { get; set; }
    public int Unmoveable { get; set; }

    /// <summary>With what earlier Vegas games left, while they are added up.</summary>
    public int CumulativeScore =>
        Score + (Singletons.Instance.OptionsManager.IsVegasCumulative ? Singletons.Instance.StatisticsManager.GetCurrentCumulativeScore(solitaireType) : 0);

    /// <summary>The returning cards are recorded next and keep the score above 0.</summary>
    public void RecordUndoRequested()
    {
        Undos++;
        Score += gameScoreRules.ScoreForUndo;
    }

    public void RecordStockRedeal()
    {
        StockRedeals++;
        Score += gameScoreRules.ScoreForStockRedeal;
    }

    public void RecordUndoForStockRedeal()
    {
        StockRedeals--;
        Score -= gameScoreRules.ScoreForStockRedeal;
        RefreshMovesAndScore();
    }

    /// <summary>
    /// A penalty that found too few points took only those, but undo gives the whole of it back: without this limit
    /// an action taken back again and again would earn points. The undo itself always has its price.
    /// </summary>
    public void LimitScoreAfterUndo(int scoreBeforeAction)
    {
        Score = Math.Min(Score, scoreBeforeAction + gameScoreRules.ScoreForUndo);
        NullifyNegativeScoreIfNeeded();
        RefreshMovesAndScore();
    }

    public void RecordSingleMove()
    {
        Moves++;
        CountAsPlayed();
        RefreshMovesAndScore();
    }

    /// <summary>Call it while the card still says that it lies where it comes from.</summary>
    public void RecordMove(BaseSolitaireObject destination, Card card, bool countAsMove)
    {
        if (countAsMove && ++Moves is 20 or 200)
            Singletons.Instance.AnalyticsManager.LogCrashlytics($"In game - {Moves} moves");
        CountAsPlayed();
        if (destination is Foundation && card.ContainerType != ContainerType.STOCK) Score += gameScoreRules.ScoreForMoveToFoundation;
        if (card.ContainerType == ContainerType.FOUNDATION && destination is not Stock) Score -= gameScoreRules.ScoreForMoveToFoundation;
        else Score += gameScoreRules.AnyMoveScore;
        NullifyNegativeScoreIfNeeded();
        RefreshMovesAndScore();
    }

    /// <summary>Cards that leave by themselves in the course of a move.</summary>
    public void RecordMultipleCardsGoingToFoundation(int cards)
    {
        Score += cards * gameScoreRules.ScoreForMoveToFoundation;
        NullifyNegativeScoreIfNeeded();
        RefreshMovesAndScore();
    }

    private void NullifyNegativeScoreIfNeeded()
    {
        if (Score < 0 && !gameScoreRules.IsNegativeScoreAllowed) Score = 0;
    }

    public void RefreshMovesAndScore() => Singletons.Instance.UIManager.RefreshMovesAndScore();

    public SavedStats ToSaveFormat() => new()
    {
        score = Score,
        moves = Moves,
        hints = Hints,
        undos = Undos,
        stockRedeals = StockRedeals,
        wasGamePlayed = WasGamePlayed,
        time = Timer,
        taps = Taps,
        drags = Drags,
        unmovable = Unmoveable,
    };

    public void PopulateFromLoad(SavedStats savedData)
    {
        Score = savedData.score;
        Moves = savedData.moves;
        Hints = savedData.hints;
        Undos = savedData.undos;
        StockRedeals = savedData.stockRedeals;
        WasGamePlayed = savedData.wasGamePlayed;
        PreciseTimer = Timer = savedData.time;
        Taps = savedData.taps;
        Drags = savedData.drags;
        Unmoveable = savedData.unmovable;
    }

    private void CountAsPlayed()
    {
        if (!WasGamePlayed) Singletons.Instance.PellixManager.IncrementDailyPlays();
        WasGamePlayed = true;
    }
}
