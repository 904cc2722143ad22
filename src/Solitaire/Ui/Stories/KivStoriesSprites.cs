using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The six pictures of one album.</summary>
public sealed record KivStoriesSprites(KivStoriesAlbumTitle AlbumTitle, IReadOnlyList<Picture> AlbumSprites)
{
    /// <summary>As they are shown when they are collected.</summary>
    public IReadOnlyList<Picture> FramedSprites { get; } = [.. AlbumSprites.Select(picture => new FramedStory(picture, []))];

    /// <summary>In the order in which the albums are collected.</summary>
    public static IReadOnlyList<KivStoriesSprites> OfAllAlbums() => KivStoriesAlbumSetup.All.Select((album, index) => new KivStoriesSprites(
        album.AlbumTitle,
        Enumerable.Range(0, KivStoriesAlbumSetup.CardsOfAlbum).Select(card => Drawings.Whole($"stories/story-{index}-{card}")).ToArray())).ToArray();
}
