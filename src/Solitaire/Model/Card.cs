/*
 * Ties a card's model to its view. The base constructor runs first, so the view is created from a
 * card whose suit, rank and place are already set.
 */
namespace Calyra.Solitaire;

/// <summary>A card of the running game, with the view it keeps for its life.</summary>
public sealed class Card : AbstractCard
{
    public Card(int id, Suit suit, Rank rank) : base(id, suit, rank) =>
        CardUIConnector = Singletons.Instance.UIManager.CreateUICard(this);

    public Card(int id, ContainerType container, int containerId, CardPosition position, Suit suit, Rank rank, bool isFacingFront)
        : base(id, container, containerId, position, suit, rank, isFacingFront) =>
        CardUIConnector = Singletons.Instance.UIManager.CreateUICard(this);

    public ICardView CardUIConnector { get; set; }

    public override void Flip(bool isFacingFront, bool shouldChangeImage)
    {
        // The face is set before the image changes, so the view can read the new one.
        IsFacingFront = isFacingFront;
        if (shouldChangeImage) CardUIConnector.ChangeCardImage();
    }
}
