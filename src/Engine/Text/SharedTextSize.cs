namespace Calyra.Engine;

/// <summary>Texts of equal rank, such as the rows of a menu: each is only as large as the one with the least room can be.</summary>
public sealed class SharedTextSize
{
    private readonly List<Text> texts = [];
    private float smallest;

    internal void Add(Text text) => texts.Add(text);
    internal void Remove(Text text) => texts.Remove(text);

    internal float Smallest
    {
        get
        {
            var now = float.MaxValue;
            foreach (var text in texts)
                if (text is { AutoSize: true, Node.IsActiveInTree: true }) now = Math.Min(now, text.SizeAlone);
            if (now != smallest) Changed();
            return smallest = now;
        }
    }

    /// <summary>Each of the texts may look different.</summary>
    internal void Changed()
    {
        foreach (var text in texts) text.World?.Invalidate(text.Node);
    }
}
