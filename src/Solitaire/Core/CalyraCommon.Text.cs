namespace Calyra.Solitaire;

public static partial class CalyraCommon
{
    /// <summary>The letters as the current language shows them.</summary>
    public static string CorrectLetters(string text, bool shouldReverseTheText) => CurrentLanguage switch
    {
        Language.ARABIC => CorrectArabic(text, shouldReverseTheText),
        Language.TURKISH => text.Replace('i', 'İ'),
        _ => text,
    };

    /// <summary>For fields whose font shows lower-case letters.</summary>
    public static string CorrectLettersForLowercaseFont(string text, bool shouldReverseTheText) =>
        CurrentLanguage == Language.ARABIC ? CorrectArabic(text, shouldReverseTheText) : text;

    public static string ReverseString(string text)
    {
        var characters = text.ToCharArray();
        Array.Reverse(characters);
        return new string(characters);
    }

    // Absent while the program starts and in games without a screen.
    private static Language? CurrentLanguage => Singletons.Instance.UIManager?.Localization?.Language;

    private static string CorrectArabic(string text, bool reversed)
    {
        var shaped = ArabicShaping.Shape(text);
        return reversed ? ReverseString(shaped) : shaped;
    }
}
