/*
 * Lays out texts in a world without a screen and checks the result by the glyph boxes, line
 * breaks, sizes and families. Most tests call Show to build a text and Lines to turn its glyphs
 * back into a string, with a bar between the lines. Widths are mostly measured with the same font
 * instead of written down, so the expectations don't hang on exact glyph widths.
 */
using System.Numerics;
using System.Text;
using SkiaSharp;

namespace Calyra.Engine.Tests;

public sealed class TextTests
{
    private readonly World world = new(new ManualClock());

    /// <summary>
    /// The box lies around zero with y pointing up, so by default its edges are at -500 and 500
    /// across and -200 and 200 in height; the expected positions below rest on that.
    /// </summary>
    private Text Show(string content, float width = 1000, float height = 400, Action<Text>? configure = null)
    {
        var text = new Node("Text", world.Root) { Size = new Vector2(width, height) }.Add<Text>();
        text.Content = content;
        configure?.Invoke(text);
        return text;
    }

    /// <summary>What stands on the lines, read from left to right.</summary>
    private static string Lines(Text text)
    {
        var lines = new StringBuilder[text.LineCount];
        for (var index = 0; index < lines.Length; index++) lines[index] = new StringBuilder();
        // Sorting by position gives what the eye sees, which differs from string order in text
        // that runs from right to left.
        foreach (var glyph in text.Glyphs.ToArray().Where(glyph => glyph.CodePoint != '\n').OrderBy(glyph => glyph.Box.X))
            lines[glyph.Line].Append(char.ConvertFromUtf32(glyph.CodePoint));
        return string.Join('|', lines.Select(line => line.ToString().Trim()));
    }

    /// <summary>
    /// Some rows turn on one rule: no break after a hyphen between digits, so "3-12" is split as a
    /// word too long; no line begins with an ideographic full stop, which takes the character
    /// before it along; none ends with an opening bracket; and a question mark after a space keeps
    /// its word.
    /// </summary>
    [Theory]
    [InlineData("one two three", "one two", "one two|three")]
    [InlineData("one  two", "one", "one|two")]
    [InlineData("one\n\ntwo\n", "one", "one||two|")]
    [InlineData("on-time game", "on-tim", "on-|time|game")]
    [InlineData("3-12 x", "3-1", "3-1|2 x")]
    [InlineData("WWWWW", "WW", "WW|WW|W")]
    [InlineData("中文字符", "中文", "中文|字符")]
    [InlineData("中文。字", "中文", "中|文。|字")]
    [InlineData("カ「ード", "カー", "カ|「ー|ド")]
    [InlineData("新ゲーム", "新ゲー", "新|ゲーム")]
    [InlineData("한국어 게임", "한국어", "한국어|게임")]
    [InlineData("ce jeu ?", "ce jeu", "ce|jeu ?")]
    public void LinesEndWhereTheScriptAllowsIt(string content, string widest, string lines)
    {
        var width = Show(widest).PreferredWidth;
        Assert.Equal(lines, Lines(Show(content, width)));
        // Without wrapping no character may get lost, not even one of two spaces in a row.
        Assert.Equal(content.Replace("\n", "").Length, Lines(Show(content, width, configure: text => text.Wrap = false)).Replace("|", "").Length);
    }

    [Theory]
    [InlineData("אב 12", "21 בא")]
    [InlineData("אב\nגד", "בא|דג")]
    [InlineData("<size=20>א</size>ב", "בא")]
    public void RightToLeftPlacesEachCharacterInStringOrder(string content, string seen)
    {
        // No reordering takes place here: digits run from right to left like the letters, so "12"
        // is seen as "21".
        var text = Show(content, configure: text => (text.RightToLeft, text.Alignment) = (true, TextAlignment.Right + TextAlignment.Top));
        Assert.Equal(seen, Lines(text));
        Assert.Equal(500, text.Glyphs[0].Box.Right, 0.01f);
    }

    /// <summary>
    /// Numbers and Latin words keep their own direction inside a line that is turned. Arabic
    /// letters also change into their joined forms, where lam and alef become one character, so
    /// four letters end up as three.
    /// </summary>
    [Theory]
    [InlineData("שלב 1,250/3,000 (72%) של Zivodaz Ura!", "!Zivodaz Ura לש (72%) 1,250/3,000 בלש")]
    [InlineData("ב-52 או -52.", ".-52 וא 52-ב")]
    [InlineData("אב 👍", "👍 בא")]
    [InlineData("سلام 13.", ".13 \uFEE1\uFEFC\uFEB3")]
    [InlineData("Dana דנה 7, Ben", "Dana הנד 7, Ben")]
    [InlineData("Zoë (7)", "Zoë (7)")]
    public void LinesFromOutsideAreTurnedIntoTheOrderOfSight(string read, string seen)
    {
        Assert.Equal(seen, ReadingOrder.FromLeft(read));
        // Turning a line twice from the right must give it back unchanged.
        Assert.Equal(read, ReadingOrder.FromRight(ReadingOrder.FromRight(read)));
    }

