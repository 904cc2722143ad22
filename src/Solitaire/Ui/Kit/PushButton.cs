/*
 * Puts a button together from a lip, a face above it and words or an icon on the face. Build has
 * to run once before the button can show anything; it hooks Show to StateChanged, so a change of
 * state repaints ground, lip and inks from Kind. Show then lets MoveFace slide the face down onto
 * the lip or back up.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>A button with a face that goes down when it is pressed. Its size is that of its node.</summary>
public sealed class PushButton : Button
{
    /// <summary>How far the face goes down onto its lip.</summary>
    public const float Travel = 6;

    private const float BesideWords = 0.6f, AboveWords = 0.16f;
    private const float DownSeconds = 0.07f, UpSeconds = 0.14f;

    private Image ground = null!;
    private Image? lip;
    private Routine? travel;
    private float depth;

    /// <summary>Everything that moves with the finger.</summary>
    public Node Face { get; private set; } = null!;

    public Text? Label { get; private set; }
    public Image? Icon { get; private set; }

    public ButtonKind Kind
    {
        get;
        set
        {
            field = value;
            Show();
        }
    } = ButtonKind.Soft;

    internal void Build(ButtonKind kind, string? icon, Func<string>? words, float textSize)
    {
        Node.AddTouchArea();
        // As high as the node but 6 lower, so its lower rim shows below the face until that comes
        // down.
        lip = new Node("Lip", Node).Fill(bottom: -Travel, top: Travel).Add<Image>(image => image.Touchable = false);
        Face = new Node("Face", Node).Fill();
        ground = Face.Add<Image>(image => image.Touchable = false);
        if (words is not null)
        {
            var isAlone = icon is null;
            Label = Face.AddText(new TextStyle(textSize, Font.Bold), kind.Ink, words);
            // Beside an icon the Caption places the label instead.
            if (isAlone) Label.Node.Fill(textSize * BesideWords, textSize * AboveWords, textSize * BesideWords, textSize * AboveWords);
        }
        if (icon is not null) Icon = Face.AddIcon(icon, words is null ? textSize : textSize * 1.22f, kind.Ink);
        if (Icon is not null && Label is not null)
        {
            Face.Add<ReadingSide>();
            Face.Add<Caption>(caption => (caption.Icon, caption.Label) = (Icon.Node, Label));
        }
        StateChanged = Show;
        // Set last, since its setter calls Show, which needs the nodes made above.
        Kind = kind;
    }

    /// <summary>The least with which its words keep their size.</summary>
    public float WidthForWords => Icon is null
        ? Label!.PreferredWidth + 2 * (BesideWords * Label.MaxSize + 1)
        : Caption.WidthFor(Icon.Node, Label!, Node.Height);

    public void ChangeIcon(string icon) => Icon!.Picture = Icons.Get(icon);

    private void Show()
    {
        // Kind or the state may be set before Build has made the nodes.
        if (Face is null) return;
        ground.Picture = Plate.Of(Kind.Face(Interactable, IsPressed, IsHovered));
        var lipFace = Kind.LipFace(IsPressed);
        lip!.Shown = Interactable && lipFace is not null;
        lip.Picture = lipFace is null ? null : Plate.Of(lipFace);
        var ink = Interactable ? Kind.Ink : Kind.DisabledInk;
        if (Label is not null) Label.Node.Get<Tint>()!.Tone = ink;
        if (Icon is not null) Icon.Node.Get<Tint>()!.Tone = ink;
        // A kind without a lip stays in place when pressed.
        MoveFace(IsPressed && Kind.Lip is not null ? Travel : 0);
    }

    private void MoveFace(float to)
    {
        // Depth is the goal and not the present place, so a repaint with the same goal leaves a
        // running movement alone.
        if (depth == to) return;
        var from = depth;
        depth = to;
        travel?.Stop();
        travel = this.Animate(to > from ? DownSeconds : UpSeconds, Curve.Soft,
            t => Face.AnchoredPosition = new Vector2(0, -float.Lerp(from, to, t)));
    }
}
