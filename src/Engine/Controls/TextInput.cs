/*
 * Edits one line of text while World.Input.KeyboardFocus points at this field. Typing, pasting and
 * deleting end in ReplaceSelection, while keys and the pointer move the caret through MoveTo. Show
 * keeps the value, its seen order and the display's content in step, and leaves the caret to its
 * callers. Caret and anchor are places in the value, not on the screen: PlaceOf turns them into
 * positions by way of the glyphs, IndexAt goes the other way. EachFrame scrolls the text first and
 * then lays caret and selection over it.
 */
using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Calyra.Engine;

/// <summary>
/// One line of text to edit, on a node that shows itself to the pointer. It builds its own display: the text with
/// caret and selection, which moves along when the text is longer than the field.
/// </summary>
public sealed class TextInput : Component, IKeyboardFocus, IPressHandler, IDragHandler, IEachFrame
{
    /// <summary>
    /// Half a cycle: the caret is on for 0.53 s and off for as long, so it repeats every 1.06 s.
    /// </summary>
    private const float BlinkSeconds = 0.53f;
    private const float CaretWidth = 3;

    /// <summary>
    /// Null until Build has run; caret and selection are set there too, so go through Display
    /// before touching them.
    /// </summary>
    private Text? display;
    private Image caret = null!;
    private Image selection = null!;
    private string value = "";

    /// <summary>Null for texts that are seen as they stand.</summary>
    private IReadOnlyList<SeenLetter>? seen;

    /// <summary>
    /// Both count chars of the value, from 0 to its length. The anchor is the end of the selection
    /// that stays while the caret moves; when they are equal nothing is selected.
    /// </summary>
    private int caretIndex;
    private int anchorIndex;
    /// <summary>
    /// World time of the last move or edit. Setting it anew starts the cycle with a visible caret.
    /// </summary>
    private double blinkStart;

    /// <summary>Shows what is typed, tags and all, as it is.</summary>
    public Text Display => display ?? Build();

    /// <summary>0: no limit.</summary>
    public int MaxLength { get; set; }

    /// <summary>
    /// Called by ReplaceSelection alone, so setting Value from code or ContinueFrom doesn't report
    /// a change.
    /// </summary>
    public Action<string>? OnChanged { get; set; }
    public Action<string>? OnSubmitted { get; set; }

    public string Value
    {
        get => value;
        set
        {
            // Show leaves the old indices, which may lie beyond a shorter text, so they move to
            // the new end right after it.
            Show(value);
            caretIndex = anchorIndex = Value.Length;
        }
    }

    public bool HasKeyboardFocus => World?.Input.KeyboardFocus == this;

    private int SelectionStart => Math.Min(caretIndex, anchorIndex);
    private int SelectionEnd => Math.Max(caretIndex, anchorIndex);
    private bool HasSelection => caretIndex != anchorIndex;

    private void Show(string text)
    {
        value = text;
        // Without letters that read to the left, a glyph's index is already its place in the value
        // and no table is needed.
        seen = ReadingOrder.HasLettersToLeft(text) ? ReadingOrder.Seen(text) : null;
        Display.Content = seen is null ? text : string.Concat(seen.Select(letter => letter.Letter));
    }

    protected internal override void OnCreated() => _ = Display;

    private Text Build()
    {
        var view = new Node("View").Fill();
        view.Add<Clip>();
        selection = new Node("Selection", view).Add<Image>(image =>
        {
            image.Color = new SKColorF(0.36f, 0.8f, 0.75f, 0.45f);
            image.Touchable = false;
        });
        display = new Node("Text", view).Fill().Add<Text>(text =>
        {
            text.Tags = false;
            text.Wrap = false;
            text.Alignment = TextAlignment.Left | TextAlignment.Middle;
        });
        caret = new Node("Caret", view).Add<Image>(image => image.Touchable = false);
        // Stays hidden until EachFrame finds that the field has the focus.
        caret.Node.IsActive = false;
        // Joined to the tree last, when display, caret and selection are all set.
        view.SetParent(Node, keepPlaceOnScreen: false);
        return display;
    }

    protected internal override void OnDisabled()
    {
        // Only its own focus is given up; another field may have taken it already.
        if (HasKeyboardFocus) World!.Input.KeyboardFocus = null;
    }

    public void Focus()
    {
        World!.Input.KeyboardFocus = this;
        // Everything is selected, so that the next typed letter replaces the old text.
        anchorIndex = 0;
        caretIndex = Value.Length;
        blinkStart = World.PreciseTime;
    }

    /// <summary>Takes the place of another field, with its caret and selection.</summary>
    public void ContinueFrom(TextInput other)
    {
        World!.Input.KeyboardFocus = this;
        // Not through Value, whose setter would send the caret to the end. The other field's
        // indices fit because the text is the same.
        Show(other.Value);
        (caretIndex, anchorIndex) = (other.caretIndex, other.anchorIndex);
    }

