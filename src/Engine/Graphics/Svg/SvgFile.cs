using System.Xml;
using SkiaSharp;

namespace Calyra.Engine;

/// <summary>
/// A drawing file: groups and shapes, gradients and clips, transforms, opacity and <c>currentColor</c>.
/// Text, filters, style sheets and copies are passed over; our drawings hold them only on their sheets.
/// Reading keeps path data as text, so a big sheet costs a few milliseconds and a group only what it draws.
/// </summary>
public sealed class SvgFile
{
    private readonly Dictionary<string, SvgNode> _nodes = [];
    private readonly Dictionary<string, SvgGradient> _gradients = [];

    private SvgFile() { }

    public SvgNode Root { get; private set; } = null!;
    public SKRect Box { get; private set; }

    public SvgNode this[string id] => Find(id) ?? throw new KeyNotFoundException($"The drawing has no part named {id}");

    public SvgNode? Find(string id) => _nodes.GetValueOrDefault(id);

    internal SvgGradient? Gradient(string id) => _gradients.GetValueOrDefault(id);

    public static SvgFile Read(Stream stream)
    {
        var file = new SvgFile();
        using var reader = XmlReader.Create(stream, new XmlReaderSettings { DtdProcessing = DtdProcessing.Ignore });
        reader.MoveToContent();
        var attributes = new SvgAttributes(reader);
        file.Box = attributes.Numbers("viewBox") is [var x, var y, var width, var height]
            ? SKRect.Create(x, y, width, height)
            : SKRect.Create(attributes.Number("width"), attributes.Number("height"));
        file.Root = new SvgNode(file, "svg", attributes, SvgStyle.Default);
        file.ReadChildren(reader, file.Root);
        return file;
    }

    private void ReadChildren(XmlReader reader, SvgNode parent)
    {
        if (reader.IsEmptyElement) return;
        while (reader.Read() && reader.NodeType != XmlNodeType.EndElement)
        {
            if (reader.NodeType != XmlNodeType.Element) continue;
            var attributes = new SvgAttributes(reader);
            if (reader.LocalName is "linearGradient" or "radialGradient")
            {
                _gradients[attributes["id"]!] = ReadGradient(reader, attributes);
                continue;
            }
            var node = new SvgNode(this, reader.LocalName, attributes, parent.Style);
            if (attributes["id"] is { } id) _nodes[id] = node;
            if (reader.LocalName is "g" or "path" or "circle" or "ellipse" or "rect") parent.Add(node);
            ReadChildren(reader, node);
        }
    }

    private static SvgGradient ReadGradient(XmlReader reader, SvgAttributes attributes)
    {
        var colors = new List<SKColor>();
        var offsets = new List<float>();
        var isRadial = reader.LocalName == "radialGradient";
        while (!reader.IsEmptyElement && reader.Read() && reader.NodeType != XmlNodeType.EndElement)
        {
            if (reader.NodeType != XmlNodeType.Element) continue;
            var stop = new SvgAttributes(reader);
            colors.Add((stop.Color("stop-color") ?? SKColors.Black).Faded(stop.Number("stop-opacity", 1)));
            offsets.Add(stop.Number("offset"));
            reader.MoveToElement();
        }
        return new SvgGradient(isRadial, attributes, [.. colors], [.. offsets]);
    }
}
