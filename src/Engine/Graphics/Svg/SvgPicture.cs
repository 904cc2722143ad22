using SkiaSharp;

namespace Calyra.Engine;

/// <summary>A whole drawing file, or one part of a sheet in the box its parts are drawn in.</summary>
public sealed class SvgPicture : Picture
{
    private readonly Lazy<SvgFile> _file;
    private readonly string? _part;
    private readonly SKRect? _box;

    public SvgPicture(Func<SvgFile> file, string? part = null, SKRect? box = null)
    {
        _file = new Lazy<SvgFile>(file);
        _part = part;
        _box = box;
    }

    private SvgPicture(SvgPicture other, SvgDye dye)
    {
        (_file, _part, _box, Dye) = (other._file, other._part, other._box, dye);
    }

    public SvgDye Dye { get; } = SvgDye.None;

    private SKRect Box => _box ?? _file.Value.Box;

    public override SKSize Size => Box.Size;

    public SvgPicture Dyed(SvgDye dye) => new(this, dye);

    public SvgPicture Tinted(SKColor color) => Dyed(new SvgDye { Current = color });

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        var box = Box;
        var count = canvas.Save();
        canvas.Scale(size.Width / box.Width, size.Height / box.Height);
        canvas.Translate(-box.Left, -box.Top);
        if (_part is null)
        {
            canvas.ClipRect(box, SKClipOperation.Intersect, antialias: true);
            _file.Value.Root.DrawInPlace(canvas, Dye);
        }
        else _file.Value[_part].DrawInPlace(canvas, Dye);
        canvas.RestoreToCount(count);
    }
}