    [Theory]
    [InlineData("א", "", "Noto Sans Hebrew")]
    [InlineData("\uFEDF", "", "Noto Sans Arabic")]
    [InlineData("直", "", "Noto Sans CJK TC")]
    [InlineData("直", "Noto Sans CJK JP, Yu Gothic UI", "Noto Sans CJK JP")]
    [InlineData("a", "Noto Sans CJK JP", "Noto Sans")]
    public void AScriptIsWrittenInItsOwnFamily(string letter, string first, string family)
    {
        var face = Font.Regular.FaceFor(letter[0], false, first);
        // Glyph 0 is the one a font shows for a missing character.
        Assert.NotEqual(0, face[letter[0]].Id);
        // Which families are installed depends on the machine, so the name is compared only where
        // the family exists.
        if (SKFontManager.Default.FontFamilies.Contains(family)) Assert.Equal(family, face.Typeface.FamilyName);
    }

    /// <summary>
    /// A known tag vanishes even if its value is broken or it closes nothing, and in any case of
    /// letters. What only looks like one, such as "&lt;3" or "&lt;body&gt;", stays as text.
    /// </summary>
    [Theory]
    [InlineData("<b>a<u>b</b>c</u>d", "abcd")]
    [InlineData("</size>a<color=#12>b<size=>c</voffset></sup>", "abc")]
    [InlineData("<SIZE=\"20\">a</Size><Color=yellow>b", "ab")]
    [InlineData("a<b 5 < 6 > 4 <3 <body> <", "a<b 5 < 6 > 4 <3 <body> <")]
    [InlineData("a<sprite=\"none\" name=\"x\">b", "ab")]
    public void TagsAreNeverSeenAndOtherTextIs(string content, string seen)
    {
        Assert.Equal(seen, Lines(Show(content)));
        Assert.Equal(content, Lines(Show(content, 5000, configure: text => text.Tags = false)));
    }

    /// <summary>
    /// Relative sizes count from the size of the text, 40, and not from the tag around them: 50%
    /// inside size 20 gives 20, and +5 inside 60 gives 45. A closing tag ends the last one of its
    /// own kind, even across an open &lt;b&gt;, and a surplus one does nothing.
    /// </summary>
    [Theory]
    [InlineData("a<size=20>b<size=\"50%\">c</size>d</size>e</size>f", "40 20 20 20 40 40")]
    [InlineData("<size=80>a<b></size>b</b><size=60px>c<size=+5>d", "80 40 60 45")]
    [InlineData("<sup>a</sup>b<size=2em>c", "24 40 80")]
    public void EachKindOfTagHasItsOwnStack(string content, string sizes)
    {
        var text = Show(content, configure: text => text.Size = 40);
        // The box height at size 1; dividing a height by it gives the size that glyph was set in.
        var unit = Show("a", configure: text => text.Size = 1).Glyphs[0].Box.Height;
        Assert.Equal(sizes, string.Join(' ', text.Glyphs.ToArray().Select(glyph => MathF.Round(glyph.Box.Height / unit))));
    }

    [Fact]
    public void PicturesStandInTheTextAsCharacters()
    {
        // The sheet name reaches the function as written, so "cards" finds no picture and leaves
        // no gap; the other two tags each become one object replacement character.
        var text = Show("a<sprite=\"cards\" name=\"ace\">b<SPRITE=Cards name=\"ace\"><sprite=\"Cards\" index=12>c",
            configure: text => text.Pictures = (sheet, name, index) => sheet == "Cards" && (name == "ace" || index == 12) ? new Tile() : null);
        Assert.Equal("ab\uFFFC\uFFFCc", Lines(text));
        Assert.Equal(text.Glyphs[2].Box.Right, text.Glyphs[3].Box.Left, 0.01f);
    }

    private sealed class Tile : Picture
    {
        public override SKSize Size => new(10, 20);
        public override void Draw(SKCanvas canvas, SKSize size) { }
    }

    /// <summary>
    /// The margins of 10 and 30 move the edges to -490 and 470, whose middle is -10. A null means
    /// that this side isn't checked.
    /// </summary>
    [Theory]
    [InlineData(TextAlignment.Left, -490, null)]
    [InlineData(TextAlignment.Center, null, null)]
    [InlineData(TextAlignment.Right, null, 470)]
    public void HorizontalAlignmentHeedsTheMargins(int alignment, int? left, int? right)
    {
        var text = Show("Align\nme now", configure: text =>
        {
            text.Alignment = alignment + TextAlignment.Middle;
            text.Margins = new Padding(10, 0, 30, 0);
        });
        var second = text.Glyphs.ToArray().Where(glyph => glyph.Line == 1).ToArray();
        if (left is { } wantedLeft) Assert.Equal(wantedLeft, second[0].Box.Left, 0.01f);
        if (right is { } wantedRight) Assert.Equal(wantedRight, second[^1].Box.Right, 0.01f);
        if (left is null && right is null) Assert.Equal(-10, (second[0].Box.Left + second[^1].Box.Right) / 2, 0.01f);
    }

