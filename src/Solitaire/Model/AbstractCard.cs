/*
 * Keeps a card's identity, face and place, and leaves turning it over to the subclass. Containers
 * write the place: adding a card sets container and id, and their refresh then marks the last card
 * TOP and the others BOTTOM, so IsTopCard is as fresh as the last refresh.
 */
namespace Calyra.Solitaire;

/// <summary>A card without a view: the base of the cards on the board and of those the solver thinks with.</summary>
public abstract class AbstractCard
{
    /// <summary>
    /// Indexed by the number of the Suit, so the order must follow that enum.
    /// </summary>
    private static readonly string[] SuitSymbols = ["♥", "♣", "♦", "♠"];

    protected AbstractCard(int id, Suit suit, Rank rank)
        : this(id, ContainerType.DECK, 0, CardPosition.UNKNOWN, suit, rank, false) { }

    protected AbstractCard(int id, ContainerType container, int containerId, CardPosition position, Suit suit, Rank rank, bool isFacingFront)
    {
        Id = id;
        Place = new Place(container, containerId, position);
        Suit = suit;
        Rank = rank;
        IsFacingFront = isFacingFront;
    }

    public int Id { get; set; }
    public Place Place { get; set; }
    public Suit Suit { get; set; }
    public Rank Rank { get; set; }
    public bool IsFacingFront { get; set; }

    public ContainerType ContainerType => Place.Container;
    public int ContainerId => Place.ContainerId;
    public CardPosition Position => Place.Position;
    public bool IsTopCard => Place.Position == CardPosition.TOP;

    /// <summary>
    /// A six of hearts continues a seven of hearts; a king continues nothing.
    /// </summary>
    public bool ContinuesSuitOf(AbstractCard below) => below.Suit == Suit && below.Rank == Rank + 1;

    public void SetPlace(ContainerType container, int containerId, CardPosition position) =>
        Place.SetPlace(container, containerId, position);

    public void SetPlace(ContainerType container, int containerId) => Place.SetPlace(container, containerId);

    public void SetPosition(CardPosition position) => Place.Position = position;

    /// <summary>Without the image change only the model turns; an animation turns the view later.</summary>
    public abstract void Flip(bool isFacingFront, bool shouldChangeImageWithoutAnimation);

    public override string ToString()
    {
        // Ranks count from zero, hence the added one: an ace of hearts with id 0 on top reads
        // 0~TOP♥1.
        var text = $"{Id}~{Position}{SuitSymbols[(int)Suit]}{(int)Rank + 1}";
        return IsFacingFront ? text : $"/{text}/";
    }
}
