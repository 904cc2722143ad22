namespace Calyra.Solitaire;

/// <summary>What the statistics show when they open, and from then on what the player has chosen there.</summary>
public sealed class StatisticsUiData(PlayerPerformanceType performanceType, SolitaireType displayedSolitaireType, bool isFromEndGame,
    int gameScore, int gameTime, int gameMoves)
{
    public PlayerPerformanceType PerformanceType { get; set; } = performanceType;
    public SolitaireType DisplayedSolitaireType { get; set; } = displayedSolitaireType;
    public bool IsFromEndGame { get; } = isFromEndGame;

    // Of the game just won, which stands out in its list. With bonuses; seconds.
    public int GameScore { get; } = gameScore;
    public int GameTime { get; } = gameTime;
    public int GameMoves { get; } = gameMoves;
}
