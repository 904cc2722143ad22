using System.Globalization;

namespace Calyra.Solitaire;

// Data files and classes hold everything as one reads it. Languages that run from right to left store it in another
// order, in which text fields can place one character beside the other.
public abstract partial class BaseLocalization
{
    /// <summary>Between a text as one reads it and as the language stores it; done twice, it gives the text back.</summary>
    protected virtual string Stored(string text) => text;

    /// <summary>
    /// Puts texts of the language and numbers into a sentence, which is written here as one reads it. A number can ask
    /// for its groups {count:N} or be a time, in minutes {seconds:T} or in hours {seconds:H}.
    /// </summary>
    public string Compose(FormattableString sentence) => Stored(sentence.ToString(new Pieces(this)));

    /// <summary>Texts of the language under one another.</summary>
    public string Lines(IEnumerable<string> texts, string between = "\n") => Stored(string.Join(between, texts.Select(Stored)));

    public string FirstLine(string text) => Stored(Stored(text).Split('\n')[0]);

    /// <summary>A text of one line stays as it is.</summary>
    public string AfterFirstLine(string text) => Stored(Stored(text) is var read && read.IndexOf('\n') is var end and > 0 ? read[(end + 1)..] : read);

    /// <summary>What a text field has to show for a stored text.</summary>
    /// <param name="fromRight">The field places its characters from the right.</param>
    public virtual string CorrectLetters(string text, bool fromRight) => text;

    private sealed class Pieces(BaseLocalization language) : IFormatProvider, ICustomFormatter
    {
        public object? GetFormat(Type? type) => type == typeof(ICustomFormatter) ? this : null;

        public string Format(string? format, object? piece, IFormatProvider? provider) => piece switch
        {
            string text => language.Stored(text),
            // Numbers grouped by blanks begin with one, which belongs to bare numbers.
            int number when format == "N" => language.NumbersFormat(number).TrimStart(),
            int seconds when format == "T" => CalyraCommon.ConvertTimeFromSecondsToMMSS(seconds),
            int seconds when format == "H" => CalyraCommon.ConvertTimeFromSecondsToHHMMDD(seconds),
            IFormattable other => other.ToString(format, CultureInfo.InvariantCulture),
            _ => $"{piece}",
        };
    }
}
