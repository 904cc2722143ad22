/*
 * Phases of a game, of which AUTO_COMPLETE lets GameHelper move cards, and level loss reasons.
 */
namespace Calyra.Solitaire;

public enum SolitaireGameState { INITIALIZING, BEFORE_DEAL, DURING_GAME, AUTO_COMPLETE, GAME_FINISHED }

public enum JourneyLevelLossReason { MOVES, TIME, FINISHED, NONE }
