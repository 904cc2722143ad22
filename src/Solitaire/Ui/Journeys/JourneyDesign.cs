/*
 * Keeps one design for each journey, with four colours and the pictures that are drawn in them,
 * and hands it out by id through Of. The designs are built together, once, when the static fields
 * are set, and are shared afterwards. The constructor reads the colours first, because the
 * grounds, the lock, the check and the tiles depend on them. Lists by stage have the order of
 * Metals.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The colours and pictures of one journey.</summary>
public sealed class JourneyDesign
{
    /// <summary>What darkens every journey's colour.</summary>
    public static readonly SKColor Night = SKColor.Parse("#0B1230");

    /// <summary>
    /// This and Night must stand above All. Static fields are set from top to bottom, and filling
    /// All runs the constructor, which reads both; below it they would still be unset.
    /// </summary>
    private static readonly string[] Metals = ["bronze", "silver", "gold"];

    /// <summary>
    /// The ids have gaps: there is no 1 and no 6. A repeated id makes ToDictionary throw, and then
    /// the whole type can't be used.
    /// </summary>
    private static readonly Dictionary<int, JourneyDesign> All = new JourneyDesign[]
    {
        //      overlay completed lock    locked badge
        new(0, "#1F6AA8 #FFD27A #A9D6F7 #174B78"),
        new(2, "#0F7085 #7FF0DC #9FE6E6 #0B4D60"),
        new(3, "#3D5CB8 #BFE9FF #C4D2FF #2B4189"),
        new(4, "#A8452F #FFC98A #FFCDB6 #742E2C"),
        new(5, "#1F7A55 #FFD45E #A6E8C4 #14553F"),
        new(7, "#5B3DAE #FF9AD0 #D3C2FF #3F2A7E"),
    }.ToDictionary(design => design.JourneyId);

    private JourneyDesign(int journeyId, string colors)
    {
        // The string must hold exactly four colours in the order of the heading above the table.
        // Any other count throws.
        JourneyId = journeyId;
        (Overlay, CompletedOverlay, LockIconOverlay, LockedBadgeOverlay) = Colors.ParseAll(colors) is [var first, var second, var third, var fourth]
            ? (first, second, third, fourth) : throw new FormatException(colors);
        Pattern = Drawings.Whole($"journeys/pattern-{journeyId}");
        LockedKey = Drawings.Whole($"journeys/key-locked-{journeyId}");
        CollectedKey = Drawings.Whole($"journeys/key-collected-{journeyId}");
        // Postcards are named by the stage's number and badges by its metal: the silver stage of
        // journey 2 uses postcard-2-1 and badge-silver-in-2.
        Postcards = [.. Metals.Select((_, stage) => Drawings.Whole($"journeys/postcard-{journeyId}-{stage}"))];
        BadgesIn = [.. Metals.Select(metal => Drawings.Whole($"journeys/badge-{metal}-in-{journeyId}"))];
        BadgesOut = [.. Metals.Select(metal => Drawings.Whole($"journeys/badge-{metal}-out-{journeyId}"))];
        // The design is passed on while it is still being built, so anything a picture reads in
        // its own constructor has to be set above this line.
        FramedPostcards = [.. Metals.Select((_, stage) => new FramedPostcard(this, stage))];
        Headers = [.. Postcards.Select(postcard => new PostcardHeader(postcard))];
        // The share of Night grows from 0.34 to 0.66, so the map gets darker downwards. With both
        // radii 0 this ground is opaque.
        MapGround = new JourneyGround(this, Overlay.Mixed(Night, 0.34f), Overlay.Mixed(Night, 0.66f), 0, 0);
        // Only the upper corners are round, as the head ends in a straight lower edge; the banner
        // below has all four rounded.
        PopupHead = new JourneyGround(this, Overlay.Lighter(0.08f), Overlay, Look.PopupRadius, 0);
        Banner = new JourneyGround(this, Overlay, Overlay.Mixed(Night, 0.22f), Look.PopupRadius, Look.PopupRadius);
        Lock = Drawings.Part("screens/windows", "lock-level", LockWidth, LockHeight).Tinted(LockIconOverlay);
        Check = JourneyStroke.Check(LockedBadgeOverlay);
        // Goes through the enum, so a new look gets its tile without a change here.
        Tiles = Enum.GetValues<JourneyTileLook>().ToDictionary(look => look, look => new JourneyTile(this, look));
    }

    public const float LockWidth = 36, LockHeight = 44;

    /// <summary>For keys and badges, the same in all journeys.</summary>
    public static readonly Picture KeyLock = Drawings.Part("screens/windows", "lock-key", LockWidth, LockHeight);

    /// <summary>
    /// Throws for an id that isn't in the table, such as 1.
    /// </summary>
    public static JourneyDesign Of(int journeyId) => All[journeyId];

    public int JourneyId { get; }
    public SKColor Overlay { get; }
    public SKColor CompletedOverlay { get; }
    public SKColor LockIconOverlay { get; }
    public SKColor LockedBadgeOverlay { get; }

    /// <summary>Seamless, 400 units wide and high.</summary>
    public Picture Pattern { get; }
    public Picture Lock { get; }
    public Picture Check { get; }
    public Picture LockedKey { get; }

    /// <summary>For large signs; on the map a collected key is <see cref="Key"/>.</summary>
    public Picture CollectedKey { get; }
    /// <summary>
    /// The gold badge's sign doubles as the key. The cast needs GOLD to have the same number as
    /// gold's place in Metals, which is 2.
    /// </summary>
    public Picture Key => BadgesIn[(int)JourneyBadgeType.GOLD];

    // One for each stage: bronze, silver, gold.
    public IReadOnlyList<Picture> Postcards { get; }
    public IReadOnlyList<Picture> FramedPostcards { get; }
    public IReadOnlyList<Picture> Headers { get; }

    /// <summary>The sign alone, for a badge that is still to win.</summary>
    public IReadOnlyList<Picture> BadgesIn { get; }

    /// <summary>The whole medal.</summary>
    public IReadOnlyList<Picture> BadgesOut { get; }

    public Picture MapGround { get; }
    public Picture PopupHead { get; }
    public Picture Banner { get; }
    public IReadOnlyDictionary<JourneyTileLook, JourneyTile> Tiles { get; }
}
