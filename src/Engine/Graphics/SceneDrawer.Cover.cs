using System.Numerics;
using SkiaSharp;

namespace Calyra.Engine;

// What lies under something that fills the screen.
public sealed partial class SceneDrawer
{
    /// <summary>
    /// Takes what nobody would see. It costs no pixels there, but its pictures stay ready and follow every change: when the
    /// cover goes or fades, all is as it should be.
    /// </summary>
    private readonly SKNoDrawCanvas nowhere = new(1, 1);

    private Node? cover;

    /// <summary>The canvas that is seen, whatever hides the present node.</summary>
    internal SKCanvas Screen { get; private set; } = null!;

    /// <summary>The last node that hides everything drawn before it. Only nodes that fill the screen can hold it.</summary>
    private Node? FindCover(Node node, in Matrix3x2 parent, float alpha, float height)
    {
        const float tolerance = 0.01f;
        if (!node.IsActive) return null;
        var toScreen = node.ToParent * parent;
        Enter(node, toScreen, height);
        if (ToPixels is not { SkewX: 0, SkewY: 0 } || !SKRect.Inflate(ToPixels.MapRect(Area), tolerance, tolerance).Contains(Visible)) return null;
        foreach (var component in node.ComponentList)
        {
            if (component is Clip { IsEnabled: true }) return null;
            if (component is CanvasGroup { IsEnabled: true } group) alpha = group.Alpha * (group.IgnoresParents ? 1 : alpha);
        }
        if (alpha < 1) return null;
        for (var index = node.ChildList.Count - 1; index >= 0; index--)
            if (FindCover(node.ChildList[index], toScreen, alpha, height) is { } found) return found;
        foreach (var component in node.ComponentList)
            if (component is Graphic { IsEnabled: true, Shown: true, IsOpaque: true }) return node;
        return null;
    }
}
