/*
 * A speech bubble whose height follows its text. After On has made it, set the words with Say and
 * the corner text if there is one, and only then call Fit, which measures both. FadeTo shows or
 * hides it and has to be run as a routine.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>What the mascot says. It stands on its lower edge and grows upwards with the text.</summary>
public sealed class LessonBubble : Component
{
    public const float FadeSeconds = 0.24f;

    private const float AroundText = 36, CornerHeight = 34;

    private float[] heights = [];
    private Text text = null!;

    public CanvasGroup Fade { get; private set; } = null!;

    /// <summary>Where the number of the lesson stands.</summary>
    public Text Corner { get; private set; } = null!;

    /// <param name="heights">The lowest that holds the text is taken.</param>
    public static LessonBubble On(Node parent, TextStyle style, float[] heights, float? tipHeight = null)
    {
        var node = new Node("Bubble", parent) { Anchor = Side.BottomLeft, Pivot = Side.BottomLeft };
        var bubble = node.Add<LessonBubble>();
        bubble.heights = heights;
        bubble.Fade = node.Add<CanvasGroup>(fade => fade.FadesAsOne = true);
        var ground = SpeechBubble.On(node, Look.Card, isSpeakerAtSide: true);
        if (tipHeight is { } height) ground.PointAtSide(height);
        // The words keep their size, since the bubble grows instead.
        bubble.text = node.AddText(style, Look.Ink, () => "", TextAlignment.Left, shrinks: false);
        bubble.text.Node.Fill(AroundText, 0, AroundText, 0);
        bubble.text.UnderlineColor = Look.Accent2;
        bubble.Corner = node.AddText(Look.Note, Look.Ink2, () => "", TextAlignment.Right, isNumber: true);
        bubble.Corner.Node.At(Side.TopRight, 28, 14, 140, 44);
        return bubble;
    }

    public void Say(Func<string> words) => text.Node.Get<Wording>()!.Say(words);

    /// <param name="mostWidth">Given, the bubble becomes as narrow as its text.</param>
    public void Fit(float? mostWidth = null)
    {
        if (mostWidth is { } most && text.Content.Length > 0)
        {
            // The text is first laid out at the greatest width, where it wraps as it must; only
            // then does WidthInUse tell how much of it the longest line takes. The extra 1 keeps
            // that line from wrapping again.
            Node.Width = most;
            Node.Width = text.WidthInUse + 2 * AroundText + 1;
        }
        var forCorner = Corner.Content.Length > 0 ? CornerHeight : 0;
        text.Node.Fill(AroundText, 0, AroundText, forCorner);
        var needed = text.PreferredHeight + AroundText * 1.4f + forCorner;
        // The heights must ascend, as the first that fits is taken. With 150 and 220, a text of
        // 120 with a corner needs 120 + 50.4 + 34 = 204.4 and gets 220. If none is enough, Find
        // gives 0 and the needed height itself is used.
        var height = Array.Find(heights, height => height >= needed);
        Node.SizeDelta = Node.SizeDelta with { Y = height > 0 ? height : needed };
    }

    public bool IsSeen => Fade.Alpha > 0;

    /// <summary>
    /// Meant for 0 or 1: the fade starts at 1 - alpha, not at the present alpha.
    /// </summary>
    public IEnumerator<Wait?> FadeTo(float alpha) => CalyraCommon.FadeCanvasGroup(Fade, FadeSeconds, 1 - alpha, alpha);
}
