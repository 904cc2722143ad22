using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The table under the cards. It fills any size; nothing in it is stretched.</summary>
public sealed class Background(BackgroundStyle style) : Picture
{
    private static readonly Dictionary<int, Background> Known = BackgroundStyles.All.ToDictionary(style => style.Id, style => new Background(style));

    public static Background Of(int id) => Known[id];

    /// <summary>The ground of signs that belong to this table: the darker end of its own.</summary>
    public SKColor BadgeColor => style.Colors[0].Green < style.Colors[^1].Green ? style.Colors[0] : style.Colors[^1];

    public override SKSize Size => new(1074, 1905);
    public override bool IsOpaque => true;
    public override bool IsQuick => false;

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        var sheet = new BackgroundSheet(canvas, size, style);
        canvas.Save();
        canvas.ClipRect(SKRect.Create(size.Width, size.Height));
        style.Recipe(sheet);
        sheet.DarkenRim(style.Rim);
        canvas.Restore();
    }
}

/// <param name="Ground">Its main colours: middle and edge, or from top to bottom.</param>
/// <param name="Rim">How dark the corners become.</param>
public sealed record BackgroundStyle(int Id, string Name, string Ground, Action<BackgroundSheet> Recipe, float Rim = 0.20f)
{
    public SKColor[] Colors { get; } = Engine.Colors.ParseAll(Ground);
}

/// <summary>What a recipe draws on. Lengths are in units of a 1905 long table, places in parts of the whole.</summary>
public sealed class BackgroundSheet(SKCanvas canvas, SKSize size, BackgroundStyle style)
{
    public SKCanvas Canvas => canvas;
    public SKColor[] Colors => style.Colors;
    public float Width => size.Width;
    public float Height => size.Height;
    public float Unit { get; } = MathF.Max(size.Width, size.Height) / 1905;

    /// <summary>The same numbers every time, so that a table looks the same after every resize.</summary>
    public Random Random { get; } = new(style.Id);

    public float Between(float from, float to) => from + (to - from) * Random.NextSingle();

    /// <summary>Light falls on the middle, a little above it.</summary>
    public void Ground() =>
        FillRadial(new(0.50f, 0.36f), 0.80f, [0, 0.5f, 1], Colors[0].Lighter(0.08f), Colors[0], Colors[1]);

    /// <summary>Only the part outside the bright middle is touched; the whole would take as long as everything else.</summary>
    public void DarkenRim(float strength)
    {
        const float radius = 0.84f, bright = 0.55f;
        var (x, y) = (0.50f, 0.42f);
        using var middle = CanvasDrawing.Path(path => path.AddOval(new SKRect(
            (x - radius * bright) * Width, (y - radius * bright) * Height, (x + radius * bright) * Width, (y + radius * bright) * Height)));
        using var shader = SKShader.CreateRadialGradient(new(x, y), radius,
            [SKColors.Empty, SKColors.Black.Faded(0.38f * strength), SKColors.Black.Faded(strength)], [bright, (1 + bright) / 2, 1],
            SKShaderTileMode.Clamp, SKMatrix.CreateScale(Width, Height));
        using var paint = new SKPaint { Shader = shader };
        canvas.Save();
        canvas.ClipPath(middle, SKClipOperation.Difference);
        canvas.DrawRect(SKRect.Create(Width, Height), paint);
        canvas.Restore();
    }

    private void FillRadial(SKPoint centre, float radius, float[] stops, params SKColor[] colors)
    {
        using var shader = SKShader.CreateRadialGradient(centre, radius, colors, stops, SKShaderTileMode.Clamp, SKMatrix.CreateScale(Width, Height));
        canvas.FillRect(SKRect.Create(Width, Height), shader);
    }

    public void FillDown(params SKColor[] colors)
    {
        using var shader = SKShader.CreateLinearGradient(new(0, 0), new(0, Height), colors, SKShaderTileMode.Clamp);
        canvas.FillRect(SKRect.Create(Width, Height), shader);
    }

    /// <summary>What lies below a line, its colour changing between two heights. Down to <paramref name="end"/>, where the next one covers it.</summary>
    public void FillBelow(Func<float, float> line, SKColor top, SKColor bottom, float from, float to, float end)
    {
        const int steps = 96;
        using var area = CanvasDrawing.Path(path =>
        {
            path.MoveTo(0, end);
            for (var i = 0; i <= steps; i++) path.LineTo(Width * i / steps, line((float)i / steps));
            path.LineTo(Width, end);
            path.Close();
        });
        using var shader = SKShader.CreateLinearGradient(new(0, from), new(0, to), [top, bottom], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shader, IsDither = true };
        canvas.DrawPath(area, paint);
    }
}
