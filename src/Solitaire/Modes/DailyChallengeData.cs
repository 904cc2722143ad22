namespace Calyra.Solitaire;

public enum ChallengeState { LOCKED = 0, UNLOCKED = 1, SOLVED = 2 }

/// <summary>One of the three challenges that a game type has on a day.</summary>
/// <param name="ChallengeDate">Day number.</param>
/// <param name="ChallengeId">0 to 2 within the day.</param>
public sealed record DailyChallengeData(SolitaireType SolitaireType, int ChallengeDate, int ChallengeId, ChallengeState State);

/// <summary>What the calendar shows, and where the player is on it.</summary>
public sealed class DailyChallengesUiData(SolitaireType currentGameType, IReadOnlyList<DailyChallengeData> allChallengesForGame, DailyChallengeData focusedChallenge)
{
    public SolitaireType CurrentGameType { get; } = currentGameType;

    /// <summary>Three a day, from the first day to today.</summary>
    public IReadOnlyList<DailyChallengeData> AllChallengesForGame { get; } = allChallengesForGame;
    public DailyChallengeData FocusedChallenge { get; set; } = focusedChallenge;

    public IEnumerable<DailyChallengeData> ChallengesOf(int day) => AllChallengesForGame.Where(challenge => challenge.ChallengeDate == day);
}

/// <summary>What a won challenge changed on its day, of which the calendar may know nothing any more.</summary>
/// <param name="ChallengeId">The one just won.</param>
/// <param name="NextChallengeId">-1 when the day has none to play.</param>
/// <param name="StatesBefore">Of the day's three, before the win.</param>
/// <param name="States">After it.</param>
public sealed record DailyChallengesEndGameUiData(int ChallengeId, int NextChallengeId, IReadOnlyList<ChallengeState> StatesBefore, IReadOnlyList<ChallengeState> States)
{
    public bool AllThreeChallengesSolved => States.All(state => state == ChallengeState.SOLVED);
}
