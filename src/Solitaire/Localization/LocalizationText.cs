namespace Calyra.Solitaire;

/// <summary>
/// Which of the language's fonts a text takes. Fields that live through a language change take PRIMARY or THIRD, fresh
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

public enum FontMaterialType { DEFAULT = 0, STRONG_OUTLINE = 1, STRONG_OUTLINE_STATS_BAR = 3 }

/// <summary>A text with everything that the current language wants of the field that shows it.</summary>
public readonly record struct LocalizationText
{
    public LocalizationText(string text, FontType fontType, FontMaterialType fontMaterialType)
    {
        var language = Singletons.Instance.UIManager.Localization;
        var setup = language.LanguageSetup;
        Text = text;
        FontMaterial = fontMaterialType;
        (Font, Scale, LineSpacingScale) = fontType switch
        {
            FontType.TUTORIAL => (setup.SecondFont, setup.TutorialFontScale, setup.LineSpacingScale),
            FontType.PRIMARY_INSTANTIATED => (setup.PrimaryFont, setup.PrimaryFontScale, setup.LineSpacingScale),
            FontType.SECONDARY_INSTANTIATED => (setup.SecondFont, setup.SecondFontScale, setup.LineSpacingScale),
            FontType.THIRD => (setup.ThirdFont, language.ThirdFontScale, language.LineSpacingScale),
            FontType.THIRD_INSTANSIATED => (setup.ThirdFont, setup.ThirdFontScale, setup.LineSpacingScale),
            _ => (setup.PrimaryFont, language.PrimaryFontScale, language.LineSpacingScale),
        };
    }

    /// <summary>Numbers and names are forced to run from left to right in every language.</summary>
    public LocalizationText(string text, FontType fontType, bool isLRT) : this(text, fontType, FontMaterialType.DEFAULT) => IsLTR = isLRT;

    public string Text { get; }
    public FontSetup Font { get; }
    public FontMaterialType FontMaterial { get; }

    /// <summary>Multiplies the size that the field has now.</summary>
    public float Scale { get; }
    public bool IsLTR { get; }
    public float LineSpacingScale { get; }
}
