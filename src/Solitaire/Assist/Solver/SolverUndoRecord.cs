namespace Calyra.Solitaire;

/// <summary>A move from place to place, which can be played on any board where the card lies there.</summary>
public readonly record struct SolverUndoRecord(ContainerType Origin, int OriginId, SolverCard Card, ContainerType Destination, int DestinationId);
