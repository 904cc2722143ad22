/*
 * Reports settings, resets, ratings, sharing and moves between devices. Each method sends one
 * event straight away and neither checks nor changes the setting itself, so the caller must report
 * a change when it makes it. Days since install, the version and, on opening from a notification,
 * the language are read while sending.
 */
namespace Calyra.Solitaire;

// Events of what the player chooses beside the games.
public sealed partial class FirebaseAnalyticsManager
{
    public void SendOptionChangedEvent(OptionType optionType, string newValue) =>
        Send("option_change", ("option_type", optionType), ("option_new_value", newValue));

    /// <summary>
    /// All three ids are sent together, so the event alone doesn't tell which of them changed.
    /// </summary>
    public void SendThemesChangedEvent(int backgroundId, int cardFrontId, int cardBackId) =>
        Send("visual_style_changed", ("background_id", backgroundId), ("card_front_id", cardFrontId), ("card_back_id", cardBackId));

    /// <summary>
    /// On and off are separate events without parameters, unlike the options above, which share one
    /// event.
    /// </summary>
    public void SendDarkModeTurnedOnEvent() => Send("dark_mode_turned_on");
    public void SendDarkModeTurnedOffEvent() => Send("dark_mode_turned_off");

    /// <summary>
    /// The new language goes under the general APP_LANGUAGE parameter, and the old one under a name
    /// used for this event. Both have the same type, so swapped arguments would compile unnoticed.
    /// </summary>
    public void SendLanguageChangedEvent(Language oldLanguage, Language newLanguage, LanguageChangeOrigin languageChangeOrigin) =>
        Send("language_changed", ("language_window_origin", languageChangeOrigin), (APP_LANGUAGE, newLanguage), ("previous_language", oldLanguage));

    public void SendResetVegasScoreEvent() => Send("reset_vegas_score");
    public void SendResetAchievementsEvent() => Send("reset_achievements");
    public void SendResetGameStatsEvent(SolitaireType solitaireType) => Send("reset_game_stats", (SOLITAIRE_TYPE, solitaireType));
    public void SendResetAllGamesStatsEvent() => Send("reset_all_games_stats");
    public void SendStreakUpdatedManuallyEvent(SolitaireType solitaireType, int streakValue) =>
        Send("streak_updated_manually", (SOLITAIRE_TYPE, solitaireType), ("streak_value", streakValue));

    public void SendRateUsClickedEvent() => Send("rate_us", (DAYS_FROM_INSTALL, GameManager.GetDaysSinceInstall()));
    public void SendRateUsDismissedEvent() => Send("dismissed_rate_us", (DAYS_FROM_INSTALL, GameManager.GetDaysSinceInstall()));
    /// <summary>
    /// A null target is reported as "none", so the parameter always has a value.
    /// </summary>
    public void SendShareEvent(string? shareTarget) => Send(LocalAnalytics.ShareEvent, ("share_target", shareTarget ?? "none"));

    /// <summary>
    /// Called for failures as well as successes; the flag tells them apart under one event name.
    /// </summary>
    public void SendDeviceMigrationExport(bool isSuccess) => Send("device_migration_export", ("device_migration_success", isSuccess));
    public void SendDeviceMigrationImport(bool isSuccess) => Send("device_migration_import", ("device_migration_success", isSuccess));

    public void SendOpenFromNotificationEvent() =>
        Send("open_from_notification", (INTERNAL_VERSION, GameManager.InternalVersionNumber),
            (DAYS_FROM_INSTALL, GameManager.GetDaysSinceInstall()), (APP_LANGUAGE, Singletons.Instance.OptionsManager.Language));

    /// <summary>Goals have no parameters: the event is the goal's own name.</summary>
    public void SendTargetGoalAchievedEvent(string targetGoalEventName) => Send(targetGoalEventName);
}
