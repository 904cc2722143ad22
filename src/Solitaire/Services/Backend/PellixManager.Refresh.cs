/*
 * Runs a round of reporting: UpdateAndSendEvents takes a new batch number, saves the game's state,
 * starts the metadata, refreshes the present day, then saves and sends the list of days.
 * UpdateDailyEvent copies the totals from Install, Usage and the statistics into the day's columns
 * and calls Stamp if one that matters has changed. Today's own figures mostly arrive elsewhere, as
 * things happen. NetworkTotals links a network's figure to its counter in Usage, both for the
 * copying here and for the counting of advertisements.
 */
using System.Reflection;

namespace Calyra.Solitaire;

/// <summary>What makes the program bring its records up to date and send them.</summary>
public enum PellixOccasion { DAY_ENDS, FOCUS_LOST, REMOTE_CONFIG_FETCHED, REMOTE_CONFIG_FAILED, SERVER_ASKS }

// Brings the present day's totals since the install up to date.
public sealed partial class PellixManager
{
    // Counters of the usage record are named after their network: InterWatchedShortAdmobTotal.
    private static readonly Dictionary<(AdNetwork, NetworkFigure), PropertyInfo> NetworkTotals =
    (
        from network in Enum.GetValues<AdNetwork>()
        from figure in Enum.GetValues<NetworkFigure>()
        let name = figure switch
        {
            NetworkFigure.Shown => $"InterWatched{network}Total",
            NetworkFigure.Revenue => $"InterRev{network}Total",
            NetworkFigure.Time => $"InterTime{network}Total",
            _ => $"InterWatched{figure}{network}Total",
        }
        select (Key: (network, figure), Property: typeof(GameManagerSnapshotData).GetProperty(name)!)
    ).ToDictionary(entry => entry.Key, entry => entry.Property);

    /// <summary>A failure costs a report, never what the caller still has to save.</summary>
    public void UpdateAndSendEvents(PellixOccasion occasion) => CalyraCommon.Try(ErrorSource.PELLIX_MANAGER, () =>
    {
        // Metadata and events of one occasion carry the same batch number, so it is raised once,
        // before either is sent.
        var batch = ++Install.PellixSentBatchSequence;
        Install.PellixNumberOfBatchesSentThisPlayerDay++;
        GameManager.SaveGameManagerAndSnapshotData(true);
        SendPellixMetadataIfNeeded(occasion, batch);
        // The day has to be refreshed before the list is saved and sent, or both would carry the
        // totals of the previous occasion.
        UpdateDailyEvent(occasion);
        SavePellixEventsList();
        SendPellixEvents(batch);
    });

