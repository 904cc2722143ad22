namespace Calyra.Engine;

/// <summary>Texts of equal rank, such as the rows of a menu: each is only as large as the one with the least room can be.</summary>
public sealed class SharedTextSize
{
    private readonly List<Text> texts = [];

    internal void Add(Text text) => texts.Add(text);
    internal void Remove(Text text) => texts.Remove(text);

    internal float Smallest
    {
        get
        {
            var smallest = float.MaxValue;
            foreach (var text in texts)
                if (text is { AutoSize: true, Node.IsActiveInTree: true }) smallest = Math.Min(smallest, text.SizeAlone);
            return smallest;
        }
    }
}
