namespace Calyra.Solitaire;

/// <summary>A card as the solvers think of it: two bytes that never change, so that boards can share them.</summary>
public readonly record struct SolverCard
{
    private const int SuitAt = 7, RankAt = 9, FacingAt = 13;

    private readonly ushort bits;

    public SolverCard(int id, Suit suit, Rank rank, bool isFacingFront) =>
        bits = (ushort)(id | (int)suit << SuitAt | (int)rank << RankAt | (isFacingFront ? 1 << FacingAt : 0));

    /// <summary>Tells a card from its twin in the other pack.</summary>
    public int Id => bits & ((1 << SuitAt) - 1);
    public Suit Suit => (Suit)(bits >> SuitAt & 3);
    public Rank Rank => (Rank)(bits >> RankAt & 15);
    public bool IsFacingFront => (bits >> FacingAt & 1) != 0;

    public bool IsRed => Suit is Suit.HEART or Suit.DIAMOND;

    /// <summary>Another one for every card and side.</summary>
    public int Code => bits;

    public SolverCard Turned(bool isFacingFront) => new(Id, Suit, Rank, isFacingFront);

    /// <summary>The same card or its twin.</summary>
    public bool IsLike(SolverCard other) => other.Rank == Rank && other.Suit == Suit;

    /// <summary>Whether it could lie somewhere on the other card in a column of changing colours.</summary>
    public bool BelongsUnder(SolverCard higher) => higher.Rank > Rank && higher.IsRed == (IsRed == ((higher.Rank - Rank) % 2 == 0));

    public bool ContinuesColorsOf(SolverCard below) => below.Rank == Rank + 1 && below.IsRed != IsRed;

    public bool ContinuesSuitOf(SolverCard below) => below.Suit == Suit && below.Rank == Rank + 1;
}