    public void UpdateDailyEvent(PellixOccasion occasion)
    {
        // Without a present day there is nothing to fill, for example when the last day has
        // another version.
        if (events.Value.Current is not { } day) return;
        if (occasion == PellixOccasion.DAY_ENDS)
        {
            // The day that ends is stamped even if no column changes. With no game there the
            // refresh is skipped, otherwise it goes on and may stamp the day again.
            Stamp(day);
            if (Singletons.Instance.Game is null) return;
        }

        // The local functions share this variable: Set raises it during the three refreshes, and
        // it is read only after the last of them.
        var isChanged = false;
        RefreshInstall(occasion == PellixOccasion.FOCUS_LOST);
        RefreshAdvertisements();
        // Writes its columns directly, so time played doesn't lead to a stamp by itself.
        IncrementDailyPlayTime();
        RefreshGames();
        if (isChanged) Stamp(day);

        void Set(DailyColumn column, long value)
        {
            // The comparison has to come before the assignment. Once a column has differed, later
            // equal ones don't reset the mark: 7 to 8 and then 3 to 3 still counts as a change.
            isChanged |= day[column] != value;
            day[column] = value;
        }

        // What is written without Set changes too often to be worth a line of its own.
        void RefreshInstall(bool isFocusLost)
        {
            var options = Singletons.Instance.OptionsManager;
            Set(DailyColumn.Deals, Install.TotalDealsSinceInstall);
            day.Country = GetCountry();
            Set(DailyColumn.Build, GameManager.InternalVersionNumber);
            Set(DailyColumn.Plays, Singletons.Instance.StatisticsManager.GetTotalPlaysSoFarForPellix());
            // A won guided game is added as one more win to the install's count.
            Set(DailyColumn.Wins, Install.NumberOfTotalWinsFromInstall + (Usage.OnboardingWon ? 1 : 0));
            Set(DailyColumn.AdEligibility, (int)GetUserAdEligibilityEnum());
            // Equals the sum of the columns InterstitialRevenue, RewardRevenue and BannerRevenue,
            // as the rewards there include those for themes. With 500, 200, 100 and 50 it is 850.
            Set(DailyColumn.Revenue, Install.ReU + Install.RewardReU + Install.ThemesRewardReU + Install.BanReU);
            // On other occasions the point is reset, so leaving and coming back can each count as
            // a change.
            Set(DailyColumn.FocusOutPoint, isFocusLost ? FindFocusOutPoint() : (int)PellixFocusOutPoint.DIDNT_FOCUS_OUT);
            // Written only while the install still runs the version it began with. After an update
            // the column keeps what it holds.
            if (Install.OrigInternalVersionNumber == GameManager.InternalVersionNumber) day[DailyColumn.GuidedGame] = Usage.OnboardingSuggested ? 1 : 2;
            day[DailyColumn.Background] = options.BackgroundId;
            day[DailyColumn.CardFront] = options.CardFrontId;
            day[DailyColumn.CardBack] = options.CardBackId;
            day[DailyColumn.Orientation] = Singletons.Instance.UIManager.IsPortraitOrientation ? 1 : 3;

            // Whoever lost the focus has already counted the time until then.
            day[DailyColumn.OpenTime] = Usage.TotalOpenTime + (isFocusLost ? 0 : GameManager.GetCurrentOpenTime());
            // A day can't hold more than its own seconds: 80000 counted and 7000 still running
            // make 87000, which is cut to 86400.
            day[DailyColumn.OpenTimeToday] = Math.Min(Constants.NUMBER_OF_SECONDS_IN_DAY,
                Usage.DailyOpenTimeForPellix + (isFocusLost ? 0 : GameManager.GetCurrentOpenTimeDay()));
            day[DailyColumn.PlayTime] = Singletons.Instance.StatisticsManager.GetTotalPlayTimeSoFar();
        }

        void RefreshAdvertisements()
        {
            Set(DailyColumn.InterstitialRevenue, Install.ReU);
            Set(DailyColumn.Interstitials, Usage.NumberOfInterstitialsWatched);
            Set(DailyColumn.ShortInterstitials, Usage.InterWatchedShortTotal);
            Set(DailyColumn.MediumInterstitials, Usage.InterWatchedMediumTotal);
            Set(DailyColumn.LongInterstitials, Usage.InterWatchedLongTotal);
            Set(DailyColumn.InterstitialOpportunities, Usage.NumberOfInterstitialsOpportunities);
            Set(DailyColumn.InterstitialTime, Usage.TotalInterstitialAdTime);
            // Add raises these counters when an advertisement is counted, and here they reach the
            // columns since the install. The conversion accepts int and long properties alike.
            foreach (var ((network, figure), total) in NetworkTotals)
                Set(PellixDailyJsonDataV4.ColumnOf(network, figure, today: false), Convert.ToInt64(total.GetValue(Usage)));
            Set(DailyColumn.RewardRevenue, Install.RewardReU + Install.ThemesRewardReU);
            Set(DailyColumn.Rewards, Usage.NumberOfRewardWatched);
            Set(DailyColumn.RewardOpportunities, Usage.NumberOfRewardOpportunities);
            Set(DailyColumn.BannerRevenue, Install.BanReU);
            Set(DailyColumn.Banners, Usage.NumberOfBannerWatched);
            Set(DailyColumn.BannerOpportunities, Usage.NumberOfBannerOpportunities);
        }

        void RefreshGames()
        {
            var statistics = Singletons.Instance.StatisticsManager;
            foreach (var kind in Enum.GetValues<PellixDealKind>())
            {
                var totals = statistics.GetTotalsSoFarForPellix(kind);
                Set(Total(DealKindFigure.Plays), totals.Plays);
                Set(Total(DealKindFigure.Wins), totals.Wins);
                day[Total(DealKindFigure.PlayTime)] = totals.PlayTime;
                Set(Total(DealKindFigure.Revenue), totals.Revenue);
                Set(Total(DealKindFigure.Interstitials), totals.Interstitials);

                // Gives the column since the install for the kind of this turn of the loop;
                // today's columns are left to the counting methods.
                DailyColumn Total(DealKindFigure figure) => PellixDailyJsonDataV4.ColumnOf(kind, figure, today: false);
            }
            // Only the games this program offers are refreshed. The columns of other types keep
            // their places, since ColumnOf goes by the whole enum and not by this list.
            foreach (var type in GameManager.AppParams.AllGames)
            {
                Set(PellixDailyJsonDataV4.ColumnOf(type, GameTypeFigure.Plays, today: false), statistics.GetTotalPlaysBySolitaireTypeForPellix(type));
                Set(PellixDailyJsonDataV4.ColumnOf(type, GameTypeFigure.Revenue, today: false), statistics.GetTotalRevBySolitaireTypeForPellix(type));
            }
        }
    }

    // A window by its own number, everything else by one of ours.
    private int FindFocusOutPoint() => Install.LastExitReason switch
    {
        ExitReason.DURING_INTER_AD => (int)PellixAdSources.FocusOutPointOf(lastInterstitialAdSource),
        ExitReason.DURING_REWARD_AD => (int)PellixFocusOutPoint.DURING_REWARD_AD,
        ExitReason.UNKNOWN => (int)PellixFocusOutPoint.UNKNOWN,
        _ when Singletons.Instance.UIManager.GetTopWindow() is { } top => (int)top,
        _ when Singletons.Instance.Game is { GameState: SolitaireGameState.GAME_FINISHED } => (int)WindowType.END_GAME,
        _ => (int)PellixFocusOutPoint.MID_GAME,
    };
}
