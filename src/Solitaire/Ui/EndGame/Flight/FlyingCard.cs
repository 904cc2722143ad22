using System.Numerics;

namespace Calyra.Solitaire;

/// <summary>One card of the flight. Its places and widths are parts of the square, whatever size that takes.</summary>
internal sealed class FlyingCard
{
    private (Vector2 Middle, float Width) origin, destination, present;

    public FlyingCard(CardUIConnector view, FlightArea area, Vector2 destination, float width)
    {
        View = view;
        origin = present = ((view.Middle - area.Corner) / area.Side, view.Node.Width / area.Side);
        this.destination = (destination, width);
        view.TakeOff(width * area.Side);
    }

    public CardUIConnector View { get; }

    public void Travel(FlightArea area, float percent) => Show(area,
        (Vector2.Lerp(origin.Middle, destination.Middle, percent), float.Lerp(origin.Width, destination.Width, percent)));

    /// <param name="place">Counted from the square's corner.</param>
    public void Fly(FlightArea area, Vector2 place) => Show(area, (place / area.Side, destination.Width));

    public void Vanish() => (origin, destination) = (present, (present.Middle, 0));

    private void Show(FlightArea area, (Vector2 Middle, float Width) now)
    {
        present = now;
        View.FlyTo(area.Corner + now.Middle * area.Side, now.Width * area.Side);
    }
}
