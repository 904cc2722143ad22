using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The daily challenge that a saved game belongs to; only the day and the place within it are read.</summary>
public sealed class DailyChallenge
{
    public int id;
    public int date;
    public string cards = "";
    public bool _wasSolved;
    public int _score;
    public int _moves;
    public int _time;
}

/// <summary>The best results in one solved challenge. A 0 stands for no value yet.</summary>
[StoresProperties]
public sealed class SolvedDailyChallenge
{
    /// <summary>Day number.</summary>
    public int Date { get; set; }

    // Kept for the stored form; the results tell.
    public bool _wasSolved;
    public int Score { get; set; }
    public int Moves { get; set; }
    public int Time { get; set; }

    /// <summary>0 to 2 within the day.</summary>
    public int Id { get; set; }

    public bool WasSolved => Score > 0 || Time > 0 || Moves > 0;
}

[StoresProperties]
public sealed class SolvedDailyChallengesForGameTypeAfter_109
{
    public SolitaireType SolitaireType { get; set; }
    public List<SolvedDailyChallenge> SolvedChallenges { get; set; } = [];
}

[StoresProperties]
public sealed class AllSolvedDailyChallengesAfter_109
{
    [StoredAs("_solvedChallengesForGameType")]
    public List<SolvedDailyChallengesForGameTypeAfter_109> ChallengesForGameType { get; set; } = [];
}
