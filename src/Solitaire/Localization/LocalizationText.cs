namespace Calyra.Solitaire;

/// <summary>
/// Which of the language's sizes a text takes. Fields that live through a language change take PRIMARY or THIRD, fresh
/// ones an instantiated type: their size is still the template's.
/// </summary>
public enum FontType
{
    PRIMARY = 0,
    TUTORIAL = 3,
    PRIMARY_INSTANTIATED = 4,
    SECONDARY_INSTANTIATED = 5,
    THIRD = 6,
    THIRD_INSTANSIATED = 7,
}

/// <summary>A text and what the current language changes about the field that shows it.</summary>
public readonly record struct LocalizationText
{
    /// <param name="text">The text, its letters not yet corrected.</param>
    /// <param name="fontType">Decides the two scales.</param>
    /// <param name="isLRT">Numbers and names run from left to right in every language.</param>
    public LocalizationText(string text, FontType fontType, bool isLRT = false)
    {
        var language = Singletons.Instance.UIManager.Localization;
        var setup = language.LanguageSetup;
        (Text, IsLTR) = (text, isLRT);
        (Scale, LineSpacingScale) = fontType switch
        {
            FontType.TUTORIAL => (setup.TutorialFontScale, setup.LineSpacingScale),
            FontType.PRIMARY_INSTANTIATED => (setup.PrimaryFontScale, setup.LineSpacingScale),
            FontType.SECONDARY_INSTANTIATED => (setup.SecondFontScale, setup.LineSpacingScale),
            FontType.THIRD => (language.ThirdFontScale, language.LineSpacingScale),
            FontType.THIRD_INSTANSIATED => (setup.ThirdFontScale, setup.LineSpacingScale),
            _ => (language.PrimaryFontScale, language.LineSpacingScale),
        };
    }

    public string Text { get; }
    public bool IsLTR { get; }

    /// <summary>Multiplies the size that the field has now.</summary>
    public float Scale { get; }

    /// <inheritdoc cref="Scale"/>
    public float LineSpacingScale { get; }
}