    [Fact]
    public void VerticalAlignmentFollowsItsValue()
    {
        GlyphBox First(int alignment, string content = "Hx") =>
            Show(content, configure: text => text.Alignment = TextAlignment.Left + alignment).Glyphs[0];

        Assert.Equal(200, First(TextAlignment.Top).Box.Top, 0.01f);
        Assert.Equal(0, First(TextAlignment.Middle).Box.Center.Y, 0.01f);
        Assert.Equal(-200, First(TextAlignment.Bottom).Box.Bottom, 0.01f);
        Assert.Equal(0, First(TextAlignment.Baseline).Baseline, 0.01f);
        // Capline goes by the height of capitals alone, so the tail of the g changes nothing,
        // while Geometry centres the real shapes and lifts the baseline for it.
        Assert.Equal(First(TextAlignment.Capline, "Hx").Baseline, First(TextAlignment.Capline, "Hg").Baseline, 0.01f);
        Assert.True(First(TextAlignment.Geometry, "Hg").Baseline > First(TextAlignment.Geometry, "Hx").Baseline);
    }

    [Fact]
    public void AutomaticSizeIsTheLargestThatFits()
    {
        Text Sized(string content, float height) => Show(content, 300, height, text => (text.AutoSize, text.MinSize, text.MaxSize) = (true, 10, 60));

        Assert.Equal(60, Sized("Hi", 100).SizeInUse);
        var fitted = Sized("Several words on a few lines", 100);
        Assert.InRange(fitted.SizeInUse, 20, 45);
        Assert.False(fitted.Overflows);
        // A single long word is made smaller rather than split, so it stays on one line.
        Assert.Equal("Unbreakablewordthatiswide", Lines(Sized("Unbreakablewordthatiswide", 400)));
        var tooLong = Sized(string.Concat(Enumerable.Repeat("far too long ", 50)), 60);
        // At the least size the search ends, and the text is left to overflow.
        Assert.Equal(10, tooLong.SizeInUse);
        Assert.True(tooLong.Overflows);
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(0.9f, 1)]
    [InlineData(0.7f, 2)]
    public void ATextThatShrinksFirstBreaksOnlyWhenItWouldBeTooSmall(float room, int lines)
    {
        var whole = Show("All the time").PreferredWidth;
        // With a least size of 0.8, room for 0.9 of the width is met by shrinking. Room for 0.7
        // would need a size below that, so the text breaks into two lines and keeps its full size.
        var text = Show("All the time", whole * room, configure: text => (text.AutoSize, text.MinSize, text.MaxSize, text.ShrinksFirst) = (true, 0.8f * text.Size, text.Size, true));
        Assert.Equal(lines, text.LineCount);
        Assert.Equal(lines == 1 ? room * text.MaxSize : text.MaxSize, text.SizeInUse, 0.5f);
    }

    [Theory]
    [InlineData("From the start", 2, "From|the start")]
    [InlineData("From the start", 3, "From|the|start")]
    [InlineData("Restart", 2, "Restart")]
    [InlineData("統計", 1, "統計")]
    public void TheLeastWidthForSomeLinesIsEnoughForThem(string content, int most, string lines)
    {
        var width = Show(content).WidthForLines(most);
        Assert.Equal(lines, Lines(Show(content, width)));
        // Three units less must change the lines, which shows that the width isn't just enough but
        // close to the least.
        Assert.NotEqual(lines, Lines(Show(content, width - 3)));
    }

    [Fact]
    public void KerningSurvivesThatMemoryIsUsedAnew()
    {
        var face = Font.Regular.Main;
        var others = new List<byte[]>();
        for (var left = '!'; left <= '~'; left++)
        {
            // Fills memory with known bytes and keeps every seventh array, so that gaps arise
            // which the forced collections close. A kerning table read from memory that was freed
            // or moved would then give values far outside the range.
            for (var count = 0; count < 100; count++)
            {
                var other = new byte[10_000];
                Array.Fill(other, (byte)count);
                if (count % 7 == 0) others.Add(other);
            }
            if (left % 8 == 0) GC.Collect(2, GCCollectionMode.Forced, blocking: true, compacting: true);
            for (var right = '!'; right <= '~'; right++) Assert.InRange(face.Kerning[left, right], -0.3f, 0.3f);
        }
    }

    [Fact]
    public void SpacingCountsInHundredthsOfTheSize()
    {
        var plain = Show("ab\ncd", configure: text => text.Size = 50);
        var spaced = Show("ab\ncd", configure: text => (text.Size, text.CharacterSpacing, text.LineSpacing) = (50, 10, -20));
        // 10 hundredths of size 50 are 5, added once for two characters, so none follows the last;
        // in the same way -20 takes 10 from the single gap between the lines.
        Assert.Equal(plain.PreferredWidth + 5, spaced.PreferredWidth, 0.01f);
        Assert.Equal(plain.PreferredHeight - 10, spaced.PreferredHeight, 0.01f);
    }
}
