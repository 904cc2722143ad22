using System.Numerics;
using System.Runtime.CompilerServices;
using System.Text;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// The language of the interface: every text that a screen shows, and what its length asks of the layout. A language is
/// a small class that knows its grammar and a data file that holds the rest. Changing the language replaces the object.
/// </summary>
public abstract partial class BaseLocalization
{
    private const int HighestGameNumber = Constants.MAXIMUM_SEED_NUMBER;

    private readonly LanguageFile file;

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
        var name = Dictionaries.LanguageDictionary.GetValueOrDefault(language, new ClassName(nameof(EnglishLocalization)));
        return predecessor?.LanguageSetup is { } previous
            ? name.Create<BaseLocalization>(previous.PrimaryFontScale, previous.SecondFontScale, previous.ThirdFontScale, previous.LineSpacingScale)
            : name.Create<BaseLocalization>(0f, 0f, 0f, 0f);
    }

    public Language Language { get; }

    public LanguageSetup LanguageSetup => file.Setup;

    // Texts that stay on screen while the language changes already carry the scales of the language before.
    public float PrimaryFontScale { get; }
    public float SecondFontScale { get; }
    public float ThirdFontScale { get; }
    public float LineSpacingScale { get; }

    public bool EasternLanguage => Language is Language.CHINESE or Language.JAPANESE or Language.KOREAN;

    private string Text([CallerMemberName] string name = "")
    {
        var text = file.Texts.GetValueOrDefault(name, "");
        return text.Contains('{') ? file.Texts[name] = Fill(text, Value) : text;
    }

    private string Value(string name) => name switch
    {
        nameof(HighestGameNumber) => NumbersFormat(HighestGameNumber),
        nameof(ShareLink) => ShareLink(),
        nameof(AutoMoveFromWasteToEmptyPileText) => AutoMoveFromWasteToEmptyPileText(),
        "PrivacyPage" => Settings.Current.PrivacyPolicyAddress,
        "WebSite" => Shown(Uri.TryCreate(Settings.Current.WebSite, UriKind.Absolute, out var site) ? site.Host : Settings.Current.WebSite),
        "ContactAddress" or "SupportAddress" => Shown(Settings.Current.SupportMail),
        "PrivacyAddress" => Shown(Settings.Current.PrivacyMail),
        _ => Text(name),
    };

    // A sentence needs something in the place of an address that isn't set.
    private string Shown(string address) => address.Length > 0 ? address : AppTitle;

    /// <summary>Puts the value of each {name} in its place.</summary>
    private static string Fill(string text, Func<string, string> value)
    {
        var filled = new StringBuilder();
        for (var position = 0; position < text.Length;)
        {
            var start = text.IndexOf('{', position);
            if (start < 0) return filled.Append(text, position, text.Length - position).ToString();
            var end = text.IndexOf('}', start);
            filled.Append(text, position, start - position).Append(value(text[(start + 1)..end]));
            position = end + 1;
        }
        return filled.ToString();
    }

    private string Name<T>(T row, int form = 0) where T : struct, Enum => file.Name(typeof(T).Name, row.ToString(), form);

    private float Layout(float usual, [CallerMemberName] string name = "") =>
        file.Layout(name) is [var own] ? own : usual;

    private int Layout(int usual, [CallerMemberName] string name = "") => (int)Layout((float)usual, name);

    private bool Layout(bool usual, [CallerMemberName] string name = "") => Layout(usual ? 1f : 0f, name) != 0;

    private Vector2 Layout(Vector2 usual, [CallerMemberName] string name = "") =>
        file.Layout(name) is [var x, var y] ? new Vector2(x, y) : usual;

    private Padding Layout(Padding usual, [CallerMemberName] string name = "") =>
        file.Layout(name) is [var left, var top, var right, var bottom] ? new Padding(left, top, right, bottom) : usual;
}
