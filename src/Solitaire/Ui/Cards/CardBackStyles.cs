/*
 * Holds the card backs as a table, one Row call for each, with the columns named in the line above
 * them. Row turns the strings of a line into a CardBackStyle when the class is first used, so a
 * colour that SKColor.Parse can't read makes the whole table fail at that point and not just the
 * one back. The last column is a method of CardBackPatterns, which is called later, when CardBack
 * draws.
 */
using Calyra.Engine;
using SkiaSharp;
using static Calyra.Solitaire.CardBackPatterns;

namespace Calyra.Solitaire;

public static class CardBackStyles
{
    /// <summary>
    /// The order of the colours matters, as each pattern uses A to D for parts of its own. Flower
    /// also reads Trim without a check, so its row can't do without one.
    /// </summary>
    public static readonly IReadOnlyList<CardBackStyle> All =
    [
        //  id   name            middle, rim        a, b, c, d                         trim       emblem, its ground          pattern
        Row(300, "Calyra",       "#5B50BC #322A74", "#6A5FCB #8D82EA #C9C2FF",         "#FFBE4D", "",                 Flower),
        Row(301, "Lattice",      "#C32640 #8E1230", "#E4637A #FFD9D6",                 "#FFD9D6", "",                 Lattice),
        Row(302, "Tide",         "#0F5E70 #0B4858", "#1F8798 #5DBFC4 #E9FBF7",         "",        "",                 Scales),
        Row(303, "Sunrise",      "#F7A541 #E0592A", "#F28B36 #FBC15E #FFF0CF",         "#FFF0CF", "star #C9451F",     Sunbeams),
        Row(304, "Peony",        "#FBE3E6 #F6CBD3", "#D2467E #E97FA2 #FFE3A6 #7FB59A", "",        "",                 Blossoms),
        Row(305, "Gilded Fans",  "#1E2427 #121618", "#8E6E33 #C79A45 #E0B65C",         "#E0B65C", "",                 Fans, paper: "#F8F1DF"),
        Row(306, "Atelier",      "#FBF3E0 #FBF3E0", "#1D4FA3 #DE2B1F #F5B700 #FBF3E0", "",        "",                 Tiles),
        Row(307, "Grove",        "#2C4B39 #1F3729", "#4F7B5C #86A878",                 "",        "",                 Wicker),
        Row(308, "Sorbet",       "#FFF7FB #F2E9FF", "#EA3D84 #6A4FD3 #FFB84D #2FB5A8", "",        "",                 Chips),
        Row(309, "Vinyl",        "#FBE6C2 #FBE6C2", "#5A3A26 #C43E12 #F2A93B #FFF0D0", "",        "",                 Arches),
        Row(310, "Marquee",      "#233374 #182456", "#3E55A8 #CE1F3A #FFFFFF",         "",        "",                 Zigzags),
        Row(311, "Glacier",      "#2E6DB4 #173A78", "#1D4A92 #BFE0F7",                 "",        "",                 Crystals),
        Row(312, "Stargazer",    "#2A3A80 #111A44", "#7F93DB #5A6FC0 #FFE2A0",         "#FFE2A0", "star #182358",     Constellations),
        Row(313, "Tartan",       "#1F5A45 #174536", "#0F3340 #B5283A #F2D27A",         "",        "",                 Tartan),
        Row(314, "Labyrinth",    "#F4EFE2 #EAE2CE", "#22577A #8FD3E8",                 "",        "",                 Loops),
        Row(315, "Velvet",       "#5B1D43 #3D122D", "#A5466F #6E2650 #4A1836",         "#EBC06A", "diamond #3D122D",  Cubes),
        Row(316, "Ripple",       "#FFF4E4 #FFE6C6", "#E8553F #F2A35A #1C8C82",         "",        "",                 Rings),
        Row(317, "Midnight",     "#39426C #272E4E", "#5A669C #8C7D68",                 "#D0A566", "moon #272E4E",     MoonsAndStars, paper: "#414A75"),
    ];

    /// <summary>
    /// Paper comes last and has a default, so only rows with tinted paper name it.
    /// </summary>
    private static CardBackStyle Row(int id, string name, string ground, string colors, string trim, string emblem,
        Action<SKCanvas, CardBackStyle> pattern, string paper = "#FFFFFF")
    {
        // Needs two colours, the middle and then the rim; a plain ground repeats the same one, as
        // Atelier does.
        var grounds = Colors.ParseAll(ground);
        var own = Colors.ParseAll(colors);
        // Colours a row leaves out become SKColors.Empty, which is transparent: Lattice gives two,
        // so its C and D would draw nothing visible.
        SKColor Own(int index) => index < own.Length ? own[index] : SKColors.Empty;
        // An emblem is a name and the colour of its ground with one space between: "star #C9451F"
        // gives the Emblem "star" and an EmblemGround of #C9451F. A name without a colour fails at
        // sign[1].
        var sign = emblem.Split(' ');
        return new CardBackStyle
        {
            Id = id,
            Name = name,
            Paper = SKColor.Parse(paper),
            Inner = grounds[0],
            Outer = grounds[1],
            A = Own(0),
            B = Own(1),
            C = Own(2),
            D = Own(3),
            Trim = trim == "" ? null : SKColor.Parse(trim),
            Emblem = emblem == "" ? null : sign[0],
            EmblemGround = emblem == "" ? SKColors.Empty : SKColor.Parse(sign[1]),
            Pattern = pattern,
        };
    }
}
