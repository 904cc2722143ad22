using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The mascot in front of golden leaves. As one drawing, which shows no leaves through him while it fades.</summary>
public sealed class KivOnLeaves(Picture kiv) : Picture
{
    private const float Scale = 1.48f;

    /// <summary>What the leaves have below his feet.</summary>
    public const float BelowFeet = 60;

    public static readonly KivOnLeaves Waves = new(Kiv.Waves), Joy = new(Kiv.Joy);

    public override SKSize Size => new(GoldLeaves.Shared.Size.Width, Kiv.Height * Scale + BelowFeet);

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        var (leaves, tall) = (GoldLeaves.Shared.Size, new SKSize(Kiv.Width * Scale, Kiv.Height * Scale));
        canvas.Scale(size.Width / Size.Width, size.Height / Size.Height);
        canvas.Save();
        canvas.Translate(0, Size.Height - leaves.Height);
        GoldLeaves.Shared.Draw(canvas, leaves);
        canvas.Restore();
        canvas.Translate((Size.Width - tall.Width) / 2, 0);
        kiv.Draw(canvas, tall);
    }
}
