/*
 * Draws a ring with a light on it and the suits around it, and shows one suit at full strength. On
 * builds the parts and sets them to the start; after that nothing moves by itself, and the owner
 * calls Turn with the seconds passed. Turn keeps no state, so calls may be skipped or come at
 * uneven times.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>A light runs round a circle and past the four suits. The one that it reaches shows.</summary>
public sealed class SuitsCircle : Component
{
    public const float Size = 340;

    private const float SecondsPerTurn = 3;
    private const float Ring = 212, FromMiddle = 138, SuitSize = 54, FaintSuit = 0.22f;

    private readonly List<CanvasGroup> suits = [];
    private Node light = null!;

    public static SuitsCircle On(Node parent)
    {
        var node = new Node("Circle", parent) { Mirrors = false }.AtMiddle(0, 0, Size, Size);
        var made = node.Add<SuitsCircle>();
        new Node("Track", node).AtMiddle(0, 0, Ring, Ring).AddPlate(new PlateStyle(SKColors.Transparent) { Line = Look.Sunk, LineWidth = RunningLight.Width });
        made.light = new Node("Light", node).AtMiddle(0, 0, Ring, Ring);
        made.light.AddPicture(RunningLight.Shared);
        made.light.Add<Tint>(tint => tint.Tone = Look.Brand);
        foreach (var suit in Enum.GetValues<Suit>()) made.AddSuit(suit);
        made.Turn(0);
        return made;
    }

    private void AddSuit(Suit suit)
    {
        // The count before adding is this suit's number. The half step puts the suits amid the
        // quarters, at 45, 135, 225 and 315 degrees; the first is about 97.6 units from the middle
        // both ways.
        var (sin, cos) = MathF.SinCos((suits.Count + 0.5f) * MathF.PI / 2);
        var sign = new Node(suit.ToString(), Node).AtMiddle(FromMiddle * sin, -FromMiddle * cos, SuitSize, SuitSize);
        sign.AddPicture(new SuitSign(suit));
        suits.Add(sign.Add<CanvasGroup>());
    }

    public void Turn(float seconds)
    {
        // At 4 seconds the turn is a third: the light is turned by 120 degrees, and 1.33 cut to 1
        // picks the second suit.
        var turn = seconds % SecondsPerTurn / SecondsPerTurn;
        light.Rotation = new Vector3(0, 0, -360 * turn);
        for (var i = 0; i < suits.Count; i++) suits[i].Alpha = i == (int)(turn * suits.Count) ? 1 : FaintSuit;
    }

    /// <summary>It has its head at the top and fades out behind it.</summary>
    private sealed class RunningLight : Picture
    {
        public const float Width = 16;

        public static readonly RunningLight Shared = new();

        public override SKSize Size => new(Ring, Ring);

        public override void Draw(SKCanvas canvas, SKSize size)
        {
            var middle = new SKPoint(size.Width / 2, size.Height / 2);
            // A sweep gradient begins and ends at the right. Turned back by a quarter, its bright
            // end lies at the top.
            canvas.RotateDegrees(-90, middle.X, middle.Y);
            using var fading = SKShader.CreateSweepGradient(middle, [SKColors.White.WithAlpha(0), SKColors.White.WithAlpha(0), SKColors.White], [0, 0.35f, 1]);
            using var line = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = Width, Shader = fading };
            // The radius of 98 leaves room for half the line's width, so the outer edge just
            // touches the picture's.
            canvas.DrawCircle(middle, (size.Width - Width) / 2, line);
        }
    }
}
