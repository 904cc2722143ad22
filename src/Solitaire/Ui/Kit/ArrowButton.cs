/*
 * Makes a round page button whose sign is an arrow, turned by half a circle when it doesn't lead
 * on.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Round buttons that turn pages.</summary>
public static class ArrowButton
{
    private const float IconPart = 0.5f, BetweenArrows = 20;

    /// <param name="isFast">Two arrows: many pages at once.</param>
    public static PushButton AddArrowButton(this Node parent, bool leadsOn, Action tapped, float radius = Look.SmallestTouch / 2, bool isFast = false)
    {
        // With IconPart at one half, the sign is as wide as the radius: 40 for a radius of 40.
        var button = parent.AddRoundButton(ButtonKind.Soft, "arrow", tapped, radius, 2 * radius * IconPart);
        var arrow = button.Icon!.Node;
        if (isFast)
        {
            // Takes the first arrow's width; the two lie 10 to either side of the middle.
            var second = button.Face.AddIcon("arrow", arrow.Width, Look.Brand).Node;
            (arrow.AnchoredPosition, second.AnchoredPosition) = (new Vector2(-BetweenArrows / 2, 0), new Vector2(BetweenArrows / 2, 0));
            if (!leadsOn) second.Rotation = new Vector3(0, 0, 180);
        }
        if (!leadsOn) arrow.Rotation = new Vector3(0, 0, 180);
        return button;
    }
}
