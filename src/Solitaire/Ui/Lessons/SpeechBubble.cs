/*
 * A bubble with a text, a tip towards the speaker and a corner for a number. On builds the nodes
 * and hands back the component; Say then sets the words and picks the height, while FadeTo changes
 * only the opacity. Saying something therefore doesn't make a hidden bubble visible.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>What the mascot says. It stands on its lower edge and grows upwards with the text.</summary>
public sealed class SpeechBubble : Component
{
    private const float AroundText = 36, FadeSeconds = 0.24f;

    private static readonly Picture Tip = new SvgPicture(() => Drawings.Sheet("screens/teaching"), "tip-side", new SKRect(-40, 0, 32, 80)).Tinted(SKColors.White);

    private float[] heights = [];
    private Text text = null!;

    public CanvasGroup Fade { get; private set; } = null!;

    /// <summary>Where the number of the lesson stands.</summary>
    public Text Corner { get; private set; } = null!;

    /// <param name="heights">The lowest that holds the text is taken.</param>
    public static SpeechBubble On(Node parent, TextStyle style, float[] heights)
    {
        var node = new Node("Bubble", parent) { Anchor = Side.BottomLeft, Pivot = Side.BottomLeft };
        var bubble = node.Add<SpeechBubble>();
        bubble.heights = heights;
        // Ground, tip and text overlap, so they fade as one picture.
        bubble.Fade = node.Add<CanvasGroup>(fade => fade.FadesAsOne = true);
        new Node("Ground", node).Fill().AddPlate(PlateStyle.Group with { Radius = Look.LargeGroupRadius });
        var tip = new Node("Tip", node) { PointsAlongLines = true }.At(Side.BottomLeft, -40, 40, 72, 80);
        tip.AddPicture(Tip).Touchable = false;
        tip.Add<Tint>(tint => tint.Tone = Look.Card);
        bubble.text = node.AddText(style, Look.Ink, () => "", TextAlignment.Left, shrinks: false);
        bubble.text.Node.Fill(AroundText, 0, AroundText, 0);
        bubble.text.Material = TextMaterial.Plain with { UnderlineColor = Look.Accent2 };
        bubble.Corner = node.AddText(Look.Note, Look.Ink2, () => "", TextAlignment.Right, isNumber: true);
        bubble.Corner.Node.At(Side.TopRight, 28, 14, 140, 44);
        return bubble;
    }

    public void Say(Func<string> words)
    {
        text.Node.Get<Wording>()!.Say(words);
        var needed = text.PreferredHeight + AroundText * 1.4f;
        // Find takes the first height that fits, so the list must rise. With 120, 160, 190 and
        // 240, a text 100 high needs 100 + 50.4 = 150.4 and gets 160. If none fits, Find returns 0
        // and the needed height itself is used.
        var height = Array.Find(heights, height => height >= needed);
        Node.SizeDelta = Node.SizeDelta with { Y = height > 0 ? height : needed };
    }

    public bool IsSeen => Fade.Alpha > 0;

    /// <summary>
    /// Starts from the opposite opacity, not from the present one, so it is meant for 0 and 1 only.
    /// </summary>
    public IEnumerator<Wait?> FadeTo(float alpha) => CalyraCommon.FadeCanvasGroup(Fade, FadeSeconds, 1 - alpha, alpha);
}
