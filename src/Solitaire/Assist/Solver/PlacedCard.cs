namespace Calyra.Solitaire;

/// <summary>A card where a board has it.</summary>
public readonly record struct PlacedCard(SolverContainer Place, int Index)
{
    public SolverCard Card => Place.Cards[Index];
    public int Id => Card.Id;
    public bool IsTop => Index == Place.Cards.Length - 1;
    public SolverCard Above => Place.Cards[Index + 1];
    public bool IsIn(ContainerType type) => Place.ContainerType == type;

    /// <summary>With all cards on it.</summary>
    public ReadOnlySpan<SolverCard> Run => Place.Cards[Index..];
}
