using System.Text.RegularExpressions;
using Calyra.Engine;

namespace Calyra.Solitaire;

public static partial class CalyraCommon
{
    /// <summary>
    /// Shows a text as the current language wants it. Sizes multiply with every call: later changes of the same field set
    /// only its content.
    /// </summary>
    public static void SetTextField(Text field, LocalizationText data, bool changeAlignmentAccordingToLanguageAlignment = false)
    {
        var language = Singletons.Instance.UIManager.Localization;
        ChangeTextOfField(field, data.Text, data.IsLTR);
        field.Size *= data.Scale;
        field.LineSpacing *= data.LineSpacingScale;
        field.ScriptFamilies = language.LanguageSetup.ScriptFamilies;
        // A mirrored screen turns the alignment itself.
        var beginsAtLeft = language.LanguageSetup.IsLeftToRight || field.Node.IsMirrored;
        if (changeAlignmentAccordingToLanguageAlignment)
            field.Alignment = TextAlignment.Geometry + (beginsAtLeft ? TextAlignment.Left : TextAlignment.Right);
    }

    /// <summary>Shows another text in a field that is set for the language already.</summary>
    /// <param name="isLTR">A number or a name, which runs from left to right in every language.</param>
    public static void ChangeTextOfField(Text field, string text, bool isLTR)
    {
        var language = Singletons.Instance.UIManager.Localization;
        isLTR |= BaseLocalization.IsStoredAsSeen(text);
        field.RightToLeft = !isLTR && !language.LanguageSetup.IsLeftToRight;
        field.Content = isLTR ? BaseLocalization.NameAsSeen(text) : SeenWords(text);
    }

    /// <summary>A sentence as fields hold it.</summary>
    public static string SeenWords(string text) => SizeOfAll().Replace(CorrectLetters(text, true), "$1");

    /// <summary>Some languages wrap whole texts in a size of their own, made for other fields than these.</summary>
    [GeneratedRegex("^<size=[^>]*>((?:(?!</?size).|<size=[^>]*>(?:(?!</?size).)*</size>)*)(?:</size>)?$", RegexOptions.IgnoreCase | RegexOptions.Singleline)]
    private static partial Regex SizeOfAll();

    /// <summary>Arabic letters take the forms that their neighbours ask for. Other languages are stored as they are shown.</summary>
    public static string CorrectLetters(string text, bool shouldReverseTheText) =>
        // There is no language yet while the program starts.
        Singletons.Instance.UIManager.Localization?.CorrectLetters(text, shouldReverseTheText) ?? text;

    public static string ReverseString(string text)
    {
        var characters = text.ToCharArray();
        Array.Reverse(characters);
        return new string(characters);
    }

    /// <summary>Left, top, right and bottom margin. Numbers that begin with a 1 look off centre without it.</summary>
    public static (int Left, int Top, int Right, int Bottom) LevelNumberOffsetInsideBadge(int levelNumber) =>
        (0, 0, levelNumber is 1 or >= 10 and <= 19 ? 5 : 0, 0);
}
