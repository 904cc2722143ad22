using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// All measures were made for a screen in the hand, with a unit that grows with the window. On a monitor pages, popups, bars and
/// whatever else is read or pressed have a smaller one. Cards, what lies among them and large pictures keep the whole unit:
/// windows that are such a picture say so in <see cref="AbstractUiWindow.HasWholeUnit"/>.
/// </summary>
public static class SmallUnit
{
    private const float LeastPart = 0.62f, Readable = 0.58f;

    /// <param name="whole">Pixels for a unit that grows with the window.</param>
    public static float For(World world, float whole) => world.ScreenSize.X <= world.ScreenSize.Y ? whole
        : Math.Max(LeastPart * whole, Math.Min(whole, Readable * world.DisplayScale));

    /// <summary>A sheet over the whole window; what is on it needn't know where it lies.</summary>
    public static void AddSheet(this Node node, bool hasWholeUnit = false) => node.Add<Canvas>(sheet => sheet.Unit = hasWholeUnit ? null : For);
}
