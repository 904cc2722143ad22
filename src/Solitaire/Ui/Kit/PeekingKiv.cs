using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The mascot behind the upper edge of a panel, his paws on it.</summary>
public sealed class PeekingKiv : Component
{
    /// <summary>On a wide screen there is less room above a panel.</summary>
    public const float Usual = 0.86f, Small = 0.67f;

    private const float BelowEdge = 110, PawsApart = 130;

    private Vector2 side;
    private float x;
    private float size;
    private Vector2 rest;
    private float sunk;
    private bool isRising;
    private readonly List<Node> paws = [];

    /// <summary>Add it before the panel's ground, and the paws after it.</summary>
    public static PeekingKiv Behind(Node panel, Picture mascot, Vector2 side, float x, float size = Usual)
    {
        var (width, height) = (Kiv.Width * size, Kiv.Height * size);
        var node = new Node("Kiv", panel).Free().At(side, x, BelowEdge * size + 3 - height, width, height);
        node.AddPicture(mascot).Touchable = false;
        var kiv = node.Add<PeekingKiv>();
        (kiv.side, kiv.x, kiv.size, kiv.rest) = (side, side.X == 0.5f ? x : x + width / 2, size, node.AnchoredPosition);
        return kiv;
    }

    public void AddPaws()
    {
        foreach (var away in (ReadOnlySpan<float>)[-PawsApart * size, PawsApart * size])
        {
            var paw = new Node("Paw", Node.Parent).Free().At(side, side.X == 0.5f ? x + away : x + away - 26, -20, 52, 46);
            paw.AddPicture(Paw.Shared).Touchable = false;
            paws.Add(paw);
        }
    }

    /// <summary>Above the panel. Where it is scarce he sinks behind the edge, and goes when only his tip would be left.</summary>
    public float Room
    {
        set
        {
            var height = (Kiv.Height - BelowEdge) * size;
            sunk = Math.Max(0, height - value);
            Node.IsActive = value > height / 2;
            foreach (var paw in paws) paw.IsActive = Node.IsActive;
            if (Node.IsActive && !isRising) Node.AnchoredPosition = Rest;
        }
    }

    private Vector2 Rest => rest - new Vector2(0, sunk);

    public void Rise()
    {
        isRising = true;
        this.Animate(0.32f, Curve.Spring, t =>
        {
            Node.AnchoredPosition = Rest - new Vector2(0, 230 * (1 - t));
            isRising = t < 1;
        }, delay: 0.12f);
    }
}
