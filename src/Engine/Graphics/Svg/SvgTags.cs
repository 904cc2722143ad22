/*
 * Moves a cursor through the text, and each call of Next replaces the name, attributes and flags
 * with those of the following tag. Text between tags is skipped, and nesting is left to the
 * caller, who has to follow IsEnd and IsEmpty. When Next returns false, the properties still
 * describe the last tag.
 */
namespace Calyra.Engine;

/// <summary>Steps through the tags of a drawing file. The general XML reader takes 10 ms to get going, at the start of the program.</summary>
internal sealed class SvgTags(string text)
{
    private int at;

    public string Name { get; private set; } = "";
    public SvgAttributes Attributes { get; private set; }
    public bool IsEnd { get; private set; }
    public bool IsEmpty { get; private set; }

    public bool Next()
    {
        while (true)
        {
            var start = text.IndexOf('<', at);
            if (start < 0) return false;
            var isComment = text.AsSpan(start).StartsWith("<!--");
            // A comment may contain > itself, so only its full closing mark ends it.
            var end = isComment ? text.IndexOf("-->", start, StringComparison.Ordinal) : text.IndexOf('>', start);
            if (end < 0) throw new FormatException("The drawing ends within a tag");
            at = end + 1;
            if (text[start + 1] is '!' or '?') continue;

            IsEnd = text[start + 1] == '/';
            IsEmpty = text[end - 1] == '/';
            var inside = text.AsMemory((start + (IsEnd ? 2 : 1))..(IsEmpty ? end - 1 : end));
            var length = inside.Span.IndexOfAny(" \t\r\n");
            Name = (length < 0 ? inside : inside[..length]).ToString();
            // A slice of the file's text, not a copy; values become strings only when looked up.
            Attributes = new SvgAttributes(length < 0 ? default : inside[length..]);
            return true;
        }
    }
}
