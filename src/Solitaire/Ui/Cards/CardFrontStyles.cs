/*
 * Holds the table of card front sets as compact text and turns each row into a CardFrontStyle when
 * the static list is initialized. Row splits the strings and reads the pieces by position, so
 * their order is part of the format. A missing word or an unknown enum name throws during that
 * initialization, which makes the whole class unusable instead of spoiling a single set.
 * CardFrontSet then builds its pictures from the finished list.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The 18 sets of card fronts. Suits and cloths go spade, heart, diamond, club; faces moves the skins and hair that many suits on.</summary>
public static class CardFrontStyles
{
    /// <summary>
    /// List position and id have to agree, because CardFrontSet.Of uses the id as an index: id 7
    /// must be the eighth row. Add new sets at the end, since a row inserted earlier moves the
    /// later ones away from their ids. The first row also styles CardChip, so changing its font,
    /// suit cut or colours changes those chips too.
    /// </summary>
    public static readonly IReadOnlyList<CardFrontStyle> All =
    [
        //  id  name             paper, edge                suits: black, red or all four      cloths                             trim        font       suits  index   centre  pips   ace       disc     court   faces frame
        Row(0,  "Calyra",        "#FFFFFF #FBF8F3 #D9D5CC", "#1B2238 #D81E3F",                 "#34479B #E02846 #F26A33 #187263", "#F9BE45", "display    calyra Corners Cluster Flat   Medallion Circle   Full    0     None"),
        Row(1,  "Grand",         "#FFFFFF #FFFFFF #D9D5CC", "#141A30 #D2122F",                 "#34479B #E02846 #F26A33 #187263", "#F9BE45", "heavy      calyra Grand   Cluster Flat   Medallion Circle   Full    0     None"),
        Row(2,  "Heritage",      "#FFFCF1 #F8EFD9 #DCCFAE", "#1F1B1A #B5121F",                 "#27407F #B5121F #D08A1C #2D5B3C", "#E9B23A", "slab       quill  Classic Classic Flat   Ring      Circle   Tone    1     None"),
        Row(3,  "Pure",          "#FFFFFF #FFFFFF #E3E5EA", "#23262E #DB3244",                 "#34479B #E02846 #F26A33 #187263", "#F9BE45", "medium     calyra Corners Single  Flat   Plain     Circle   Duo     0     None"),
        Row(4,  "Quartet",       "#FFFFFF #FBF8F3 #D9D5CC", "#1A1F2E #D3202F #1565C8 #0B7A43", "#3A4259 #D3202F #1F74DB #15854C", "#F9BE45", "display    calyra Corners Cluster Half   Ring      Circle   Tone    3     None"),
        Row(5,  "Peony",         "#FFF7F8 #FDE6EA #F0C9D3", "#4A1B4D #C41D5F",                 "#6B3A77 #D2266B #E2557C #3F6E6A", "#F6B9A6", "serif      calyra Corners Cluster Flat   Medallion Petal    Tone    2     None"),
        Row(6,  "Lagoon",        "#F6FEFD #DDF3F0 #B7DCD8", "#083E4D #C62E1E",                 "#0F6377 #E8553F #F58A6E #1C8C82", "#FFD27A", "display    calyra Corners Cluster Half   Medallion Circle   Tone    3     None"),
        Row(7,  "Gilded",        "#FFFDF7 #F6EEDC #C9AE6B", "#20201F #A3152A",                 "#2B2B33 #A3152A #8C3B1A #1F4A40", "#D9AE4E", "serifblack quill  Corners Cluster Flat   Rays      Octagon  Tone    2     Deco  #B8923A"),
        Row(8,  "Atelier",       "#FBF7EC #FBF7EC #D8D1BF", "#15171C #D1231A",                 "#1D4FA3 #DE2B1F #EE9A12 #1B7F6B", "#F5B700", "black      block  Corners Cluster Flat   Blocks    Squircle Tone    1     None"),
        Row(9,  "Grove",         "#FAF6EA #EEE7D2 #D2C8A8", "#1D3828 #AE3A18",                 "#33543F #B6401F #C77A25 #5C7A35", "#E4B458", "slab       calyra Corners Cluster Cut    Medallion Circle   Tone    0     None"),
        Row(10, "Sorbet",        "#FFFFFF #F3EEFF #D9CDF6", "#3B2792 #C91B63",                 "#6A4FD3 #EA3D84 #FF7A59 #1FA39A", "#FFCB57", "black      calyra Corners Cluster Half   Medallion Petal    Tone    3     None"),
        Row(11, "Vinyl",         "#FFF6E3 #FBE6C2 #E2C48F", "#3B2417 #B4360D",                 "#5A3A26 #C43E12 #DB9418 #5F7030", "#F2A93B", "heavy      block  Corners Cluster Inline Ring      Squircle Tone    1     None"),
        Row(12, "Woodcut",       "#FDFBF5 #F5F1E6 #1B1B1B", "#191919 #C4161C",                 "#34479B #E02846 #F26A33 #187263", "#E9C46A", "serifblack quill  Corners Cluster Line   Ring      Circle   Engrave 0     Line  #191919"),
        Row(13, "Marquee",       "#FFFFFF #FBF8F3 #C9CCD8", "#1D2A5B #CE1F3A",                 "#2D3F86 #CE1F3A #E4572E #18705F", "#F9BE45", "heavy      calyra Corners Cluster Flat   Medallion Circle   Tone    2     Bar"),
        Row(14, "Glacier",       "#FFFFFF #E4EEFA #BCD0EA", "#173A78 #C21D62",                 "#2456A8 #C21D62 #7B3FB5 #1B7C95", "#9CC7F2", "sans       block  Corners Cluster Facet  Rays      Octagon  Tone    2     None"),
        Row(15, "Velvet",        "#4A1836 #34102A #7C4565", "#F6DFA9 #FB7F97",                 "#8A6A3A #B8365E #D9657F #5C7F6A", "#EBC06A", "serif      calyra Corners Cluster Flat   Medallion Circle   Tone    1     Line  #A77A4E"),
        Row(16, "Grand Quartet", "#FFFFFF #FFFFFF #D9D5CC", "#0E1118 #CC0F22 #0B57C2 #06703A", "#3A4259 #CC0F22 #1A6BD8 #128048", "#F9BE45", "black      calyra Grand   Single  Flat   Medallion Circle   Tone    0     Edge"),
        Row(17, "Midnight",      "#363E63 #2A3150 #66719F", "#D6E0FF #FFA8A2",                 "#4A5FA8 #A9425A #B5643F #2F7A6E", "#D9A95B", "display    calyra Corners Cluster Flat   Medallion Circle   Night   0     None"),
    ];

    /// <summary>
    /// The shapes string carries ten words and an optional eleventh. For id 7, words[0] is
    /// serifblack, words[1] quill, words[2] Corners, words[8] the face shift 2, words[9] Deco and
    /// words[10] the frame colour #B8923A. Id 0 stops after None, so its FrameColor becomes
    /// transparent.
    /// </summary>
    private static CardFrontStyle Row(int id, string name, string paper, string suits, string cloths, string trim, string shapes)
    {
        // Three colours are needed, in the order top, bottom, edge.
        var papers = Colors.ParseAll(paper);
        // Give two colours or four. Two are spread as black, red, red, black to fit spade, heart,
        // diamond, club, so id 0 gets #1B2238 for spades and clubs and #D81E3F for hearts and
        // diamonds. Four, as for id 4, are kept in their given order.
        var suitColors = Colors.ParseAll(suits);
        // The columns are padded with runs of spaces; without RemoveEmptyEntries these would yield
        // empty words and shift the positions read below.
        var words = shapes.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // Enum words must match the member names including case. Font and SuitCut stay plain
        // strings and are not checked here: they become the first part of the keys with which
        // CardIndexDrawing.RankPath and CardPips.Sign look up their drawings, so a misspelt one
        // shows only when a card is drawn or measured.
        return new CardFrontStyle
        {
            Id = id,
            Name = name,
            PaperTop = papers[0],
            PaperBottom = papers[1],
            Edge = papers[2],
            SuitColors = suitColors is [var black, var red] ? [black, red, red, black] : suitColors,
            Cloths = Colors.ParseAll(cloths),
            Trim = SKColor.Parse(trim),
            Font = words[0],
            SuitCut = words[1],
            Index = Enum.Parse<CardIndex>(words[2]),
            Centre = Enum.Parse<CardCentre>(words[3]),
            Pips = Enum.Parse<PipStyle>(words[4]),
            Ace = Enum.Parse<AceOrnament>(words[5]),
            Disc = Enum.Parse<CardDisc>(words[6]),
            Dress = Enum.Parse<CourtDress>(words[7]),
            FaceShift = int.Parse(words[8]),
            Frame = Enum.Parse<CardFrame>(words[9]),
            FrameColor = words.Length > 10 ? SKColor.Parse(words[10]) : SKColors.Transparent,
        };
    }
}
