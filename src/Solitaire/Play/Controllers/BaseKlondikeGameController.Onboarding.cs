/*
 * Sets up the guided boards from short card texts and tells when one is won. The chapter number in
 * the startup data picks the board, Lay puts its cards down, and the win is a plain count of cards
 * on the foundations.
 */
namespace Calyra.Solitaire;

// The guided first game: four small boards, each won with a number of cards on the foundations.
public partial class BaseKlondikeGameController
{
    private sealed record Chapter(int CardsToWin, string[] Piles, string Stock = "");

    /// <summary>
    /// CardsToWin equals the number of cards laid, and each suit used runs from its ace without a
    /// gap, so that all can go up. Chapter one has 7 piles of 2, hence 14.
    /// </summary>
    private static readonly Chapter[] Chapters =
    [
        new(14, ["/5S AS", "/6S 2S", "/7S 3S", "/4H 4S", "/5H AH", "/7H 2H", "/6H 3H"]),
        new(14, ["5H", "6H", "2H", "5S", "/AS 3H", "/7H /6S 4S", "/7S /AH /2S 4H 3S"]),
        new(16, ["7H", "5S", "5H", "7S", "/2S 4S", "/3H /AS 3S", "6H"], "/AH /8S /2H /8H /4H /6S"),
        new(26, ["", "/4C 2D", "/AD /QC KD", "/QD /TD 9D", "/2C /AC /KC JD", "/6C /5C /8D /7D 6D", "/TC /7C /5D /4D 3D"], "/JC /8C /9C /3C"),
    ];

    /// <summary>
    /// Chapters count from 1; missing data gives index -1 and so null, as does a number past the
    /// end.
    /// </summary>
    private Chapter? CurrentChapter => Chapters.ElementAtOrDefault((CurrentGameData?.OnboardingChapterNumber ?? 0) - 1);

    protected override void DealOnboardingCards()
    {
        if (SolitaireType != SolitaireType.KLONDIKE_1_CARD)
        {
            DealCards();
            return;
        }
        if (CurrentChapter is { } chapter)
        {
            for (var i = 0; i < Piles.Count; i++) Lay(chapter.Piles[i], Piles[i]);
            Lay(chapter.Stock, Stock!);
        }
        // Cards that the chapter doesn't use would otherwise stay in view.
        foreach (var card in Deck.DrawAllCards()) card.CardUIConnector.DisableGO();
    }

    private void Lay(string cards, BaseSolitaireObject container)
    {
        foreach (var text in cards.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var (rank, suit, isFacingFront) = CardNotation.Parse(text);
            AddCardToTop(container, Deck.DrawSpecificCard(suit, rank, isFacingFront), false);
        }
    }

    protected override bool IsOnboardingChapterWon() => CurrentChapter?.CardsToWin == HowManyCardsInFoundations();
}
