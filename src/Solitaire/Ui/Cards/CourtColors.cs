/*
 * Builds the table from part names to colours with which a court figure is dyed. For copies the
 * shared colours, lays the nine parts of the suit's rows over them and then lets the style's dress
 * overwrite some through Dress or Dye. Later writes win, so the order of these steps decides the
 * result. Each call fills a new dictionary, so what a caller changes in it does not reach the
 * static tables.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The colours of a court figure's parts in each set; a 2 at the end means the shaded half.</summary>
internal static class CourtColors
{
    /// <summary>
    /// In the order of the colours in each row of Suits. The first four are clothing and the rest
    /// belong to the face, a split at index 4 that For relies on.
    /// </summary>
    private static readonly string[] Parts = ["cloth", "cloth2", "second", "second2", "skin", "skin2", "hair", "hair2", "lip"];

    /// <summary>
    /// Indexed by DesignOrder. Each row needs a colour for every entry of Parts, or the loop in For
    /// runs past its end.
    /// </summary>
    private static readonly SKColor[][] Suits =
    [
        Colors.ParseAll("#34479B #233172 #9DBBFF #7396EC #F7CFAE #E4AC86 #473C5E #342B48 #B8434A"), // spade
        Colors.ParseAll("#E02846 #B3143A #FFC2B5 #F79C8F #FFDCC3 #F3B799 #8E3D22 #6F2C17 #C92B45"), // heart
        Colors.ParseAll("#F26A33 #CE4C1D #FFDF94 #F8C25C #E5AD7C #CC8C5A #5E3420 #472514 #A83A2C"), // diamond
        Colors.ParseAll("#187263 #0E5249 #A5E3C4 #74C9A4 #A9693F #8B5130 #2C2326 #1D1719 #6E2B26"), // club
    ];

    private static readonly Dictionary<string, SKColor> Shared = new()
    {
        ["ink"] = SKColor.Parse("#1B2238"),
        ["fur"] = SKColor.Parse("#FFFFFF"), ["fur2"] = SKColor.Parse("#DDE3F3"),
        ["trim"] = SKColor.Parse("#F9BE45"), ["trim2"] = SKColor.Parse("#DE9526"),
        ["steel"] = SKColor.Parse("#C9D3EA"), ["steel2"] = SKColor.Parse("#93A3C9"),
        ["wood"] = SKColor.Parse("#B9793A"), ["leaf"] = SKColor.Parse("#3C9A6B"),
    };

    private static readonly SKColor TrimShade = SKColor.Parse("#5A2A00");

    public static Dictionary<string, SKColor> For(CardFrontStyle style, Suit suit)
    {
        var colors = new Dictionary<string, SKColor>(Shared);
        var own = Suits[suit.DesignOrder()];
        // A shift of 1 gives a spade (row 0) the skin, hair and lips of the heart row; the
        // remainder takes a club (3 + 1) back to row 0.
        var face = Suits[(suit.DesignOrder() + style.FaceShift) % 4];
        for (var i = 0; i < Parts.Length; i++) colors[Parts[i]] = i < 4 ? own[i] : face[i];

        switch (style.Dress)
        {
            case CourtDress.Tone:
                Dress(colors, style, suit);
                break;
            case CourtDress.Night:
                // Only values of existing keys are set, which a .NET dictionary allows while its
                // keys are walked; adding a key here would throw. Dress and the fur lines come
                // afterwards, so their parts stay free of the paper's tint.
                foreach (var part in colors.Keys) colors[part] = colors[part].Mixed(style.PaperBottom, 0.26f);
                Dress(colors, style, suit);
                colors["fur"] = SKColor.Parse("#C9CEE3");
                colors["fur2"] = SKColor.Parse("#A3ABC8");
                break;
            case CourtDress.Duo:
                Dye(colors, style, style.SuitColor(suit), "ink lip leaf wood cloth:0 hair:12 trim:62 trim2:48 second:78 second2:66 skin:90 skin2:78 steel:78 steel2:66 fur:100 fur2:90");
                // The list above leaves these two out; without this line they would keep the
                // colours of the suit's rows.
                colors["cloth2"] = colors["hair2"] = style.SuitColor(suit).Darker(0.24f);
                break;
            case CourtDress.Engrave:
                Dye(colors, style, style.SuitColor(suit), "lip cloth wood leaf:100 skin:100 hair:100 fur:100 steel:100 second:100 skin2:86 fur2:86 hair2:80 steel2:80 second2:72");
                colors["cloth2"] = style.SuitColor(suit).Darker(0.28f);
                colors["ink"] = style.FrameColor;
                colors["trim"] = style.Trim;
                colors["trim2"] = style.Trim.Mixed(TrimShade, 0.12f);
                break;
        }
        return colors;
    }

    /// <summary>
    /// Replaces clothing and trim only, with all four cloth tones derived from one colour; skin,
    /// hair, lip and ink stay as they were.
    /// </summary>
    private static void Dress(Dictionary<string, SKColor> colors, CardFrontStyle style, Suit suit)
    {
        var cloth = style.Cloth(suit);
        colors["cloth"] = cloth;
        colors["cloth2"] = cloth.Darker(0.24f);
        colors["second"] = cloth.Lighter(0.66f);
        colors["second2"] = cloth.Lighter(0.48f);
        colors["trim"] = style.Trim;
        colors["trim2"] = style.Trim.Mixed(TrimShade, 0.25f);
    }

    /// <summary>Parts as one colour, each so many per cent towards the paper.</summary>
    private static void Dye(Dictionary<string, SKColor> colors, CardFrontStyle style, SKColor color, string parts)
    {
        foreach (var part in parts.Split(' '))
        {
            // "trim:62" gives trim and 0.62; "ink" has no colon and gets 0. Names are not checked,
            // so a misspelt one adds a key and leaves the intended part unchanged.
            var (name, per) = part.Split(':') is [var first, var second] ? (first, int.Parse(second)) : (part, 0);
            colors[name] = style.Pale(color, per / 100f);
        }
    }
}
