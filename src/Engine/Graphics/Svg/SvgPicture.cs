using SkiaSharp;

namespace Calyra.Engine;

/// <summary>A whole drawing file, or one part of a sheet in the box its parts are drawn in.</summary>
public sealed class SvgPicture : Picture
{
    private readonly Func<SvgFile> read;
    private readonly string? part;
    private readonly Lazy<SKRect> box;

    /// <summary>A file that is one picture: read for each drawing and not kept, as there are many and each is drawn but once or twice.</summary>
    public SvgPicture(Func<Stream> open)
    {
        read = () => SvgFile.Read(open());
        box = new Lazy<SKRect>(() => SvgFile.ReadBox(open()));
    }

    /// <summary>A part of a sheet that its owner keeps.</summary>
    public SvgPicture(Func<SvgFile> sheet, string part, SKRect box)
    {
        (read, this.part, this.box) = (sheet, part, new Lazy<SKRect>(box));
    }

    private SvgPicture(SvgPicture other, SvgDye dye)
    {
        (read, part, box, Dye) = (other.read, other.part, other.box, dye);
    }

    public SvgDye Dye { get; } = SvgDye.None;

    public override SKSize Size => box.Value.Size;

    public override bool IsQuick => part is not null;

    public SvgPicture Dyed(SvgDye dye) => new(this, dye);

    public SvgPicture Tinted(SKColor color) => Dyed(new SvgDye { Current = color });

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        var (file, box) = (read(), this.box.Value);
        var count = canvas.Save();
        canvas.Scale(size.Width / box.Width, size.Height / box.Height);
        canvas.Translate(-box.Left, -box.Top);
        if (part is null)
        {
            canvas.ClipRect(box, SKClipOperation.Intersect, antialias: true);
            file.Root.DrawInPlace(canvas, Dye);
        }
        else file[part].DrawInPlace(canvas, Dye);
        canvas.RestoreToCount(count);

        // Nothing else holds the paths that are being drawn.
        GC.KeepAlive(file);
    }
}
