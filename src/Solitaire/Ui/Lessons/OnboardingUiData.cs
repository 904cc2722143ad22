namespace Calyra.Solitaire;

/// <summary>What the window of the guided first game shows. It outlives the window, which is made anew at each resize.</summary>
public sealed class OnboardingUiData(bool isSuggestion, SolitaireType solitaireType, int chapterNumber, bool currentChapterWon)
{
    public bool IsSuggestion { get; } = isSuggestion;
    public SolitaireType SolitaireType { get; } = solitaireType;

    /// <summary>0 while the player is only asked.</summary>
    public int ChapterNumber { get; } = chapterNumber;
    public bool CurrentChapterWon { get; set; } = currentChapterWon;
}
