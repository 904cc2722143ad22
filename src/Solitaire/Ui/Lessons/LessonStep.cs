namespace Calyra.Solitaire;

/// <summary>What the teacher does next: a text, a hint, or both.</summary>
/// <param name="HintId">Texts with the same number count as the same: they aren't shown again.</param>
public sealed record LessonStep(Func<BaseLocalization, string>? Text = null, int HintId = 0, LessonHint? Hint = null)
{
    /// <summary>The player goes on alone.</summary>
    public bool EmptiesBubble { get; init; }
}

/// <summary>A card that could move, or without one the stock. A card that the board doesn't hold has a rank beyond the king.</summary>
public sealed record LessonHint(Suit Suit, int Rank, BaseSolitaireObject? Destination)
{
    public static readonly LessonHint Stock = new(default, -1, null);
}
