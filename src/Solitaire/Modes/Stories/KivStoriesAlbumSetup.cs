using System.Collections.Immutable;
using static Calyra.Solitaire.KivStoriesAlbumTitle;

namespace Calyra.Solitaire;

/// <summary>One album of six pictures.</summary>
/// <param name="CardsPiecesRevealOrder">For each picture the order in which its six squares are uncovered.</param>
public sealed record KivStoriesAlbumSetup(KivStoriesAlbumTitle AlbumTitle, IReadOnlyList<IReadOnlyList<int>> CardsPiecesRevealOrder)
{
    /// <summary>Of a picture; the squares are numbered row by row from the upper left.</summary>
    public const int PiecesOfCard = 6;

    public const int CardsOfAlbum = 6;

    /// <summary>In the order in which they are collected.</summary>
    public static readonly ImmutableArray<KivStoriesAlbumSetup> All =
    [
        Album(NEW_FRIEND,        "124035 341052 251043 145320 512043 041352"),
        Album(HOME_SWEET_HOME,   "210435 135420 215304 103425 154302 253104"),
        Album(KIV_AND_THE_BEAR,  "410523 250431 012543 450123 531420 014532"),
        Album(PERFECT_WEEKEND,   "231054 125034 052314 210543 451302 140532"),
        Album(DETECTIVE_KIV,     "521034 201543 043152 531024 531420 543210"),
        Album(DINNER_FOR_TWO,    "435210 012345 012345 514302 504123 541302"),
        Album(KIV_IN_SPACE,      "251403 503142 051324 502143 314052 054123"),
        Album(BACK_TO_CHILDHOOD, "045213 012345 542130 241305 123504 241053"),
        Album(THE_RACE,          "420315 125034 305142 123450 241503 541032"),
        Album(IN_THE_GARDEN,     "453102 012345 231405 012345 501342 541302"),
        Album(TREASURE_HUNT,     "350412 231450 350214 543210 304215 350214"),
    ];

    private static KivStoriesAlbumSetup Album(KivStoriesAlbumTitle title, string orders) =>
        new(title, orders.Split(' ').Select(order => (IReadOnlyList<int>)order.Select(digit => digit - '0').ToArray()).ToArray());
}
