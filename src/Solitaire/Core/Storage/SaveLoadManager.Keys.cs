/*
 * Holds the store keys that the rest of SaveLoadManager passes to Load, Save, Copy and Store. Some
 * values differ from their constants' names, so look for a record in the store by the value.
 */
namespace Calyra.Solitaire;

// Where each record lies in the store. Players' data lies there already: a key never changes.
public sealed partial class SaveLoadManager
{
    public const string SAVED_OPTIONS = "SAVED_OPTIONS";
    public const string SAVED_SOLVED_ZIVODAZ_URA_DATA_BEFORE_V110 = "SAVED_ZIVODAZ_URA_DATA";
    public const string SAVED_SOLVED_ZIVODAZ_URA_DATA_V110 = "SAVED_ZIVODAZ_URA_DATA_110";
    public const string SAVED_ZIVODAZ_URA_TECH_DATA = "ZIVODAZ_URA_TECH_DATA";
    public const string SAVED_JOURNEY_PROGRESS = "SAVED_JOURNEY_PROGRESS";
    public const string Journeys_OBJECTIVES_AND_LEVELS_DATA = "JOURNEY_SEEN_OBJECTIVE_TYPES";
    /// <summary>
    /// Holds solved daily challenges in spite of STATS in the value; the player's statistics lie
    /// under the next key.
    /// </summary>
    public const string SAVED_SOLVED_DAILY_CHALLENGES = "SAVED_DAILY_CHALLENGE_STATS_109";
    public const string SAVED_STATS_109 = "SAVED_STATS_109";
    public const string AUTO_SAVED_GAME_ON_EXIT = "SAVED_GAME_0_109";
    public const string SAVED_GAME_FOR_RESTART = "SAVED_GAME_FOR_RESTART_109";
    public const string SAVED_GAME_SLOT_1 = "SAVED_GAME_1";
    /// <summary>
    /// The deal from which the game in slot 1 began, copied from SAVED_GAME_FOR_RESTART at each
    /// save by hand.
    /// </summary>
    public const string SAVED_GAME_SLOT_1_RESTART = "SAVED_GAME_1_RESTART";
    public const string SAVED_GAME_MANAGER_DATA = "SAVED_GAME_MANAGER_DATA";
    public const string SAVED_SNAPSHOT_DATA = "SAVED_SNAP_DATA";
    public const string SAVED_COLLECTIBLE_CARDS_DATA = "SAVED_COLLECTIBLE_CARDS_DATA";
    /// <summary>
    /// A bare number, not a JSON record, like the two keys below.
    /// </summary>
    public const string SAVED_BANNER_SHORT_GAMES_DATA_PREF = "SAVED_BANNER";
    public const string SAVED_BANNER_LONG_GAMES_DATA_PREF = "SAVED_BANNER_LONG";
    public const string SAVED_DEV_MODE_PREF = "SAVED_DEV_MODE";
    /// <summary>
    /// Comma-separated numbers, not JSON.
    /// </summary>
    public const string SAVED_CLAIMED_REWARDS_NUMBERS_PREF = "SAVED_CLAIMED_REWARDS_NUMBERS";
    public const string SAVED_PELLIX_METADATA_EVENT = "SAVED_PELLIX_METADATA_EVENT";
    public const string SAVED_PELLIX_EVENTS_LIST = "SAVED_PELLIX_EVENTS_LIST";
    public const string SAVED_REVENUE_TARGET_SENT_EVENTS = "SAVED_RETA_SENT_EVENTS";
}
