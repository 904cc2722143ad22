/*
 * Draws another picture through a round-cornered clip. Of hands out one shared wrapper for each
 * pair of picture and radius, so asking again with the same pair gives the same object.
 */
using System.Collections.Concurrent;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>Another picture with round corners.</summary>
public sealed class RoundedPicture : Picture
{
    private static readonly ConcurrentDictionary<(Picture, float), RoundedPicture> Known = new();

    private readonly Picture picture;
    private readonly float radius;

    private RoundedPicture(Picture picture, float radius) => (this.picture, this.radius) = (picture, radius);

    public static RoundedPicture Of(Picture picture, float radius) =>
        Known.GetOrAdd((picture, radius), static look => new RoundedPicture(look.Item1, look.Item2));

    public override SKSize Size => picture.Size;

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        using var shape = new SKRoundRect(SKRect.Create(size), radius);
        // The clip is not undone here: it also holds for later drawing until the caller restores
        // the canvas.
        canvas.ClipRoundRect(shape, antialias: true);
        picture.Draw(canvas, size);
    }
}
