using System.Runtime.CompilerServices;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The pictures that texts name in their sprite tags.</summary>
internal static class TextSprites
{
    private const string Themes = "icoThemes";

    private static readonly Picture[] Ranks = [.. Enum.GetValues<Rank>().Select(rank => new CardChip(rank, null))];

    private static readonly Picture[] Cards =
        [.. Enum.GetValues<Suit>().SelectMany(suit => Enum.GetValues<Rank>().Select(rank => new CardChip(rank, suit)))];

    /// <summary>Those that have a sheet of their own.</summary>
    private static readonly Dictionary<string, Picture> Signs = new(StringComparer.OrdinalIgnoreCase)
    {
        ["icoSuitHeartRed"] = new SuitSign(Suit.HEART), ["icoSuitClubBlack"] = new SuitSign(Suit.CLUB),
        ["icoSuitDiamondRed"] = new SuitSign(Suit.DIAMOND), ["icoSuitSpadeBlack"] = new SuitSign(Suit.SPADE),
        ["icoPlaneYellow"] = Token(0), ["icoCakeYellow"] = Token(1), ["icoFishYellow"] = Token(2), ["icoPenguinYellow"] = Token(3),
        ["icoHarpYellow"] = Token(4), ["icoLeafYellow"] = Token(5), ["icoPawYellow"] = Token(6), ["icoRocketYellow"] = Token(7),
        [Themes] = new ThemesSign(),
    };

    /// <summary>They are the same for every game and every thread.</summary>
    [ModuleInitializer]
    internal static void Register() => TextPictures.Find = Find;

    private static Picture? Find(string sheet, string? name, int index) => sheet switch
    {
        "journeyExplanationRankCards" => Ranks.ElementAtOrDefault(index),
        "journeyExplanationSpecificCards" => Cards.ElementAtOrDefault(index),
        // Scripts had theme signs of their own.
        _ => Signs.GetValueOrDefault(sheet.StartsWith(Themes, StringComparison.OrdinalIgnoreCase) ? Themes : sheet),
    };

    private static SvgPicture Token(int journey) => Drawings.Whole($"journeys/token-{journey}");
}

/// <summary>A card no higher than a line of text: its rank, and its suit when one is meant.</summary>
internal sealed class CardChip(Rank rank, Suit? suit) : Picture
{
    private const float Height = 100, Edge = 13, Letter = 60, Gap = 9, Sign = 54;

    private static readonly CardFrontStyle Style = CardFrontStyles.All[0];

    private float LetterWidth => CardIndexDrawing.RankPath(Style, rank).TightBounds.Right * Letter / 100;

    public override SKSize Size => new(Math.Max(76, 2 * Edge + LetterWidth + (suit is { } shown ? Gap + SignWidth(shown) : 0)), Height);

    private static float SignWidth(Suit suit) => CardPips.Sign(Style.SuitCut, suit).TightBounds.Width * Sign / 100;

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        canvas.Scale(size.Height / Height);
        var width = size.Width * Height / size.Height;
        var paper = SKRect.Create(1, 1, width - 2, Height - 2);
        canvas.FillRect(paper, Style.PaperTop, 17);
        canvas.StrokeRect(paper, Style.Edge, 3, 17);

        var color = suit is { } colored ? Style.SuitColor(colored) : Look.SuitBlack;
        var left = (width - LetterWidth - (suit is { } counted ? Gap + SignWidth(counted) : 0)) / 2;
        canvas.Translate(left, (Height + Letter) / 2);
        canvas.Save();
        canvas.Scale(Letter / 100);
        canvas.Fill(CardIndexDrawing.RankPath(Style, rank), color);
        canvas.Restore();
        if (suit is not { } sign) return;
        canvas.Translate(LetterWidth + Gap + SignWidth(sign) / 2, -Letter / 2);
        canvas.Scale(Sign / 100);
        canvas.Fill(CardPips.Sign(Style.SuitCut, sign), color);
    }
}

/// <param name="color">That of the suit when none is given, as legible as the words around it.</param>
internal sealed class SuitSign(Suit suit, SKColor? color = null) : Picture
{
    private static readonly Tone Red = new(Look.SuitRed, Look.Danger.Dark), Black = new(Look.SuitBlack, Look.Ink.Dark);

    public override SKSize Size => new(100, 100);

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        canvas.Translate(size.Width / 2, size.Height / 2);
        canvas.Scale(size.Height / 112);
        canvas.Fill(CardPips.Sign("calyra", suit), color ?? (suit is Suit.HEART or Suit.DIAMOND ? Red : Black));
    }
}

/// <summary>The sign that leads to the themes in the menu.</summary>
internal sealed class ThemesSign : Picture
{
    private static readonly Plate Tile = Plate.Of(new PlateStyle(Look.TileThemes) { Shape = PlateShape.Leaf });

    public override SKSize Size => new(100, 100);

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        Tile.Draw(canvas, size);
        canvas.Translate(size.Width * 0.19f, size.Height * 0.19f);
        Icons.Get("palette").Draw(canvas, new SKSize(size.Width * 0.62f, size.Height * 0.62f));
    }
}
