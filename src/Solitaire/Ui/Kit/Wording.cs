using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// Keeps a text in the current language. Sizes are adapted exactly once for each language, as they multiply; what a
/// text says may change as often as it likes.
/// </summary>
public sealed class Wording : Component
{
    /// <summary>Still smaller words would be harder to read than one more line.</summary>
    public const float MostShrinking = 0.8f;

    private Func<string> words = () => "";
    private Language? language;

    public Text Field { get; private set; } = null!;

    /// <summary>Long words may become smaller before they break.</summary>
    public bool Shrinks { get; init; } = true;

    /// <summary>Numbers and names run from left to right in every language.</summary>
    public bool IsNumber
    {
        get;
        set
        {
            field = value;
            if (language is not null) Refresh();
        }
    }

    private static BaseLocalization Localization => Singletons.Instance.UIManager.Localization;

    /// <summary>Changes the marks that the language has put into the text, which are meant for another ground.</summary>
    public Func<string, string>? Marks { get; set; }

    /// <summary>Some languages begin short numbers with a blank, which would move them out of the middle.</summary>
    private string Words => IsNumber ? words().TrimStart() : words();

    public void Say(Func<string> newWords)
    {
        words = newWords;
        Refresh();
    }

    /// <summary>Asks anew what to say.</summary>
    public void Refresh()
    {
        if (language != Localization.Language)
        {
            ChangeLanguage();
            return;
        }
        CalyraCommon.ChangeTextOfField(Field, Words, IsNumber);
        ChangeMarks();
    }

    public void ChangeLanguage()
    {
        Field ??= Node.Get<Text>()!;
        if (language == Localization.Language)
        {
            Refresh();
            return;
        }
        // A field that lived through a change still has the size of the language before.
        var type = language is null ? FontType.PRIMARY_INSTANTIATED : FontType.PRIMARY;
        language = Localization.Language;
        CalyraCommon.SetTextField(Field, new LocalizationText(Words, type, IsNumber));
        ChangeMarks();
        SetSize(Field.Size);
    }

    private void ChangeMarks()
    {
        if (Marks is not null) Field.Content = Marks(Field.Content);
    }

    public void SetSize(float size)
    {
        (Field.Size, Field.MaxSize, Field.MinSize) = (size, size, size * MostShrinking);
        Field.AutoSize = Shrinks;
    }
}
