namespace Calyra.Solitaire;

/// <summary>A picture that the cards fly along after a win.</summary>
public sealed record EndGameAnimationParameters(int AnimationId, bool Force104Cards, IReadOnlyList<EndGamePath> Paths);

/// <summary>One outline of the picture, in the path notation of SVG, in a square of side 100.</summary>
public sealed record EndGamePath(float SecondsToCompletePath, float Scale, int NumberOfCardsPerDeck, string Outline);
