namespace Calyra.Solitaire;

public enum SolitaireGameState { INITIALIZING, BEFORE_DEAL, DURING_GAME, AUTO_COMPLETE, GAME_FINISHED }

public enum JourneyLevelLossReason { MOVES, TIME, FINISHED, NONE }

/// <summary>A simulation leaves the cards where they lie, the others take them off their container.</summary>
public enum GetCardsType { SIMULATION, GAMEPLAY, UNDO }
