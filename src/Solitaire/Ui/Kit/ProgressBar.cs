/*
 * Shows a share as a filled bar on a sunken ground, with the bar's right anchor as the one place
 * where the share is kept.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>How far something has come.</summary>
public sealed class ProgressBar : Component
{
    public const float Height = 14;

    private Node bar = null!;

    public static ProgressBar On(Node parent, float part)
    {
        var node = new Node("Progress", parent).Across(0, Height).Wants(-1, Height);
        node.AddPlate(new PlateStyle(Look.Sunk)).Touchable = false;
        var made = node.Add<ProgressBar>();
        made.bar = new Node("Bar", node).Fill();
        made.bar.AddPlate(new PlateStyle(Look.Brand)).Touchable = false;
        made.Part = part;
        return made;
    }

    /// <summary>
    /// Reads back limited to 0 to 1: after setting 1.3 it gives 1. At 0 or less the bar is hidden.
    /// </summary>
    public float Part
    {
        get => bar.AnchorMax.X;
        set
        {
            bar.AnchorMax = new Vector2(Math.Clamp(value, 0, 1), 1);
            bar.IsActive = value > 0;
        }
    }
}
