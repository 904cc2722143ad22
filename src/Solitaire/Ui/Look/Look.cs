/*
 * Holds the design values that screens share, as static fields and constants. A Tone has one
 * colour for day and one for dark, while a plain SKColor is the same in both modes. Text styles
 * join a size with a font, and the shadows carry their own opacity for each mode. The Leaf methods
 * turn an area into the outline of a tile.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>Colours, type, spaces, corners and shadows of every screen. Lengths are canvas units.</summary>
public static class Look
{
    /// <summary>The mode all tones follow.</summary>
    public static bool IsDark => ColorMode.IsDark;

    // Colours                                        day        dark
    public static readonly Tone Ink           = new("#1B2238", "#F2EDE3");
    public static readonly Tone Ink2          = new("#586079", "#A9B1C7");
    public static readonly Tone Paper         = new("#F5F1E9", "#141926");
    public static readonly Tone Card          = new("#FFFFFF", "#1F2638");
    public static readonly Tone Sunk          = new("#EBE5D9", "#10141F");
    public static readonly Tone Line          = new("#E3DCCD", "#313A52");
    public static readonly Tone Brand         = new("#0E6B6E", "#5CCDBF");
    /// <summary>
    /// Ink for text on Brand. Brand is deep by day and bright in the dark, so its ink turns from
    /// white to nearly black; change the two together.
    /// </summary>
    public static readonly Tone BrandInk      = new("#FFFFFF", "#0C2526");
    public static readonly Tone Soft          = new("#DCEDEA", "#1E3C42");
    /// <summary>
    /// The same in both modes, and so is the ink that lies on it.
    /// </summary>
    public static readonly Tone Accent        = new("#F9BE45", "#F9BE45");
    public static readonly Tone AccentInk     = new("#33230A", "#33230A");
    public static readonly Tone Accent2       = new("#EFA024", "#D99A2B");
    public static readonly Tone Violet        = new("#5B4FA6", "#A99DF0");
    public static readonly Tone SoftViolet    = new("#E9E5F8", "#2E2B52");
    public static readonly Tone Danger        = new("#C22343", "#FF8296");
    public static readonly Tone DangerInk     = new("#FFFFFF", "#3A0712");
    public static readonly Tone Good          = new("#23804F", "#6FD39C");
    public static readonly Tone Off           = new("#BDB7AA", "#4A546E");
    public static readonly Tone Disabled      = new("#E9E4DA", "#262E42");
    public static readonly Tone DisabledInk   = new("#69655A", "#949DB5");
    public static readonly Tone HeadTop       = new("#176164", "#1F2B3F");
    public static readonly Tone HeadBottom    = new("#0E4650", "#171E2E");
    /// <summary>
    /// Eight digits, the first two for opacity: 85 is 133 of 255, about 0.52, and 9E about 0.62, so
    /// the dark mode covers more.
    /// </summary>
    public static readonly Tone Scrim         = new("#850A1422", "#9E04060C");
    public static readonly Tone ShadowColor   = new("#1B2238", "#000000");

    /// <summary>The ground of everything that lies on the table; text on it is white.</summary>
    public static readonly SKColor Glass       = SKColor.Parse("#06141F").Faded(0.46f);
    /// <summary>
    /// The colour of Glass, but denser: 0.82 against 0.46.
    /// </summary>
    public static readonly SKColor GlassNotice = SKColor.Parse("#06141F").Faded(0.82f);

    /// <summary>Long piles reach under the bar: its signs must stay readable on white cards.</summary>
    public static readonly SKColor GlassBar    = SKColor.Parse("#06141F").Faded(0.94f);

    /// <summary>The ground of panels that stand on the table when a game is over.</summary>
    public static readonly SKColor PanelOnTable = SKColor.Parse("#061822");

    /// <summary>
    /// Suit colours don't follow the mode. SuitBlack has the digits of Ink by day but stays dark
    /// when Ink turns light.
    /// </summary>
    public static readonly SKColor SuitRed   = SKColor.Parse("#D81E3F");
    public static readonly SKColor SuitBlack = SKColor.Parse("#1B2238");

    /// <summary>
    /// Repeats the digits of Accent as a plain colour, so a change to one doesn't reach the other.
    /// </summary>
    public static readonly SKColor HintCard   = SKColor.Parse("#F9BE45");
    public static readonly SKColor HintTarget = SKColor.Parse("#7FE3D4");

    // Grounds of the leaf tiles behind white icons
    public static readonly SKColor TileDaily      = SKColor.Parse("#E8743B");
    /// <summary>
    /// The digits of Violet by day, but fixed: the icon on it is white in both modes, so the ground
    /// mustn't turn light.
    /// </summary>
    public static readonly SKColor TileJourneys   = SKColor.Parse("#5B4FA6");
    public static readonly SKColor TileLadder     = SKColor.Parse("#2F7DB5");
    public static readonly SKColor TileStories    = SKColor.Parse("#C6496F");
    public static readonly SKColor TileStatistics = SKColor.Parse("#1B8079");
    public static readonly SKColor TileTrophies   = SKColor.Parse("#C08416");
    public static readonly SKColor TileThemes     = SKColor.Parse("#8A4FA3");
    public static readonly SKColor TileOptions    = SKColor.Parse("#56647F");
    public static readonly SKColor TileHelp       = SKColor.Parse("#3B8A52");

    // Type
    public static readonly TextStyle Celebration = new(112, Font.Display);
    public static readonly TextStyle Title       = new(56, Font.Display);
    public static readonly TextStyle Heading     = new(48, Font.Display);
    public static readonly TextStyle BigNumber   = new(66, Font.Display);
    public static readonly TextStyle Score       = new(46, Font.Bold);
    public static readonly TextStyle Button      = new(45, Font.Bold);
    public static readonly TextStyle Row         = new(41, Font.Regular);
    public static readonly TextStyle BoldRow     = new(41, Font.Bold);
    public static readonly TextStyle MenuRow     = new(43, Font.Bold);
    public static readonly TextStyle Section     = new(37, Font.Bold);
    public static readonly TextStyle TileName    = new(35, Font.Bold);
    public static readonly TextStyle Note        = new(33, Font.Regular);
    public static readonly TextStyle Value       = new(38, Font.Regular);
    public static readonly TextStyle MenuBar     = new(33, Font.Bold);
    public static readonly TextStyle Label       = new(30, Font.Regular);
    public static readonly TextStyle Badge       = new(30, Font.Bold);

    /// <summary>
    /// The smallest styles above, Label and Badge, have 30 and so keep just over this limit.
    /// </summary>
    public const float SmallestText = 29;

    // Spaces
    public const float Space1 = 12, Space2 = 24, Space3 = 36, Space4 = 48;
    /// <summary>
    /// The success panel of the lessons takes PanelEdge as its padding, so a change here moves its
    /// content too.
    /// </summary>
    public const float WindowEdge = 40, PanelEdge = 48, BetweenGroups = 28;
    public const float SmallestTouch = 88;

    // Corners
    public const float PopupRadius = 60, SheetRadius = 52, LargeGroupRadius = 44, GroupRadius = 36, SwatchRadius = 32;

    // Shadows                                           inset down blur  day    dark
    public static readonly Shadow[] GroupShadow    = [new(0,   3,   6,    0.10f, 0.30f)];
    /// <summary>
    /// By day the shadow has an opacity of 0.10, in the dark 0.30, since a faint one would be lost
    /// on dark ground. Readonly guards only the array itself: its elements are shared and mustn't
    /// be overwritten.
    /// </summary>
    public static readonly Shadow[] PopupShadow    = [new(10,  26,  34,   0.34f, 0.34f), new(4, 8, 9, 0.22f, 0.22f)];
    /// <summary>
    /// Equal opacities make this shadow independent of the mode.
    /// </summary>
    public static readonly Shadow[] ButtonShadow   = [new(4,   12,  9,    0.18f, 0.18f)];
    /// <summary>
    /// The only one that is moved sideways, 20 to the right, and not down.
    /// </summary>
    public static readonly Shadow[] SideMenuShadow = [new(0,   0,   30,   0.50f, 0.50f, Right: 20)];

    /// <summary>Three wide corners and a tight one at the lower right: the shape of tiles and calendar days.</summary>
    public static SKPath Leaf(SKRect area)
    {
        // The corners follow the shorter side, so they keep their look on long tiles: an area of
        // 100 by 60 gets wide corners of 18 and a tight one of 6.6.
        var side = MathF.Min(area.Width, area.Height);
        return Leaf(area, 0.30f * side, 0.11f * side);
    }

    /// <summary>
    /// For callers that set the corners themselves, in the same units as the area.
    /// </summary>
    public static SKPath Leaf(SKRect area, float wideCorner, float tightCorner)
    {
        var (wide, tight) = (new SKPoint(wideCorner, wideCorner), new SKPoint(tightCorner, tightCorner));
        using var leaf = new SKRoundRect();
        // Skia takes the radii clockwise from the upper left, so the third is the lower right
        // corner. Another order would turn the leaf.
        leaf.SetRectRadii(area, [wide, wide, tight, wide]);
        // The round rectangle is disposed on return, so its outline must be added to the path
        // before that.
        return CanvasDrawing.Path(path => path.AddRoundRect(leaf));
    }
}
