/*
 * Puts short texts over the game by running routines on InGameScreen. The handles of the timed
 * notice, the Freecell explanation and the hiding are kept apart, so that one can be stopped
 * before it disturbs another. Hints arrive from MoveStarted and are taken away by HideAllNotices
 * when their sequence ends. For journeys, a flag decides between the banner and the longer
 * explanation of the goal.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

// Short texts over the running game. One shows at a time.
public sealed partial class UiManager
{
    /// <summary>
    /// Decides only the wording of the stock hint, several cards or a single one.
    /// </summary>
    private static readonly HashSet<SolitaireType> DealingSeveralCards =
    [
        SolitaireType.KLONDIKE_3_CARDS, SolitaireType.DOUBLE_KLONDIKE_3_CARDS, SolitaireType.VEGAS_3_CARDS, SolitaireType.SPIDER_SUIT1,
        SolitaireType.SPIDER_SUIT2, SolitaireType.SPIDER_SUIT4, SolitaireType.EASY_SPIDERETTE, SolitaireType.SCORPION, SolitaireType.EASY_SCORPION,
        SolitaireType.EASTHAVEN,
    ];

    private Routine? notice;
    private Routine? freecellExplanation;
    private Routine? hidingOfNotices;
    /// <summary>
    /// Once true, the banner stays away until ShowJourneyStart sets the flag anew.
    /// </summary>
    private bool journeyBannerIsLifted;

    /// <summary>Why the last run of cards couldn't move, for the window that explains it.</summary>
    public string FreecellExplanationText { get; private set; } = "";

    private void StopNotice() => notice?.Stop();

    private void ShowTimedNotice(string text, string icon)
    {
        // Without this the routine of the earlier text would run on beside the new one.
        StopNotice();
        notice = InGameScreen.Run(InGameScreen.ShowTimedNotification(text, icon));
    }

    public void ShowNumberedGameNotification(SolitaireType solitaireType, int numberedGameId) =>
        ShowTimedNotice(Localization.NumberedGameStarted(solitaireType, numberedGameId), "cards");

    public void ShowNotification(NotificationType notificationType)
    {
        // The three kinds for a started game need a game to exist. DEAL_FROM_STOCK does without
        // and then speaks of a single card; a kind not listed gives an empty text with the info
        // icon.
        var (icon, text) = notificationType switch
        {
            NotificationType.NO_HINTS => ("hint", Localization.NoHints),
            NotificationType.DEAL_FROM_STOCK => ("hint", game is not null && DealingSeveralCards.Contains(game.SolitaireType)
                ? Localization.DealFromStockMultipleCards
                : Localization.DealFromStockSingleCard),
            NotificationType.MOVE_CARDS_TO_EMPTY_PILE => ("hint", Localization.MoveCardToEmptyPile),
            NotificationType.MOVE_CARDS_TO_EMPTY_CELL => ("hint", Localization.MoveCardToEmptyCell),
            NotificationType.FLIP_A_CARD => ("hint", Localization.FlipACard),
            NotificationType.GAME_STARTED => ("cards", Localization.LongGameNameText(game!.SolitaireType, false)),
            NotificationType.DAILY_CHALLENGE_STARTED => ("calendar", Localization.DailyChallengeStarted(game!.SolitaireType, IsPortraitOrientation)),
            NotificationType.ZIVODAZ_URA_STARTED => ("ladder", Localization.ZivodazUraGameStarted(game!.SolitaireType, IsPortraitOrientation)),
            NotificationType.GAME_SAVED => ("check", Localization.GameSaved),
            NotificationType.UNDO_NOT_POSSIBLE => ("undo", Localization.UndoNotAviable),
            _ => ("info", ""),
        };
        ShowTimedNotice(text, icon);
    }

    private void ShowHintNotice(Move move)
    {
        StopNotice();
        // A card from the stock gets the timed advice to deal. Other hints show their number, such
        // as 2 of 5, without a timer; that text stays until HideAllNotices is called.
        if (move.Origin == ContainerType.STOCK) ShowNotification(NotificationType.DEAL_FROM_STOCK);
        else InGameScreen.ShowNotification(Localization.HintNumberText(move.HintMoveNumber, move.TotalHintMoves));
    }

    private void HideAllNotices()
    {
        hidingOfNotices?.Stop();
        hidingOfNotices = InGameScreen.Run(InGameScreen.StopShowingAllNotifications());
    }

    public void TerminateHintsAndNotifications()
    {
        // Without a game there is nothing to end, so callers needn't check first.
        if (game is null) return;
        Movement.TerminateAllHints();
        freecellExplanation?.Stop();
        HideAllNotices();
        stockUI?.StopHighlight();
    }

    public void ShowFreecellImpossibleMoveExplanation(IReadOnlyList<BaseSolitaireObject> potentialDropZones, int numCardsTriedToMove)
    {
        if (!OptionsManager.IsFreecellShowNotEnoughEmptySpacesNotification) return;
        // An explanation already showing is stopped even if the list is empty and no new one
        // follows. With the option off, the method returns before it touches anything.
        freecellExplanation?.Stop();
        if (potentialDropZones.Count == 0) return;
        // Several possible targets get the general text. A single one can be explained with its
        // own numbers, as the limit depends on whether that target is an empty pile.
        FreecellExplanationText = potentialDropZones.Count > 1
            ? Localization.Lines(
            [
                Localization.FreecellExplanationGeneralYouTriedToMoveXCards(numCardsTriedToMove),
                Localization.FreecellThereAreNotEnoughEmptyCellsAndOrPilesToMoveThisSequenceOfCardsText,
            ])
            : ExplainMove(potentialDropZones[0], numCardsTriedToMove);
        // A hiding still in progress would take the new explanation down with it.
        hidingOfNotices?.Stop();
        freecellExplanation = InGameScreen.Run(InGameScreen.ShowTimedFreecellExplanation());
    }

    private string ExplainMove(BaseSolitaireObject zone, int cards)
    {
        var toEmptyPile = zone.IsEmpty;
        var emptyCells = game!.Cells.Count(cell => cell.IsEmpty);
        // An empty pile that is the target can't also serve as a stopover. With 2 empty piles and
        // 3 empty cells, a move to one of those piles is reckoned with 1 pile and 3 cells; a move
        // onto cards is reckoned with 2 and 3.
        var emptyPiles = game.Piles.Count(pile => pile.IsEmpty) - (toEmptyPile ? 1 : 0);
        var movable = BaseGameController.FreecellMovingCardsAmountLimit(emptyPiles, emptyCells);
        var text = Localization.Lines(
        [
            Localization.FreecellExplanationSpecificYouTriedToMoveXCards(cards, toEmptyPile),
            Localization.FreecellExplanationThereAreMultipleEmptyCells(emptyCells) + Localization.FreecellExplanationAndMultipleEmptyPiles(emptyPiles, toEmptyPile),
            Localization.FreecellExplanationYouCanMoveMultipleCards(movable, toEmptyPile),
        ]);
        // The added paragraph tells the player why the number of empty piles is one lower than
        // what lies on the table.
        return toEmptyPile
            ? Localization.Lines([text, Localization.FreecellWhenCardsAreMovedToAnEmptyPileThePileWontCountAsEmptyText], between: "\n\n")
            : text;
    }

    // Journeys

    private void ShowJourneyStart()
    {
        UpdateJourneyLevelTimeAndMovesLeft();

        // Who has had the goal explained needs no banner.
        journeyBannerIsLifted = Singletons.Instance.JourneysManager.ShouldShowObjectiveExplanation();
        // The explanation goes before the banner. ShouldShowJourneyBanner reads the flag too, so
        // it has to be set by now; a value left from the level before could suppress the banner.
        if (journeyBannerIsLifted) ShowJourneyLevelExplanation();
        else if (ShouldShowJourneyBanner()) InGameScreen.ShowJourneyBanner();
    }

    public void UpdateJourneyLevelTimeAndMovesLeft()
    {
        // Outside a journey, or while the player can't act, the countdown on the screen is left as
        // it was.
        if (IsJourney && CanPlayerAct)
            InGameScreen.ShowJourneyCountdown(Singletons.Instance.JourneysManager.GetCurrentJourneyLevelObjectiveCountdownText());
    }

    /// <summary>
    /// The flag is needed beside the manager's answer: it still holds the banner back if the
    /// explanation is no longer called for later in the level.
    /// </summary>
    public bool ShouldShowJourneyBanner() =>
        IsJourney && CanPlayerAct && !journeyBannerIsLifted && !Singletons.Instance.JourneysManager.ShouldShowObjectiveExplanation();

    public void JourneyBannerLifted() => journeyBannerIsLifted = true;
}
