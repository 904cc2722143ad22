using System.Numerics;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Calyra.Solitaire;

/// <summary>
/// The language of the interface: every text that a screen shows, and what its length asks of the layout. A language is
/// a small class that knows its grammar and a data file that holds the rest. Changing the language replaces the object.
/// </summary>
public abstract partial class BaseLocalization
{
    private const int HighestGameNumber = Constants.MAXIMUM_SEED_NUMBER;

    private readonly LanguageFile file;
    private readonly Dictionary<string, string> texts = [];

    protected BaseLocalization(Language language, float previousLanguagePrimaryFontScale, float previousLanguageSecondFontScale,
        float previousLanguageThirdFontScale, float previousLanguageLineSpacingScale)
    {
        Language = language;
        file = LanguageFile.Read(GetType().Name);
        PrimaryFontScale = Relative(LanguageSetup.PrimaryFontScale, previousLanguagePrimaryFontScale);
        SecondFontScale = Relative(LanguageSetup.SecondFontScale, previousLanguageSecondFontScale);
        ThirdFontScale = Relative(LanguageSetup.ThirdFontScale, previousLanguageThirdFontScale);
        LineSpacingScale = Relative(LanguageSetup.LineSpacingScale, previousLanguageLineSpacingScale);

        static float Relative(float scale, float previous) => scale * previous == 0 ? scale : 1 / previous * scale;
    }

    /// <param name="predecessor">The language that the texts on screen are sized for.</param>
    public static BaseLocalization Create(Language language, BaseLocalization? predecessor)
    {
        var make = LanguageFacts.Of(language).Make;
        return predecessor?.LanguageSetup is { } previous
            ? make(previous.PrimaryFontScale, previous.SecondFontScale, previous.ThirdFontScale, previous.LineSpacingScale)
            : make(0, 0, 0, 0);
    }

    public Language Language { get; }

    public LanguageSetup LanguageSetup => file.Setup;

    // Texts that stay on screen while the language changes already carry the scales of the language before.
    public float PrimaryFontScale { get; }
    public float SecondFontScale { get; }
    public float ThirdFontScale { get; }
    public float LineSpacingScale { get; }

    public bool EasternLanguage => LanguageFacts.Eastern.Contains(Language);

    public string AppTitle => "Calyra Solitaire";

    /// <summary>The text of this name in the language's data file.</summary>
    protected internal string Text([CallerMemberName] string name = "") =>
        texts.TryGetValue(name, out var known) ? known : texts[name] = Stored(AsRead(name));

    /// <summary>One that other programs show: mails, notifications, addresses.</summary>
    private string TextForOutside([CallerMemberName] string name = "") => AsRead(name);

    private string AsRead(string name) => Fill(file.Texts.GetValueOrDefault(name, ""), Value);

    private string Value(string name) => name switch
    {
        nameof(AppTitle) => AppTitle,
        nameof(HighestGameNumber) => NumbersFormat(HighestGameNumber),
        nameof(ShareLink) => ShareLink(),
        nameof(AutoMoveFromWasteToEmptyPileText) => Stored(AutoMoveFromWasteToEmptyPileText()),
        "PrivacyPage" => Settings.Current.PrivacyPolicyAddress,
        "WebSite" => Shown(Uri.TryCreate(Settings.Current.WebSite, UriKind.Absolute, out var site) ? site.Host : Settings.Current.WebSite),
        "ContactAddress" or "SupportAddress" => Shown(Settings.Current.SupportMail),
        "PrivacyAddress" => Shown(Settings.Current.PrivacyMail),
        _ => AsRead(name),
    };

    // A sentence needs something in the place of an address that isn't set.
    private string Shown(string address) => address.Length > 0 ? address : AppTitle;

    /// <summary>Puts the value of each {name} in its place.</summary>
    protected static string Fill(string text, Func<string, string> value) =>
        text.Contains('{') ? Placeholder().Replace(text, place => value(place.Groups[1].Value)) : text;

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Placeholder();

    /// <summary>One of the forms of a row in the tables of names; the first one for those that it hasn't.</summary>
    protected string Name<T>(T row, int form = 0) where T : struct, Enum => Name(typeof(T).Name, row.ToString(), form);

    private string Name(string table, string row, int form)
    {
        var forms = file.Names(table, row);
        return Stored(forms.ElementAtOrDefault(form) ?? forms.FirstOrDefault(""));
    }

    private float Layout(float usual, [CallerMemberName] string name = "") =>
        file.Layout(name) is [var own] ? own : usual;

    private int Layout(int usual, [CallerMemberName] string name = "") => (int)Layout((float)usual, name);

    private bool Layout(bool usual, [CallerMemberName] string name = "") => Layout(usual ? 1f : 0f, name) != 0;

    private Vector2 Layout(Vector2 usual, [CallerMemberName] string name = "") =>
        file.Layout(name) is [var x, var y] ? new Vector2(x, y) : usual;
}
