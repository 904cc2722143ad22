/*
 * Adds up the player's actions in the usage object passed to the constructor, and saves nothing
 * itself. Most methods raise one counter or set one flag; sharing and option changes are reported
 * to the AnalyticsManager too. Two methods also read the state of the running game through
 * Singletons, so the moment at which they are called matters.
 */
namespace Calyra.Solitaire;

/// <summary>Counts what the player uses: screens, ways to a new game, options.</summary>
public sealed class ScreenCounters(GameManagerSnapshotData usage)
{
    public void WindowOpened(WindowType windowType)
    {
        // A window type without a case is passed over silently, so a new window stays uncounted
        // until it gets a case and a counter here.
        switch (windowType)
        {
            case WindowType.OPTIONS: usage.TimesScreenOptionsOpened++; break;
            case WindowType.DAILY_CHALLENGE: usage.TimesScreenDailyChallengesOpened++; break;
            case WindowType.STATISTICS: usage.TimesScreenStatsOpened++; break;
            case WindowType.LEADERBOARD: usage.TimesScreenDailyLeaderboardOpened++; break;
            case WindowType.MORE_GAMES: usage.TimesScreenMoreGamesOpened++; break;
            case WindowType.ACHIEVEMENTS: usage.TimesScreenAchievementsOpened++; break;
            case WindowType.THEMES: usage.TimesScreenVisualStylesOpened++; break;
            case WindowType.ZIVODAZ_URA: usage.TimesScreenZivodazUraOpened++; break;
            case WindowType.IN_GAME_MENU: usage.TimesScreenInGameMenuOpened++; break;
            case WindowType.KIV_STORIES_END_GAME: usage.TimesScreenEndGameAlbumOpened++; break;
            case WindowType.JOURNEY_MAP: usage.TimesScreenJourneyMapOpened++; break;
        }
    }

    public void RecordGameStartedFromNewGameMenu() => usage.TimesGameStartedFromNewGame++;
    public void RecordHowToPlayOpened() => usage.TimesScreenHowToPlayOpened++;
    public void RecordSolvableToggled() => usage.TimesSolveableToggled++;

    public void RecordGameStartedFromAchievement() => usage.TimesGameStartedFromAchievement++;
    public void RecordGameSwitchedFromDaily() => usage.TimesGameSwitchFromDaily++;
    public void RecordGameSwitchedFromZivodazUra() => usage.TimesGameSwitchFromZivodazUra++;
    public void RecordGameSwitchedFromStats() => usage.TimesGameSwitchFromStats++;
    /// <summary>
    /// A flag rather than a count: starting again changes nothing.
    /// </summary>
    public void RecordOnboardingStarted() => usage.OnboardingStarted = true;

    public void RecordGameShared()
    {
        usage.TimesAppShared++;
        Singletons.Instance.AnalyticsManager.LogCrashlytics("Share app done");
    }

    /// <summary>Only who stays with the present type played on from there.</summary>
    public void RecordGameStartedFromMoreGamesMenu(SolitaireType nextSolitaireType)
    {
        // Call it before CurrentGameData is replaced by the chosen game, or the comparison would
        // be with the new type itself. Without a current game the left side is compared with null
        // and nothing is counted.
        if (nextSolitaireType == Singletons.Instance.GameManager.CurrentGameData?.SolitaireType) usage.TimesGameStartedFromMoreGames++;
    }

    /// <summary>Only the first time tells something.</summary>
    public void RecordSoundTurnedOff()
    {
        // -1 stands for "not turned off yet". If the sound first goes off at a total play time of
        // 600, that value stays, even when it goes off again at 900.
        if (usage.SoundOffAfterTime == -1) usage.SoundOffAfterTime = Singletons.Instance.StatisticsManager.GetTotalPlayTimeSoFar();
    }

    /// <summary>Sound and the choice of deals have counters of their own.</summary>
    public void RecordOptionChanged(OptionType optionType, string newValue)
    {
        // The flag is only ever raised here: after a change of another option it stays true, even
        // if SOUND_ON changes next. The event below goes out for those two options as well.
        usage.OptionChanged |= optionType is not (OptionType.SOUND_ON or OptionType.DEAL_ONLY_SOLVABLE_GAMES);
        Singletons.Instance.AnalyticsManager.SendOptionChangedEvent(optionType, newValue);
    }
}
