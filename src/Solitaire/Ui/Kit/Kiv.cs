/*
 * Draws the mascot: whole poses cut from drawing sheets, and two round emblems composed from the
 * front pose. An emblem paints its disc, narrows the canvas with a clip and lets that pose draw
 * itself through it, so a change to the pose shows in both. Composed pictures use fixed units and
 * first scale the canvas to the size asked for.
 */
using System.Collections.Concurrent;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The hedgehog of the game. He stands on the lower edge of his box, in its middle.</summary>
public static class Kiv
{
    public const float Width = 360, Height = 416;

    public static readonly Picture Happy = Standing("kiv-front");
    public static readonly Picture Joy = Standing("kiv-joy");
    public static readonly Picture Thinking = Standing("kiv-think");
    public static readonly Picture Sorry = Standing("kiv-sad");

    // As a teacher
    public static readonly Picture Shows = Standing("kiv-show", "screens/teaching");
    public static readonly Picture Waves = Standing("kiv-wave", "screens/teaching");
    public static readonly Picture Glad = Standing("kiv-glad", "screens/teaching");

    /// <summary>His head before a round yellow ground, the tip a little above it.</summary>
    public static readonly Picture Portrait = new HeadOnDisc();

    /// <summary>Looking out of a round green window, the tip a little above it.</summary>
    public static readonly Picture InWindow = new BustInDisc();

    /// <summary>
    /// The box is in the drawing's coordinates, with x = 0 in his middle and y = 0 just above the
    /// lower edge: -180 to 180 across, -412 to 4 down.
    /// </summary>
    private static SvgPicture Standing(string part, string sheet = "screens/mascot") =>
        new(() => Drawings.Sheet(sheet), part, new SKRect(-Width / 2, 4 - Height, Width / 2, 4));

    private sealed class HeadOnDisc : Picture
    {
        // The head has no group of its own in the drawing: spines and face cut it out.
        private static readonly Lazy<SKPath> Head = new(() =>
        {
            using var spines = SKPath.ParseSvgPathData("M0 -408C20 -342 168 -292 168 -180C168 -118 126 -80 78 -80C44 -80 20 -98 0 -124C-20 -98 -44 -80 -78 -80C-126 -80 -168 -118 -168 -180C-168 -292 -20 -342 0 -408Z");
            using var face = SKPath.ParseSvgPathData("M0 -232C14 -254 38 -262 58 -258C94 -252 112 -222 112 -188C112 -134 62 -104 0 -104C-62 -104 -112 -134 -112 -188C-112 -222 -94 -252 -58 -258C-38 -262 -14 -254 0 -232Z");
            using var scarf = SKPath.ParseSvgPathData("M-72 -104H72V0H-72Z");
            // The scarf is taken away after spines and face are joined, so that it cuts both:
            // between -72 and 72 nothing below -104 remains.
            using var upper = spines!.Op(face!, SKPathOp.Union);
            return upper.Op(scarf!, SKPathOp.Difference);
        });

        public override SKSize Size => new(152, 160);

        public override void Draw(SKCanvas canvas, SKSize size)
        {
            canvas.Scale(size.Width / Size.Width, size.Height / Size.Height);
            using var light = SKShader.CreateLinearGradient(new(0, 8), new(0, 160), [SKColor.Parse("#FFDF94"), Look.Accent.Day], SKShaderTileMode.Clamp);
            using var disc = new SKPaint { IsAntialias = true, Shader = light };
            canvas.DrawCircle(76, 84, 76, disc);
            // Puts the drawing's zero point at y = 177, below the picture's 160. The tip at -408
            // lands at 177 - 408 * 0.43, about 1.6, above the disc's top at 8.
            canvas.Translate(76, 177);
            canvas.Scale(0.43f);
            canvas.ClipPath(Head.Value, antialias: true);
            // The head's path counts from the drawing's zero point, the pose from the corner of
            // its box, so this move has to follow the clip.
            canvas.Translate(-Width / 2, 4 - Height);
            Happy.Draw(canvas, new SKSize(Width, Height));
        }
    }

    private sealed class BustInDisc : Picture
    {
        private const float Radius = 76, Top = 8, Scale = 0.43f;

        public override SKSize Size => new(2 * Radius, Top + 2 * Radius);

        public override void Draw(SKCanvas canvas, SKSize size)
        {
            canvas.Scale(size.Width / Size.Width, size.Height / Size.Height);
            using var light = SKShader.CreateLinearGradient(new(0, Top), new(0, Size.Height), [SKColor.Parse("#2E9490"), SKColor.Parse("#0E4A54")], SKShaderTileMode.Clamp);
            using var disc = new SKPaint { IsAntialias = true, Shader = light };
            canvas.DrawCircle(Radius, Top + Radius, Radius, disc);
            using var window = CanvasDrawing.Path(path =>
            {
                // Above the disc's middle the whole width stays open, so that the tip can stand
                // out; below it only the circle does.
                path.AddRect(new SKRect(0, 0, 2 * Radius, Top + Radius));
                path.AddCircle(Radius, Top + Radius, Radius);
            });
            canvas.ClipPath(window, antialias: true);
            // Half his scaled width, 77.4, taken from 76 centres him. His box then reaches from 2
            // to about 181, and the clip cuts off what lies below the disc.
            canvas.Translate(Radius - Width / 2 * Scale, 2);
            canvas.Scale(Scale);
            Happy.Draw(canvas, new SKSize(Width, Height));
        }
    }
}

/// <summary>One of the two paws with which he holds on to an edge.</summary>
public sealed class Paw : Picture
{
    public static readonly Paw Shared = new();

    public override SKSize Size => new(52, 46);

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        canvas.Scale(size.Width / Size.Width, size.Height / Size.Height);
        canvas.FillRect(SKRect.Create(52, 46), SKColor.Parse("#F3C79C"), 22);
        // The strokes at 18 and 34 lie equally far from the middle, 26.
        using var gaps = SKPath.ParseSvgPathData("M18 30V40M34 30V40");
        canvas.Stroke(gaps!, SKColor.Parse("#DDA676"), 3.5f, SKStrokeJoin.Round);
    }
}
