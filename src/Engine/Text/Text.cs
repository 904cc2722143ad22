using System.Numerics;
using SkiaSharp;

namespace Calyra.Engine;

/// <summary>Where a character stands, in the node's space; the base line is that of its own line.</summary>
/// <param name="Index">Its place in <see cref="Text.Content"/>.</param>
public readonly record struct GlyphBox(int Index, int CodePoint, Rect Box, float Baseline, int Line);

/// <summary>A text in the rectangle of its node. Laid out when something of it changed, not before it is needed.</summary>
public class Text : Graphic, ILayoutSize
{
    private string content = "";
    private TextSettings settings = new();
    private SKColorF? underlineColor;
    private Func<GlyphBox, GlyphBend>? bend;

    private SharedTextSize? sharedSize;

    /// <summary>As large as this text alone could be.</summary>
    private TextLayout? layoutAlone;
    private TextLayout? layout;
    private (Vector2 Size, bool IsMirrored) laidOutFor;
    private float laidOutAt;
    private TextDrawing? drawing;
    private GlyphBox[]? glyphs;
    private Vector2? unbroken;
    private (float Width, float Height)? broken;

    public Text() => Touchable = false;

    public string Content { get => content; set => Set(ref content, value ?? ""); }
    public Font Font { get => settings.Font; set => Set(ref settings.Font, value); }
    /// <inheritdoc cref="TextSettings.ScriptFamilies"/>
    public string ScriptFamilies { get => settings.ScriptFamilies; set => Set(ref settings.ScriptFamilies, value); }

    /// <summary>Otherwise lines have the colour of their words.</summary>
    public SKColorF? UnderlineColor { get => underlineColor; set => Change(ref underlineColor, value); }

    public float Size { get => settings.Size; set => Set(ref settings.Size, value); }
    public float LineSpacing { get => settings.LineSpacing; set => Set(ref settings.LineSpacing, value); }
    public float CharacterSpacing { get => settings.CharacterSpacing; set => Set(ref settings.CharacterSpacing, value); }
    public bool RightToLeft { get => settings.RightToLeft; set => Set(ref settings.RightToLeft, value); }

    /// <summary>A sum of <see cref="TextAlignment"/> values.</summary>
    public int Alignment { get => settings.Alignment; set => Set(ref settings.Alignment, value); }

    public bool Wrap { get => settings.Wrap; set => Set(ref settings.Wrap, value); }
    public Padding Margins { get => settings.Margins; set => Set(ref settings.Margins, value); }
    public bool AutoSize { get => settings.AutoSize; set => Set(ref settings.AutoSize, value); }

    /// <inheritdoc cref="TextSettings.ShrinksFirst"/>
    public bool ShrinksFirst { get => settings.ShrinksFirst; set => Set(ref settings.ShrinksFirst, value); }

    public float MinSize { get => settings.MinSize; set => Set(ref settings.MinSize, value); }
    public float MaxSize { get => settings.MaxSize; set => Set(ref settings.MaxSize, value); }

    /// <summary>For texts with an automatic size.</summary>
    public SharedTextSize? SharedSize
    {
        get => sharedSize;
        set
        {
            sharedSize?.Remove(this);
            value?.Add(this);
            Change(ref sharedSize, value);
        }
    }

    public bool Tags { get => settings.Tags; set => Set(ref settings.Tags, value); }

    /// <inheritdoc cref="TextSettings.Pictures"/>
    public TextPictureFinder? Pictures { get => settings.Pictures; set => Set(ref settings.Pictures, value); }

    /// <summary>Moves and turns each glyph, as along a curve. Set it again when it gives other results.</summary>
    public Func<GlyphBox, GlyphBend>? Bend
    {
        get => bend;
        set
        {
            bend = value;
            ForgetDrawing();
            World?.Invalidate(Node);
        }
    }

    public int HorizontalAlignment
    {
        get => Alignment & 0xFF;
        set => Alignment = (Alignment & ~0xFF) | value;
    }

    public int VerticalAlignment
    {
        get => Alignment & ~0xFF;
        set => Alignment = (Alignment & 0xFF) | value;
    }

    public int LineCount => Layout.LineCount;

    /// <summary>The text needs more room than its rectangle has.</summary>
    public bool Overflows => Layout.Overflows;

    /// <summary>A word is longer than a line.</summary>
    public bool BreaksWords => Layout.BreaksWords;

    /// <summary>The font size in use, which differs from <see cref="Size"/> when it is automatic.</summary>
    public float SizeInUse => Layout.Size;

    /// <summary>Of the longest line as it stands.</summary>
    public float WidthInUse => Layout.Width;

