using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The moving pictures of the rules and of the goals of journeys.</summary>
public static class TutorialPictures
{
    /// <summary>Beside a rule; the frame is 400, 500 or 600 wide and high.</summary>
    public static Node AddTutorialPicture(this Node parent, string name) =>
        TutorialPictureBuilder.Add(parent, TutorialPicture.Get(name), mayGrow: true);

    /// <summary>The picture for the goal of the present journey level, 400 wide and high; none for a level without a goal.</summary>
    public static Node? AddGoalPicture(this Node parent, JourneyLevelObjectiveType goal) =>
        NameOf(goal) is { } name ? TutorialPictureBuilder.Add(parent, TutorialPicture.Get(name), mayGrow: false) : null;

    private static string? NameOf(JourneyLevelObjectiveType goal) => goal switch
    {
        JourneyLevelObjectiveType.LIFT_ALL_TO_FOUNDATION => "moveAllCardsToFoundationsScreenshot",
        JourneyLevelObjectiveType.LIFT_1_TO_FOUNDATION or JourneyLevelObjectiveType.LIFT_1_SPECIFIC_TO_FOUNDATION => "moveCardToFoundationsScreenshot",
        JourneyLevelObjectiveType.LIFT_2_TO_FOUNDATION or JourneyLevelObjectiveType.LIFT_2_SPECIFIC_TO_FOUNDATION => "move2CardsToFoundationsScreenshot",
        JourneyLevelObjectiveType.LIFT_3_TO_FOUNDATION => "move3CardsToFoundationsScreenshot",
        JourneyLevelObjectiveType.REVEAL_1 or JourneyLevelObjectiveType.REVEAL_1_SPECIFIC => "revealCardScreenshot",
        JourneyLevelObjectiveType.REVEAL_2 or JourneyLevelObjectiveType.REVEAL_2_SPECIFIC => "reveal2CardsScreenshot",
        JourneyLevelObjectiveType.REVEAL_3 => "reveal3CardsScreenshot",
        JourneyLevelObjectiveType.MOVE_1_TO_PILES or JourneyLevelObjectiveType.MOVE_1_SPECIFIC_TO_PILES => "moveCardToPilesScreenshot",
        JourneyLevelObjectiveType.MOVE_2_TO_PILES or JourneyLevelObjectiveType.MOVE_2_SPECIFIC_TO_PILES => "move2CardsToPilesScreenshot",
        JourneyLevelObjectiveType.MOVE_3_TO_PILES => "move3CardsToPilesScreenshot",
        JourneyLevelObjectiveType.BUILD_STACK_OF_10 => "buildStackScreenshot",
        JourneyLevelObjectiveType.NO_TYPE => null,
        _ => "finishGameScreenshot",
    };
}
