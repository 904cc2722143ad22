/*
 * Lets chosen cards jump in place during a journey game and jump for joy when its level is won.
 * Each request starts a routine that first waits until no sequence plays; the first kind then
 * updates jumpingCards, whose cards ShowJumps moves in each frame. The winners' jumps run as
 * routines on the cards themselves, kept in jumpsForJoy so that they can be stopped. Both requests
 * share jumpRoutine, so a new one replaces the one before.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Calyra.Engine;

namespace Calyra.Solitaire;

// In journeys the cards that the level is about jump, all in step.
public sealed partial class MovementManager
{
    private const float JumpSeconds = 1.6f;
    private const float PauseBetweenWinners = 0.35f;

    /// <summary>Parts of a jump's height in which a card can join the others without a jolt.</summary>
    private const float LowEnoughToJoin = 0.1f;

    private static readonly Vector2 JumpTop = new(3, 15);

    private readonly List<(CardUIConnector Card, Vector2 Home, bool HasJoined)> jumpingCards = [];
    private readonly List<Routine> jumpsForJoy = [];
    private Routine? jumpRoutine;

    private static bool IsJourney => Singletons.Instance.GameManager.JourneyActive;

    /// <summary>The end of the game waits for it.</summary>
    public bool DidJourneyLevelWinningCardsFinishJumping { get; private set; }

    public void ManageJourneyRelevantCardsJumping()
    {
        if (!IsJourney) return;
        jumpRoutine?.Stop();
        jumpRoutine = Run(StartAndStopJumps());
    }

    private IEnumerator<Wait?> StartAndStopJumps()
    {
        while (IsMovementInProgress) yield return Wait.EndOfFrame;
        var journeys = Singletons.Instance.JourneysManager;
        foreach (var card in journeys.GetCardConnectorsThatShouldStopJumping(Hub.CardsUIConnectors)) StopJump(card);
        // Once the game is finished no card joins; JumpForJoy starts the winners.
        if (Game.GameState == SolitaireGameState.GAME_FINISHED) yield break;
        foreach (var card in journeys.GetCardConnectorsThatShouldJump(Hub.CardsUIConnectors))
            if (!IsJumping(card) && !card.IsInMovement) jumpingCards.Add((card, card.Home, false));
    }

    private void ShowJumps()
    {
        // Height follows from the clock alone, so that all cards jump together, whenever they began.
        var phase = (float)(World!.PreciseTime % JumpSeconds) / JumpSeconds * 2;
        // Up for 0.8 seconds, then down: at 0.4 s phase is 0.5, at 1.2 s it is 1.5 and folds back
        // to 0.5, the same height.
        var height = Easing.Progress(EasingKind.BackInOut, phase < 1 ? phase : 2 - phase);
        // The span refers into the list itself, so HasJoined is kept; the list must not grow or
        // shrink in this loop.
        foreach (ref var jump in CollectionsMarshal.AsSpan(jumpingCards))
        {
            // Once joined, a card stays joined. Until then it rests; joining at height 0.09 moves
            // it by only (0.27, 1.35).
            jump.HasJoined |= height < LowEnoughToJoin;
            if (jump.HasJoined) jump.Card.Node.AnchoredPosition = jump.Home + JumpTop * height;
        }
    }

    private bool IsJumping(CardUIConnector card) => jumpingCards.Exists(jump => jump.Card == card);

    /// <summary>The card comes down to its resting place.</summary>
    public void StopJump(CardUIConnector card)
    {
        var index = jumpingCards.FindIndex(jump => jump.Card == card);
        if (index < 0) return;
        card.Node.AnchoredPosition = jumpingCards[index].Home;
        jumpingCards.RemoveAt(index);
    }

    /// <summary>The card stays where its jump has taken it: the player holds it.</summary>
    public void CatchJumpingCard(CardUIConnector card) => jumpingCards.RemoveAll(jump => jump.Card == card);

    public void StopAllJourneyRelevantCardsJumping()
    {
        jumpRoutine?.Stop();
        while (jumpingCards.Count > 0) StopJump(jumpingCards[^1].Card);
        foreach (var jump in jumpsForJoy) jump.Stop();
        jumpsForJoy.Clear();
        // A stopped JumpForJoy doesn't reach its own last line, so the flag is set here.
        DidJourneyLevelWinningCardsFinishJumping = true;
    }

    public void ManageJourneyRelevantCardsJumpingLevelWon()
    {
        jumpRoutine?.Stop();
        jumpRoutine = Run(JumpForJoy());
    }

    private IEnumerator<Wait?> JumpForJoy()
    {
        DidJourneyLevelWinningCardsFinishJumping = false;
        while (IsMovementInProgress) yield return Wait.EndOfFrame;
        if (Game.GameState != SolitaireGameState.GAME_FINISHED) yield break;

        var journeys = Singletons.Instance.JourneysManager;
        var isWholeStack = journeys.CurrentJourneyLevel?.Objective.ObjectiveType == JourneyLevelObjectiveType.BUILD_STACK_OF_10;
        foreach (var card in journeys.GetCardConnectorsThatShouldJumpInLevelWon(Hub.CardsUIConnectors))
        {
            // JumpForJoy takes the card's present position as home, so the card must come down
            // first.
            StopJump(card);
            jumpsForJoy.Add(card.Run(card.JumpForJoy()));
            // Three winners start at about 0, 0.35 and 0.7 seconds; a whole stack starts together.
            if (!isWholeStack) yield return Wait.Seconds(PauseBetweenWinners);
        }
        // All take the same steps, so the last begun ends last.
        if (jumpsForJoy is [.., var last]) yield return last;
        DidJourneyLevelWinningCardsFinishJumping = true;
    }
}