    /// <summary>
    /// Takes pasted text as well; dropping control characters keeps line breaks and tabs out of the
    /// single line.
    /// </summary>
    public void TextTyped(string text)
    {
        var typed = string.Concat(Accents.Join(text).Where(character => !char.IsControl(character)));
        // Selected text will be replaced, so it counts as room: with a limit of 10, 8 chars
        // present and 3 of them selected, 5 may come in.
        var room = MaxLength == 0 ? typed.Length : MaxLength - Value.Length + SelectionEnd - SelectionStart;
        // Room is negative when the value was set longer than the limit. Boundary drops a
        // character that would fit only in part.
        if (typed.Length > room) typed = typed[..Boundary(typed, Math.Max(0, room))];
        // When nothing is left to insert, the selection stays instead of being deleted.
        if (typed.Length > 0) ReplaceSelection(typed);
    }

    public bool KeyPressed(Key key, KeyModifiers modifiers)
    {
        var selects = modifiers.HasFlag(KeyModifiers.Shift);
        // Comes before the switch, so with Control held the arrows and the deleting keys below do
        // nothing.
        if (modifiers.HasFlag(KeyModifiers.Control)) return Command(key);
        switch (key)
        {
            case Key.Escape:
                World!.Input.KeyboardFocus = null;
                // The one key that yields false; even keys without a case here yield true.
                return false;
            case Key.Enter: OnSubmitted?.Invoke(Value); break;
            case Key.Left or Key.Right:
                // Forward in the text is Right where it reads to the right and Left where it reads
                // to the left. Without Shift a selection collapses to the end on that side: from 2
                // to 5, moving forward gives 5 and backward 2.
                if (key == Key.Right != ReadsToLeft(caretIndex)) MoveTo(HasSelection && !selects ? SelectionEnd : Next(caretIndex), selects);
                else MoveTo(HasSelection && !selects ? SelectionStart : Previous(caretIndex), selects);
                break;
            case Key.Home or Key.Up: MoveTo(0, selects); break;
            case Key.End or Key.Down: MoveTo(Value.Length, selects); break;
            case Key.Backspace or Key.Delete:
                // Stretches a selection over the neighbouring character, which the next line
                // removes. At the ends of the text the caret can't move, so nothing is selected
                // and no change is reported.
                if (!HasSelection) caretIndex = key == Key.Delete ? Next(caretIndex) : Previous(caretIndex);
                if (HasSelection) ReplaceSelection("");
                break;
        }
        return true;
    }

    private bool Command(Key key)
    {
        var clipboard = World!.Device;
        switch (key)
        {
            case Key.A: (anchorIndex, caretIndex) = (0, Value.Length); break;
            // Without a selection the clipboard keeps what it holds.
            case Key.C or Key.X when HasSelection:
                clipboard.Clipboard = Value[SelectionStart..SelectionEnd];
                if (key == Key.X) ReplaceSelection("");
                break;
            // Pasting obeys the same filter and length limit as typing.
            case Key.V: TextTyped(clipboard.Clipboard); break;
        }
        return true;
    }

    private void ReplaceSelection(string text)
    {
        var start = SelectionStart;
        // Joined with the text before it, so that a typed accent can combine with a letter already
        // there. The result may be shorter than its parts, which is why the caret goes by its
        // length.
        var upToCaret = Accents.Join(Value[..start] + text);
        Show(upToCaret + Value[SelectionEnd..]);
        caretIndex = anchorIndex = upToCaret.Length;
        blinkStart = World!.PreciseTime;
        // Last, so that the listener finds value and caret settled and may set Value itself.
        OnChanged?.Invoke(Value);
    }

    private void MoveTo(int index, bool selects)
    {
        caretIndex = index;
        // With selects the anchor stays, and the selection spans from it to the caret.
        if (!selects) anchorIndex = index;
        blinkStart = World!.PreciseTime;
    }

    /// <summary>
    /// Steps over a whole text element, such as a surrogate pair or a letter with its combining
    /// marks; at the end it stays.
    /// </summary>
    private int Next(int index) =>
        index >= Value.Length ? index : index + StringInfo.GetNextTextElementLength(Value, index);

    /// <summary>
    /// With a two-char character from 1 to 3, index 3 asks for the boundary up to 2 and gets 1.
    /// Index 0 asks for -1 and gets 0.
    /// </summary>
    private int Previous(int index) => Boundary(Value, index - 1);

    /// <summary>The last place not after the index that doesn't cut a character in two.</summary>
    private static int Boundary(string text, int index)
    {
        var boundary = 0;
        // Elements are measured from their beginning only, so the search walks from the start of
        // the text.
        while (boundary < text.Length && boundary + StringInfo.GetNextTextElementLength(text, boundary) <= index)
            boundary += StringInfo.GetNextTextElementLength(text, boundary);
        return boundary;
    }

    public void Pressed(in PointerEvent pointer)
    {
        World!.Input.KeyboardFocus = this;
        // Caret and anchor meet here; Dragged then moves the caret alone and so selects from this
        // point.
        MoveTo(IndexAt(pointer.Position), selects: false);
    }

    public void Released(in PointerEvent pointer) { }
    public void DragBegan(in PointerEvent pointer) { }
    public void DragEnded(in PointerEvent pointer) { }
    public void Dragged(in PointerEvent pointer) => MoveTo(IndexAt(pointer.Position), selects: true);

