/*
 * Plays the steps whose pictures depend on the current journey level. PlayGoal gets the steps that
 * Play has no case of its own for, and hands them to Reveal when a card is to be turned, otherwise
 * to MoveToGoal. Both let Show fill the image lists from the level's ranks and suits and then
 * animate the step's own cards, so the lists must hold their images before a step runs.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

// Pictures that explain the goal of a journey level: the level says which cards they show.
public sealed partial class TutorialScreenshotUiManager
{
    private const float PauseAroundGoal = 1, HalfTurnSeconds = 0.25f;

    // The image at a place of each list stands for the suit at that place of the goal.
    public List<Image> RelevantCardsImages { get; } = [];
    public List<Image> FoundationsCardsImages { get; } = [];
    public List<Image> PilesCardsImages { get; } = [];

    private static JourneyLevel? Level => Singletons.Instance.JourneysManager.CurrentJourneyLevel;

    private IEnumerator<Wait?> PlayGoal(TutorialStepAnimations step) => Level is not { } level ? Nothing()
        : step.AnimationType == TutorialAnimationType.ROTATE ? Reveal(step, level.Objective)
        : MoveToGoal(step, level);

    /// <summary>
    /// An empty sequence lets Play go straight on to HideMarks when no level is current.
    /// </summary>
    private static IEnumerator<Wait?> Nothing()
    {
        yield break;
    }

    private IEnumerator<Wait?> Reveal(TutorialStepAnimations step, JourneyLevelObjective goal)
    {
        Show(RelevantCardsImages, goal.RelevantRank, isFirstHidden: true);
        yield return Wait.Seconds(PauseAroundGoal);
        HideMarks(step);
        yield return Run(Turn(0, 90));
        // The picture is exchanged at 90 degrees, when the card is seen edge-on. Turning back to 0
        // instead of on to 180 keeps the face from being mirrored.
        Show(RelevantCardsImages, goal.RelevantRank);
        yield return Run(Turn(90, 0));
        yield return Wait.Seconds(PauseAroundGoal);
        yield return Run(PlayEndStepAnimation(step));

        IEnumerator<Wait?> Turn(float from, float to) => CalyraCommon.Animate(HalfTurnSeconds, t =>
        {
            foreach (var card in step.StepAnimations) card.RectTransform.Rotation = new Vector3(0, float.Lerp(from, to, t), 0);
        });
    }

    private IEnumerator<Wait?> MoveToGoal(TutorialStepAnimations step, JourneyLevel level)
    {
        var rank = step.AnimationType == TutorialAnimationType.FINISH_GAME ? level.HighestRank : level.Objective.RelevantRank;
        Show(RelevantCardsImages, rank);
        Show(FoundationsCardsImages, rank - 1);
        // For rank 5 the foundations show a 4 and the piles a 6 of the other colour, the cards
        // that a 5 can go on.
        Show(PilesCardsImages, rank + 1, isOtherColor: true);
        if (step == Steps[0]) yield return Wait.Seconds(PauseAroundGoal);
        HideMarks(step);
        // The usual time is shared out: with three relevant images each step takes a third of it.
        yield return Run(Move(step, MovementSeconds / Math.Max(1, RelevantCardsImages.Count)));
    }

    /// <summary>Below the ace and above the king there is no card.</summary>
    private static void Show(List<Image> images, Rank rank, bool isFirstHidden = false, bool isOtherColor = false)
    {
        for (var place = 0; place < images.Count; place++)
        {
            images[place].Alpha = Enum.IsDefined(rank) ? 1 : 0;
            if (!Enum.IsDefined(rank)) continue;
            var suit = SuitAt(place);
            // Only the image at place 0 can show its back.
            images[place].Picture = Singletons.Instance.UiHub.GetLargeSignSprite(isOtherColor ? Opposite(suit) : suit, rank, isFacingFront: place > 0 || !isFirstHidden);
        }
    }

    /// <summary>Goals that mean any card still show one of each suit.</summary>
    private static Suit SuitAt(int place) => Level!.Objective.RelevantSuits is { } suits && place < suits.Count ? suits[place] : (Suit)(place % 4);

    private static Suit Opposite(Suit suit) => suit switch
    {
        Suit.HEART => Suit.CLUB,
        Suit.CLUB => Suit.HEART,
        Suit.DIAMOND => Suit.SPADE,
        _ => Suit.DIAMOND,
    };
}
