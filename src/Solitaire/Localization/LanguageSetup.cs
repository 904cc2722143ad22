namespace Calyra.Solitaire;

/// <summary>
/// How big one language's letters and lines are beside the templates' own sizes, and where its lines begin. Fonts belong
/// to the templates: the engine finds the letters of every script. No data file sets a font or line scale today.
/// </summary>
public sealed record LanguageSetup
{
    public float PrimaryFontScale { get; init; } = 1;
    public float SecondFontScale { get; init; } = 1;
    public float ThirdFontScale { get; init; } = 1;
    public float TutorialFontScale { get; init; } = 1.06f;
    public float LineSpacingScale { get; init; } = 1;
    public bool IsLeftToRight { get; init; } = true;

    /// <summary>Installed families for a script that other languages write differently, the first choice first.</summary>
    public string ScriptFamilies { get; init; } = "";
}