    private int IndexAt(Vector2 screen)
    {
        // In the space of the text node, which has moved along with a long text, so scrolling
        // needs no extra step.
        var x = Display.Node.FromScreenPoint(screen).X;
        var nearest = 0;
        for (var index = 0; index < Value.Length;)
        {
            index = Next(index);
            // Each boundary is tried, since places needn't rise from left to right in mixed text.
            // On a tie the earlier one stays.
            if (Math.Abs(PlaceOf(index) - x) < Math.Abs(PlaceOf(nearest) - x)) nearest = index;
        }
        return nearest;
    }

    private SeenLetter LetterOf(in GlyphBox glyph) => seen is null ? new SeenLetter(default, glyph.Index, false) : seen[glyph.Index];

    /// <summary>Whether the text around the caret does.</summary>
    private bool ReadsToLeft(int index) => seen?.FirstOrDefault(letter => letter.Place == Math.Max(0, index - 1)).ReadsToLeft == true;

    /// <summary>Where the character begins, or else where the one before it ends.</summary>
    private float PlaceOf(int index)
    {
        // An empty text gives the left edge of the node.
        var (before, end) = (-1, Display.Node.Rect.Left);
        foreach (var glyph in Display.Glyphs)
        {
            var letter = LetterOf(glyph);
            if (letter.Place == index) return letter.ReadsToLeft ? glyph.Box.Right : glyph.Box.Left;
            // Glyphs come in seen order, so this looks for the greatest place before the index. In
            // "ab" with index 2, no glyph matches and the end of b is returned.
            if (letter.Place > index || letter.Place < before) continue;
            (before, end) = (letter.Place, letter.ReadsToLeft ? glyph.Box.Left : glyph.Box.Right);
        }
        return end;
    }

    /// <summary>For input methods, which show their choice beside it.</summary>
    Rect IKeyboardFocus.Area
    {
        get
        {
            var area = Node.Rect;
            var corner = Node.ToScreenPoint(new Vector2(area.Left, area.Bottom));
            var size = Node.ToScreenPoint(new Vector2(area.Right, area.Top)) - corner;
            return new Rect(corner.X, corner.Y, size.X, size.Y);
        }
    }

    /// <summary>
    /// As EachFrame placed it last.
    /// </summary>
    float IKeyboardFocus.Caret => caret.Node.ScreenPosition.X;

    public void EachFrame()
    {
        var isEditing = HasKeyboardFocus;
        // 0.6 s after a move the caret is off; after 1.1 s the remainder is 0.04 and it is on
        // again.
        caret.Node.IsActive = isEditing && !HasSelection && World!.SecondsSince(blinkStart) % (2 * BlinkSeconds) < BlinkSeconds;
        selection.Node.IsActive = isEditing && HasSelection;
        if (!isEditing) return;

        // Must precede both calls of Span, which add the text's new offset.
        KeepCaretInView(Display.Node.Parent!.Rect);
        caret.Color = Display.Color;
        Span(caret.Node, caretIndex, caretIndex);
        Span(selection.Node, SelectionStart, SelectionEnd);
    }

    /// <summary>A text that is longer than the field moves along, but leaves no gap at its ends.</summary>
    private void KeepCaretInView(in Rect view)
    {
        // Begins inside out, so without glyphs the width is negative and the text goes back to 0.
        // The caret's width is added at the right to leave it room behind the last letter.
        var (left, right) = (view.Right, view.Left);
        foreach (var glyph in Display.Glyphs) (left, right) = (Math.Min(left, glyph.Box.Left), Math.Max(right, glyph.Box.Right + CaretWidth));
        var moved = Display.Node.LocalPosition.X;
        var wanted = 0f;
        if (right - left > view.Width)
        {
            var place = PlaceOf(caretIndex);
            // Moves only as far as the caret requires, then closes gaps at the ends. For a view
            // from 0 to 100, a text of 150 including the caret's room, and the caret at 147, an
            // offset of 0 becomes -50.
            wanted = Math.Clamp(moved, view.Left - place, view.Right - place - CaretWidth);
            wanted = Math.Clamp(wanted, view.Right - right, view.Left - left);
        }
        if (wanted != moved) Display.Node.LocalPosition = Display.Node.LocalPosition with { X = wanted };
    }

    private void Span(Node mark, int from, int to)
    {
        // The caret is a span from a place to itself, widened to CaretWidth. In text that reads to
        // the left the end lies left of the start, hence the minimum and the absolute value.
        var (start, end) = (PlaceOf(from), PlaceOf(to));
        var left = Math.Min(start, end);
        mark.Pivot = new Vector2(0, 0.5f);
        mark.SizeDelta = new Vector2(Math.Max(CaretWidth, Math.Abs(end - start)), Display.SizeInUse * 1.2f);
        // The marks are siblings of the text, not its children, so its offset is added by hand.
        mark.LocalPosition = new Vector2(left + Display.Node.LocalPosition.X, 0);
    }
}
