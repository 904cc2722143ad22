using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>What somebody says or what a thing is about: a ground for texts with a tip that points there.</summary>
public sealed class SpeechBubble : Component
{
    private const float TipWidth = 92, TipHeight = 48, SideTip = 68;

    // The tips are drawn around the point where they leave the ground.
    private static readonly Picture Tip = Part("tip", new SKRect(-46, -48, 46, 0));
    private static readonly Picture TipAtSide = Part("tip-side", new SKRect(-38, 0, 30, 68));

    private Node tip = null!;

    private static Picture Part(string name, SKRect box) => new SvgPicture(() => Drawings.Sheet("screens/teaching"), name, box).Tinted(SKColors.White);

    /// <param name="isSpeakerAtSide">He stands left of the bubble, not below it.</param>
    public static SpeechBubble On(Node node, Tone ground, bool isSpeakerAtSide = false)
    {
        var made = node.Add<SpeechBubble>();
        made.tip = isSpeakerAtSide
            ? new Node("Tip", node) { PointsAlongLines = true }.At(Side.BottomLeft, -30, 20, SideTip, SideTip)
            : new Node("Tip", node) { Rotation = new Vector3(0, 0, 180) }.At(Side.Bottom, 0, 2 - TipHeight, TipWidth, TipHeight);
        made.tip.AddPicture(isSpeakerAtSide ? TipAtSide : Tip).Touchable = false;
        made.tip.Add<Tint>(tint => tint.Tone = ground);
        new Node("Ground", node).Fill().AddPlate(new PlateStyle(ground) { Radius = Look.LargeGroupRadius, Shadows = Look.ButtonShadow }).Touchable = false;
        return made;
    }

    /// <summary>For a speaker at the side: where the tip leaves the bubble, from its lower edge, and how large it is.</summary>
    public void PointAtSide(float height, float scale = 1) => tip.At(Side.BottomLeft, -30 * scale, height, SideTip * scale, SideTip * scale);

    /// <summary>Moves the bubble above a point of its parent, or below it, and no further to the side than the parent reaches.</summary>
    public void PointAt(Vector2 point, bool isBelow = false)
    {
        var most = (Node.Parent!.Width - Node.Width) / 2 - Look.WindowEdge;
        var middle = Math.Clamp(point.X, -most, most);
        var away = TipHeight + Node.Height / 2;
        Node.LocalPosition = new Vector2(middle, point.Y + (isBelow ? -away : away));
        if (isBelow) (tip.Rotation, tip.Anchor) = (Vector3.Zero, Side.Top);
        var straight = Node.Width / 2 - Look.LargeGroupRadius - TipWidth / 2;
        tip.AnchoredPosition = new Vector2(Math.Clamp(point.X - middle, -straight, straight), (isBelow ? 1 : -1) * (TipHeight / 2 - 2));
    }
}
