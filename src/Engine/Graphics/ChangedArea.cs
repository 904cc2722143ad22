using SkiaSharp;

namespace Calyra.Engine;

/// <summary>The nodes that look different since the last frame, and where they were seen in it.</summary>
internal sealed class ChangedArea
{
    /// <summary>So many are hardly ever together in one corner.</summary>
    private const int MostNodes = 500;

    private readonly List<Node> nodes = [];

    public bool IsEverywhere { get; private set; } = true;

    /// <summary>In pixels.</summary>
    public SKRect Before { get; private set; }

    /// <summary>It may grow while somebody goes through it: a text that changes can make others smaller.</summary>
    public IReadOnlyList<Node> Nodes => nodes;

    public void AddEverything() => IsEverywhere = true;

    public void Add(Node node)
    {
        if (IsEverywhere || node.HasChanged) return;
        node.HasChanged = true;
        nodes.Add(node);
        Before = SceneDrawer.Both(Before, node.SeenIn);
        IsEverywhere = nodes.Count > MostNodes;
    }

    public void Clear()
    {
        foreach (var node in nodes) node.HasChanged = false;
        nodes.Clear();
        (Before, IsEverywhere) = (SKRect.Empty, false);
    }
}
