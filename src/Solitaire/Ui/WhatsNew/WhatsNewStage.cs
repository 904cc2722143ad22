/*
 * Covers a real button with a copy on a Spotlight and adds a speech bubble with a picture, words,
 * dots and a button to go on. On creates the stage transparent, and Explain must follow before
 * Picture or Next is used, as both are null until then. Place derives the position of copy and
 * bubble from the real button; it runs in both methods and again each frame, so they follow when
 * the layout moves.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>One stage of the walkthrough: a copy of a button, exactly over the real one, and a bubble that points at it.</summary>
public sealed class WhatsNewStage : Component, IEachFrame
{
    private const float AroundRound = 12, ToButton = 8, PictureHeight = 248;

    private Node real = null!;
    private Node copy = null!;
    /// <summary>
    /// Null until Explain has run, while Place is already called by On.
    /// </summary>
    private SpeechBubble? bubble;
    /// <summary>
    /// Set when On gets an icon. The copy is then larger than the real button by AroundRound on
    /// each side.
    /// </summary>
    private bool isRound;

    public CanvasGroup Fade { get; private set; } = null!;

    /// <summary>What the stage is about, above its words.</summary>
    public Node Picture { get; private set; } = null!;

    /// <param name="icon">Of a round button; other buttons are copied by <paramref name="build"/>.</param>
    public static WhatsNewStage On(Node window, Node real, string? icon, Action<Node>? build = null)
    {
        var node = new Node("Stage", window).Fill();
        var stage = node.Add<WhatsNewStage>();
        node.Add<PointerLayer>();
        (stage.real, stage.isRound) = (real, icon is not null);
        stage.Fade = node.Add<CanvasGroup>(fade => fade.Alpha = 0);
        stage.copy = new Node("Copy", node);
        // The copy is only to be looked at: a button that build puts into it must not react.
        stage.copy.Add<CanvasGroup>(group => group.TakesTouches = false);
        stage.copy.AddPicture(new Spotlight(stage.isRound ? PlateStyle.Pill : 44));
        if (icon is not null) stage.copy.AddIcon(icon, 56, SKColors.White);
        build?.Invoke(stage.copy);
        stage.Place();
        return stage;
    }

    public Button Next { get; private set; } = null!;

    public void Explain(Func<string> words, int number, int count, Func<string> next, Action goOn)
    {
        var isPortrait = Singletons.Instance.UIManager.IsPortraitOrientation;
        var ground = new Node("Bubble", Node) { SizeDelta = new(isPortrait ? 930 : 900, 650) };
        bubble = SpeechBubble.On(ground, Look.Card);
        var content = new Node("Content", ground).Fill();
        content.Add<ReadingSide>();
        Picture = new Node("Picture", content).Across(36, PictureHeight, 40, 40);
        var text = content.AddText(Look.Row, Look.Ink, words);
        text.ShowOnPaper(Look.Row.Size);
        // Keeps clear of the picture, which ends at 36 + 248 = 284 from the top, and of the
        // button, which ends at 44 + 116 = 160 from the bottom.
        text.Node.Fill(40, 172, 40, 52 + PictureHeight);
        for (var dot = 0; dot < count; dot++) AddDot(content, dot, number);
        Next = content.AddButton(ButtonKind.Primary, next, goOn, height: 116);
        Next.Node.At(Side.BottomRight, 46, 44, 360, 116);
        // The bubble exists only now, so it has not been pointed at the button yet.
        Place();
    }

    private static void AddDot(Node content, int dot, int number)
    {
        const float size = 16, current = 34, step = 32;
        // The current dot is 34 wide instead of 16, so those after it move on by 18 and the gaps
        // stay at 16. With number 1, three dots start at 46, 78 and 128.
        var x = 46 + dot * step + (dot > number ? current - size : 0);
        new Node("Dot", content).At(Side.BottomLeft, x, 94, dot == number ? current : size, size)
            .AddPlate(new PlateStyle(dot == number ? Look.Brand : Look.Line)).Touchable = false;
    }

    /// <summary>The window may be pulled to another size at any time.</summary>
    public void EachFrame() => Place();

    private void Place()
    {
        // Once the real button is gone, the copy and the bubble stay where they were.
        if (!real.Exists()) return;
        // Goes by way of the screen, because the real button and the stage have different parents.
        var middle = Node.FromScreenPoint(real.ToScreenPoint(real.Rect.Center));
        copy.SizeDelta = isRound ? real.Size + new Vector2(2 * AroundRound) : real.Size;
        copy.LocalPosition = middle;
        // A button in the upper half, with Y above 0, gets its bubble below, any other above. For
        // Y 300 and a copy 104 high, the bubble points at 300 - (52 + 8) = 240.
        var isBelow = middle.Y > 0;
        bubble?.PointAt(middle + new Vector2(0, (copy.Height / 2 + ToButton) * (isBelow ? -1 : 1)), isBelow);
    }
}
