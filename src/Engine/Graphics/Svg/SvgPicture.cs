using SkiaSharp;

namespace Calyra.Engine;

/// <summary>A whole drawing file, or one part of a sheet in the box its parts are drawn in.</summary>
public sealed class SvgPicture : Picture
{
    private readonly Lazy<SvgFile> file;
    private readonly string? part;
    private readonly SKRect? box;

    public SvgPicture(Func<SvgFile> file, string? part = null, SKRect? box = null)
    {
        this.file = new Lazy<SvgFile>(file);
        this.part = part;
        this.box = box;
    }

    private SvgPicture(SvgPicture other, SvgDye dye)
    {
        (file, part, box, Dye) = (other.file, other.part, other.box, dye);
    }

    public SvgDye Dye { get; } = SvgDye.None;

    private SKRect Box => box ?? file.Value.Box;

    public override SKSize Size => Box.Size;

    internal override bool IsAtHand => file.IsValueCreated;

    public SvgPicture Dyed(SvgDye dye) => new(this, dye);

    public SvgPicture Tinted(SKColor color) => Dyed(new SvgDye { Current = color });

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        var box = Box;
        var count = canvas.Save();
        canvas.Scale(size.Width / box.Width, size.Height / box.Height);
        canvas.Translate(-box.Left, -box.Top);
        if (part is null)
        {
            canvas.ClipRect(box, SKClipOperation.Intersect, antialias: true);
            file.Value.Root.DrawInPlace(canvas, Dye);
        }
        else file.Value[part].DrawInPlace(canvas, Dye);
        canvas.RestoreToCount(count);
    }
}