    public float PreferredWidth => Preferred(Axis.Horizontal);

    /// <summary>With the lines broken as the present width asks.</summary>
    public float PreferredHeight => Preferred(Axis.Vertical);

    /// <summary>The least with which the text has no more lines than that and breaks no word.</summary>
    public float WidthForLines(int most) => TextLayout.MeasureLines(content, settings, most);

    public ReadOnlySpan<GlyphBox> Glyphs
    {
        get
        {
            var placed = Layout;
            if (glyphs is not null) return glyphs;
            glyphs = new GlyphBox[placed.Glyphs.Length];
            for (var index = 0; index < glyphs.Length; index++) glyphs[index] = BoxOf(placed.Glyphs[index]);
            return glyphs;
        }
    }

    /// <summary>The lower end of the lowest letter and the upper end of the highest one, in the node's space and before they are bent.</summary>
    public (float Bottom, float Top) LetterSpan
    {
        get
        {
            var (bottom, top) = (float.PositiveInfinity, float.NegativeInfinity);
            foreach (ref readonly var glyph in Layout.Glyphs)
                if (glyph.IsVisible) (bottom, top) = (Math.Min(bottom, Node.Rect.Top - glyph.Ink.Bottom), Math.Max(top, Node.Rect.Top - glyph.Ink.Top));
            return bottom <= top ? (bottom, top) : default;
        }
    }

    internal float SizeAlone => LayoutAlone.Size;

    private TextLayout LayoutAlone
    {
        get
        {
            var place = (Node.Size, Node.IsMirrored);
            if (layoutAlone is not null && laidOutFor == place) return layoutAlone;
            ForgetLayout();
            laidOutFor = place;
            return layoutAlone = CreateLayout(float.MaxValue);
        }
    }

    private TextLayout Layout
    {
        get
        {
            var alone = LayoutAlone;
            var size = sharedSize is null ? alone.Size : Math.Min(alone.Size, sharedSize.Smallest);
            if (layout is not null && laidOutAt == size) return layout;
            (glyphs, laidOutAt) = (null, size);
            ForgetDrawing();
            return layout = size == alone.Size ? alone : CreateLayout(size);
        }
    }

    private TextLayout CreateLayout(float mostSize) =>
        TextLayout.Create(content, Node.IsMirrored ? settings.Mirrored() : settings, Node.Size, mostSize);

    private void Set<T>(ref T field, T value)
    {
        if (!Change(ref field, value)) return;
        ForgetLayout();
        unbroken = null;
        broken = null;
        Node?.LayoutChanged();
    }

    private void ForgetLayout()
    {
        layout = layoutAlone = null;
        glyphs = null;
        ForgetDrawing();
    }

    private void ForgetDrawing()
    {
        drawing?.Dispose();
        drawing = null;
    }

    private GlyphBox BoxOf(in PlacedGlyph glyph)
    {
        var rect = Node.Rect;
        var main = settings.Font.Main;
        var bottom = rect.Top - glyph.Baseline - main.Descent * glyph.Size;
        return new GlyphBox(glyph.Piece.Index, glyph.Piece.CodePoint,
            new Rect(rect.Left + glyph.X, bottom, glyph.Width, (main.Ascent + main.Descent) * glyph.Size),
            rect.Top - glyph.Baseline, glyph.Line);
    }

    public float Preferred(Axis axis)
    {
        unbroken ??= TextLayout.Measure(content, settings);
        if (axis == Axis.Horizontal) return unbroken.Value.X;
        var width = Node.Width;
        if (!settings.Wrap || width >= unbroken.Value.X) return unbroken.Value.Y;
        if (broken?.Width != width) broken = (width, TextLayout.Measure(content, settings, width).Y);
        return broken.Value.Height;
    }

    /// <summary>Letters may stick out of their rectangle, and a text may be longer than it.</summary>
    protected internal override float Reach => Math.Max(0, Math.Max(Layout.Width - Node.Width, Layout.Height - Node.Height)) + Layout.Size;

    protected internal override void Draw(SceneDrawer drawer)
    {
        var placed = Layout;
        if (placed.Glyphs.Length == 0) return;
        drawing ??= new TextDrawing(placed, bend is null ? null : index => bend(Glyphs[index]));
        drawing.Draw(drawer, Color.WithAlpha(Color.Alpha * drawer.Alpha), underlineColor);
    }

    protected internal override void OnEnabled() => sharedSize?.Changed();

    protected internal override void OnDisabled() => sharedSize?.Changed();

    protected internal override void OnDestroyed()
    {
        ForgetLayout();
        sharedSize?.Remove(this);
    }
}
