using SkiaSharp;

namespace Calyra.Engine;

/// <summary>One horizontal and one vertical value, added.</summary>
public static class TextAlignment
{
    public const int Left = 1;
    public const int Center = 2;
    public const int Right = 4;

    public const int Top = 256;
    public const int Middle = 512;
    public const int Bottom = 1024;

    /// <summary>The first base line lies on the middle of the box.</summary>
    public const int Baseline = 2048;

    /// <summary>The ink itself is centred, whatever letters it consists of.</summary>
    public const int Geometry = 4096;

    /// <summary>Centres what lies between the top of the first capitals and the last base line.</summary>
    public const int Capline = 8192;
}

/// <returns>Null when there is no such picture.</returns>
public delegate Picture? TextPictureFinder(string sheet, string? name, int index);

/// <summary>Everything but the words and the box that decides where the glyphs of a text stand.</summary>
public record struct TextSettings()
{
    public Font Font = Font.Regular;

    /// <summary>Families for characters that languages share but write differently, as Japanese and Chinese do.</summary>
    public string ScriptFamilies = "";

    public float Size = 41;

    /// <summary>Hundredths of the font size, added to what the font asks for.</summary>
    public float LineSpacing;

    /// <inheritdoc cref="LineSpacing"/>
    public float CharacterSpacing;

    /// <summary>Characters stand one by one from the right, in the order of the string: digits and Latin too.</summary>
    public bool RightToLeft;

    public int Alignment = TextAlignment.Center + TextAlignment.Capline;
    public bool Wrap = true;
    public Padding Margins;

    /// <summary>Takes the largest size of the range with which the text fits its box.</summary>
    public bool AutoSize;

    /// <summary>An automatic size goes down to its smallest before a line is broken; otherwise more lines come first.</summary>
    public bool ShrinksFirst;

    public float MinSize = 18;
    public float MaxSize = 72;

    /// <summary>Off for texts from outside, which are shown as they are.</summary>
    public bool Tags = true;

    /// <summary>Gives what the sprite tags name.</summary>
    public TextPictureFinder? Pictures;

    /// <summary>The same text on a screen that is laid out from right to left.</summary>
    internal readonly TextSettings Mirrored() => this with
    {
        Alignment = Has(TextAlignment.Left) ? Alignment + TextAlignment.Right - TextAlignment.Left
            : Has(TextAlignment.Right) ? Alignment + TextAlignment.Left - TextAlignment.Right : Alignment,
        Margins = new Padding(Margins.Right, Margins.Top, Margins.Left, Margins.Bottom),
    };

    internal readonly bool Has(int alignment) => (Alignment & alignment) != 0;
}
