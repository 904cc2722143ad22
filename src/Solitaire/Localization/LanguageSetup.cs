namespace Calyra.Solitaire;

/// <summary>The fonts of one language, with the sizes that make its letters look as big as the others'.</summary>
public sealed record LanguageSetup(
    FontSetup PrimaryFont, float PrimaryFontScale,
    FontSetup SecondFont, float SecondFontScale,
    FontSetup ThirdFont, float ThirdFontScale,
    float TutorialFontScale, float LineSpacingScale, bool IsLeftToRight);
