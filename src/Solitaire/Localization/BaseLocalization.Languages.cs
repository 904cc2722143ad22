using Calyra.Engine;

namespace Calyra.Solitaire;

public abstract partial class BaseLocalization
{
    /// <summary>The language's own name, in the order in which plain labels show characters.</summary>
    public string LanguageNativeText(Language language)
    {
        var name = LanguageFacts.Of(language).OwnName;
        return language switch
        {
            Language.HEBREW => CalyraCommon.ReverseString(name),
            Language.ARABIC => ArabicShaping.Shape(name),
            _ => name,
        };
    }

    /// <summary>A name in the order in which it is seen from left to right: those of the program are stored in it, those that players type aren't.</summary>
    public static string NameAsSeen(string name) =>
        IsStoredAsSeen(name) ? name : ReadingOrder.FromLeft(name);

    public static bool IsStoredAsSeen(string name) => StoredAsSeen.Contains(name);

    /// <summary>For players to edit; <see cref="NameToStore"/> knows the program's own names again.</summary>
    public static string NameAsRead(string stored) => IsStoredAsSeen(stored) ? CalyraCommon.ReverseString(stored) : stored;

    public static string NameToStore(string typed) =>
        CalyraCommon.ReverseString(typed) is var turned && IsStoredAsSeen(turned) ? turned : typed;

    private static readonly string[] StoredAsSeen =
    [
        LanguageFacts.Of(Language.HEBREW).DefaultPlayerName,
        CalyraCommon.ReverseString(LanguageFacts.Of(Language.HEBREW).OwnName),
        ArabicShaping.Shape(LanguageFacts.Of(Language.ARABIC).OwnName),
    ];

    public string DefaultPlayerNameInCurrentLanguage() => DefaultPlayerNameForLanguage(Language);

    public string DefaultPlayerNameForLanguage(Language language) => LanguageFacts.Of(language).DefaultPlayerName;

    /// <summary>Players who never chose a name are anonymous in the reader's language.</summary>
    public string IfNameIsDefaultConvertItToTheAppLanguage(string name) =>
        LanguageFacts.All.Any(row => row.DefaultPlayerName == name) ? DefaultPlayerNameInCurrentLanguage() : name;

    /// <summary>Where speakers of Chinese, Japanese and Korean write, a name can be as short as two characters.</summary>
    public bool CanNameBeShort(string name) =>
        EasternLanguage || LanguageFacts.Eastern.Any(language => LanguageFacts.Of(language).DefaultPlayerName == name);

    public string WhereToChangeLanguageInstructions() =>
        Language == Language.ENGLISH ? WhereToChangeLanguageInstructionsEnglishText() : WhereToChangeLanguageInstructionsSerbianText();

    // The two languages of the start-up choice, whichever of them is current.
    public string WhereToChangeLanguageInstructionsEnglishText() => "You can always change the language from the options menu";
    public string WhereToChangeLanguageInstructionsSerbianText() => "Uvek možete da promenite jezik preko menija sa opcijama";
}
