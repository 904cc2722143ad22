/*
 * Watches the first game after the install and offers lessons when the player seems stuck.
 * WatchFirstGame starts the monitor, which asks ReasonToTeach every two seconds until there is a
 * reason or the game has gone on too long. An offer that was shown is noted in the snapshot data,
 * which keeps later monitors from starting.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

// Whether somebody who plays for the first time seems lost.
public sealed partial class GameManager
{
    private const float SecondsToWatch = 2, SecondsToAnswer = 15;
    private const int GivenUpAfter = 31, WholeStock = 24;

    private Routine? onboardingMonitor;

    private bool MayTeach => IsCollection || Settings.Current.Edition == ApplicationType.ANDROID_SOLITAIRE;

    /// <summary>The lessons are offered once.</summary>
    private void WatchFirstGame()
    {
        // The old monitor is stopped even if no new one follows, so that two can't run side by
        // side.
        onboardingMonitor?.Stop();
        onboardingMonitor = IsFirstGameSinceInstall && !OnboardingActive && MayTeach && !GameManagerSnapshotData.OnboardingSuggested
            ? Run(OnboardingSuggestMonitor())
            : null;
    }

    private IEnumerator<Wait?> OnboardingSuggestMonitor()
    {
        var reason = OnboardingReason.NOT_SUGGESTED;
        while (reason == OnboardingReason.NOT_SUGGESTED)
        {
            yield return Wait.Seconds(SecondsToWatch);
            // A covered board is not judged: this look is skipped, and the watching goes on.
            if (Ui.IsBoardCovered) continue;
            if (Game is not { GameState: SolitaireGameState.DURING_GAME } game || GameManagerSnapshotData.OnboardingSuggested) yield break;
            reason = ReasonToTeach(game);
            // The latest check in ReasonToTeach begins at 26 seconds, so by 31 each has had its
            // chance.
            if (reason == OnboardingReason.NOT_SUGGESTED && game.InGameStats.Timer >= GivenUpAfter) yield break;
        }
        // An offer that couldn't be shown is not noted as made.
        if (!Ui.OnboardingShowSuggestion()) yield break;
        GameManagerSnapshotData.OnboardingSuggestedReason = reason;
        GameManagerSnapshotData.OnboardingSuggested = true;
        yield return Wait.Seconds(SecondsToAnswer);
        if (!OnboardingActive) Ui.OnboardingSuggestionIgnored();
    }

    /// <summary>The clock stands until the first move.</summary>
    private static OnboardingReason ReasonToTeach(BaseGameController game)
    {
        // The first match wins. Two foundation cards after 16 seconds give ACE_OR_TWO. Three after
        // 18 seconds with an untouched stock give NO_STOCK_DEAL.
        var (time, onFoundations) = (game.InGameStats.Timer, game.HowManyCardsInFoundations());
        if (onFoundations == 0 && time >= 6) return OnboardingReason.ACE_NOT_MOVED;
        if (onFoundations <= 2 && time >= 15) return OnboardingReason.ACE_OR_TWO;
        if (time >= 17 && game.Stock?.CardsCount == WholeStock && game.InGameStats.StockRedeals == 0) return OnboardingReason.NO_STOCK_DEAL;
        // More than nine foundation cards show that the player copes, so the two checks below are
        // left out.
        if (onFoundations > 9) return OnboardingReason.NOT_SUGGESTED;
        // Looks at the last card but one of each pile: if it faces up, another card lies on an
        // open one.
        var wasBuilt = game.Piles.Any(pile => pile.Cards is [.., { IsFacingFront: true }, _]);
        if (!wasBuilt && time >= 17) return OnboardingReason.NO_RED_ON_BLACK;
        // Only the position counts, so a king dealt face up at the bottom of a pile passes as
        // moved.
        var wasKingMoved = game.Piles.Any(pile => pile.BottomCard is { Rank: Rank.KING, IsFacingFront: true });
        return !wasKingMoved && time >= 26 ? OnboardingReason.KING_MOVED : OnboardingReason.NOT_SUGGESTED;
    }
}
