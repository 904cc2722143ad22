using SkiaSharp;

namespace Calyra.Engine;

/// <summary>
/// A drawing file: groups and shapes, gradients and clips, transforms, opacity and <c>currentColor</c>.
/// Text, filters, style sheets and copies are passed over; our drawings hold them only on their sheets.
/// Reading keeps path data as text, so a big sheet costs a few milliseconds and a group only what it draws.
/// </summary>
public sealed class SvgFile
{
    private readonly Dictionary<string, SvgNode> nodes = [];
    private readonly Dictionary<string, SvgGradient> gradients = [];

    private SvgFile() { }

    public SvgNode Root { get; private set; } = null!;
    public SKRect Box { get; private init; }

    public SvgNode this[string id] => Find(id) ?? throw new KeyNotFoundException($"The drawing has no part named {id}");

    public SvgNode? Find(string id) => nodes.GetValueOrDefault(id);

    internal SvgGradient? Gradient(string id) => gradients.GetValueOrDefault(id);

    public static SvgFile Read(Stream stream)
    {
        using var reader = new StreamReader(stream);
        var tags = new SvgTags(reader.ReadToEnd());
        var file = new SvgFile { Box = BoxOf(tags) };
        // The sheet's own colour only shows it in a viewer: a part takes its user's.
        file.Root = new SvgNode(file, "svg", default, SvgStyle.Default);
        file.ReadChildren(tags, file.Root);
        return file;
    }

    /// <summary>The size of a drawing without the drawing.</summary>
    public static SKRect ReadBox(Stream stream)
    {
        const int enoughForFirstTag = 2048;
        using var reader = new StreamReader(stream);
        var start = new char[enoughForFirstTag];
        return BoxOf(new SvgTags(new string(start, 0, reader.ReadBlock(start))));
    }

    /// <summary>Reads the first tag.</summary>
    private static SKRect BoxOf(SvgTags tags)
    {
        if (!tags.Next()) throw new FormatException("The drawing is empty");
        return tags.Attributes.Numbers("viewBox") is [var x, var y, var width, var height]
            ? SKRect.Create(x, y, width, height)
            : SKRect.Create(tags.Attributes.Number("width"), tags.Attributes.Number("height"));
    }

    private void ReadChildren(SvgTags tags, SvgNode parent)
    {
        while (tags.Next() && !tags.IsEnd)
        {
            if (tags.Name is "linearGradient" or "radialGradient")
            {
                ReadGradient(tags);
                continue;
            }
            var node = new SvgNode(this, tags.Name, tags.Attributes, parent.Style);
            if (node.Id is { } id) nodes[id] = node;
            if (tags.Name is "g" or "path" or "circle" or "ellipse" or "rect") parent.Add(node);
            if (!tags.IsEmpty) ReadChildren(tags, node);
        }
    }

    private void ReadGradient(SvgTags tags)
    {
        var (isRadial, attributes) = (tags.Name == "radialGradient", tags.Attributes);
        var colors = new List<SKColor>();
        var offsets = new List<float>();
        while (tags.Next() && !tags.IsEnd)
        {
            colors.Add((tags.Attributes.Color("stop-color") ?? SKColors.Black).Faded(tags.Attributes.Number("stop-opacity", 1)));
            offsets.Add(tags.Attributes.Number("offset"));
        }
        gradients[attributes["id"]!] = new SvgGradient(isRadial, attributes, [.. colors], [.. offsets]);
    }
}
