/*
 * Describes one set of card fronts as plain data, with a few values derived from it, and maps
 * suits to the order in which the data lists them. Drawing code asks SuitColor and Cloth rather
 * than indexing the arrays itself, because DesignOrder, not the enum value, gives the place. In
 * IndexDepth the first matching arm wins, so a Grand index with an Edge frame needs 0.29.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>
/// Members of these enums are parsed by name from the rows in CardFrontStyles, so renaming one
/// means changing the rows too.
/// </summary>
public enum CardIndex { Corners, Grand, Classic }
public enum CardCentre { Cluster, Single, Classic }
public enum PipStyle { Flat, Half, Facet, Inline, Line, Cut }
public enum AceOrnament { Medallion, Ring, Rays, Blocks, Plain }
/// <summary>
/// The numeric order counts: CardDiscs uses the value as an index into its outlines.
/// </summary>
public enum CardDisc { Circle, Octagon, Squircle, Petal }
public enum CourtDress { Full, Tone, Duo, Engrave, Night }
public enum CardFrame { None, Line, Deco, Edge, Bar }

/// <summary>Everything in which one set of card fronts differs from another.</summary>
public sealed class CardFrontStyle
{
    public required int Id { get; init; }
    public required string Name { get; init; }

    // Colours, top and bottom of the paper first; suits and cloths go spade, heart, diamond, club
    public required SKColor PaperTop { get; init; }
    public required SKColor PaperBottom { get; init; }
    public required SKColor Edge { get; init; }
    /// <summary>
    /// Needs four entries, as DesignOrder runs from 0 to 3.
    /// </summary>
    public required SKColor[] SuitColors { get; init; }
    public required SKColor[] Cloths { get; init; }
    public required SKColor Trim { get; init; }

    // Shapes
    public required string Font { get; init; }
    public required string SuitCut { get; init; }
    public required CardIndex Index { get; init; }
    public required CardCentre Centre { get; init; }
    public required PipStyle Pips { get; init; }
    public required AceOrnament Ace { get; init; }
    public required CardDisc Disc { get; init; }
    public required CourtDress Dress { get; init; }
    public required int FaceShift { get; init; }
    public required CardFrame Frame { get; init; }
    /// <summary>
    /// Used by Line and Deco; Edge and Bar take the suit's colour instead.
    /// </summary>
    public required SKColor FrameColor { get; init; }

    /// <summary>In card heights: what a covered card has to show, so that rank and suit stay whole.</summary>
    public float IndexDepth => (Index, Frame) switch
    {
        (CardIndex.Classic, _) => 0.30f,
        (CardIndex.Grand, _) => 0.29f,
        (_, CardFrame.Bar) => 0.25f,
        (_, CardFrame.Deco) => 0.22f,
        _ => 0.21f,
    };

    /// <summary>
    /// Dark means a channel average below 128: #363E63 sums to 54 + 62 + 99 = 215, under 384.
    /// </summary>
    public bool IsOnDarkPaper => PaperTop.Red + PaperTop.Green + PaperTop.Blue < 3 * 128;
    public bool IsGlowing => Dress == CourtDress.Night;
    public bool IsHairFine => Font is "serif" or "serifblack";

    public SKColor SuitColor(Suit suit) => SuitColors[suit.DesignOrder()];
    public SKColor Cloth(Suit suit) => Cloths[suit.DesignOrder()];
    /// <summary>
    /// Mixes with the set's own paper, so on a dark set the partner is dark rather than white.
    /// </summary>
    public SKColor Pale(SKColor color, float part) => color.Mixed(PaperTop, part);
}

public static class SuitDrawings
{
    private static readonly string[] Names = ["spade", "heart", "diamond", "club"];

    /// <summary>
    /// The last arm takes whatever is not one of the first three, so clubs get 3.
    /// </summary>
    public static int DesignOrder(this Suit suit) => suit switch { Suit.SPADE => 0, Suit.HEART => 1, Suit.DIAMOND => 2, _ => 3 };

    public static string DrawingName(this Suit suit) => Names[suit.DesignOrder()];
}
