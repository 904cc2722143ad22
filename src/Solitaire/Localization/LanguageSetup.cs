namespace Calyra.Solitaire;

/// <summary>
/// How big one language's letters and lines are beside the templates' own sizes, and where its lines begin. Fonts belong
/// to the templates: the engine finds the letters of every script.
/// </summary>
public sealed record LanguageSetup(
    float PrimaryFontScale, float SecondFontScale, float ThirdFontScale, float TutorialFontScale, float LineSpacingScale,
    bool IsLeftToRight);
