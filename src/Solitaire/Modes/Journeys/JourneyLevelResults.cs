namespace Calyra.Solitaire;

/// <summary>What the win screen has to know of a level.</summary>
/// <param name="IsJourneyOver">The journey ended while the level was played: it counted for nothing.</param>
public sealed record JourneysEndGameUiData(bool IsJourneyOver);

/// <summary>What the window of a lost level shows.</summary>
/// <param name="DifferentDeal">Offered to who lost several times.</param>
/// <param name="CurrentLossAnimationIndex">Losses in a row alternate between two animations.</param>
public sealed record JourneyLevelLossData(JourneyLevel? DifferentDeal, int CurrentLossAnimationIndex)
{
    public bool ShouldSuggestToTryADifferentDeal => DifferentDeal is not null;
}
