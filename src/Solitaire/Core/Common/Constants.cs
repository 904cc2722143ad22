/*
 * Holds the compile-time numbers and texts that the managers share, from ad timing to event names.
 * Being const, they are copied into the code that uses them, so an assembly that refers to them
 * must be rebuilt after a change. For the same reason the static tables of this class can use them
 * without regard to initialization order. Several values depend on each other or on those tables:
 * group sizes decide which premade deal a date or level gets, and theme ids must stay clear of the
 * reward ranges.
 */
namespace Calyra.Solitaire;

/// <summary>Limits, timings and names that hold for the whole program. Times are in seconds unless a name says otherwise.</summary>
public static partial class Constants
{
    // Ads
    public const int REFRESH_INTERSTITIAL_AD_TIMEOUT_IN_SECONDS = 3000;
    public const int BANNER_AD_LOAD_FAIL_COOLDOWN_IN_SECONDS = 180;
    public const int DEFAULT_INTERVAL_BETWEEN_ADS_IN_SECONDS = 120;
    public const int DEFAULT_INTERVAL_BETWEEN_ADS_IN_SECONDS_RU = 600;
    public const int MINIMUM_INTERVAL_BETWEEN_ADS_IN_SECONDS = 20;
    public const int INTERSTITIAL_RANDOM_FREQUENCY_CHANCE = 60;
    public const int INTERSTITIAL_LOSE_RANDOM_FREQUENCY_CHANCE = 50;
    public const float RETRY_COOLDOWN_IN_SECONDS_FOR_INTERSTITIAL_AD_LOAD = 60f;
    public const float RETRY_COOLDOWN_IN_SECONDS_FOR_REWARD_AD_LOAD = 60f;

    // Clock and sessions
    public const int NUMBER_OF_SECONDS_IN_DAY = 86400;
    public const int FRAME_RATE_WATCHER_INTERVAL_IN_SECONDS = 12;
    public const int TIME_IN_SECONDS_BETWEEN_FOCUS_EVENTS_FOR_NEW_SESSION = 900;
    public const int TIME_IN_SECONDS_TO_CONSIDER_EARLY_GAME = 15;
    /// <summary>
    /// A day once more, as a float and as its own literal: it doesn't follow
    /// NUMBER_OF_SECONDS_IN_DAY.
    /// </summary>
    public const float REMOTE_CONFIG_PERIODICAL_RETRIEVAL_INTERVAL_IN_SECONDS = 86400f;

    // Screen and layout
    public const float WIDE_ASPECT_RATIO = 1.5f;
    /// <summary>
    /// The larger of the two limits, despite its name. Ratios such as 16:9, about 1.78, lie between
    /// them.
    /// </summary>
    public const float NARROW_ASPECT_RATIO = 1.9f;
    public const float MIN_SCREEN_SIZE_IN_INCHES_TO_BE_CONSIDERED_AS_TABLET = 3.6f;
    public const float SECONDS_OF_DELAY_BEFORE_NEW_GAME = 0.1f;
    public const float FREQUENCY_IN_SECONDS_OF_ORIENTATION_CHANGE_CHECK = 0.2f;
    public const float SCREEN_DIMENTION_CHANGE_THRESHOLD = 10f;
    public const float FULL_LANDSCAPE_MENU_BAR_HEIGHT = 180f;
    public const float COMPACT_LANDSCAPE_MENU_BAR_HEIGHT = 122f;
    public const float END_GAME_SCREEN_DELAY = 0.3f;

    // Games and modes
    public const int MAX_LOSING_STREAK_BEFORE_SOLVABLE_GAME = 2;
    /// <summary>
    /// DealChoice draws with Next(1, this - 1), whose upper end is exclusive, so random deals run
    /// from 1 to 9,999,998.
    /// </summary>
    public const int MAXIMUM_SEED_NUMBER = 10_000_000;
    /// <summary>
    /// Also the group size for daily deals, so another value gives nearly all dates other deals. A
    /// list of 10 numbers makes 3 whole groups and its tenth number stays unused; date 7 takes
    /// group 7 % 3 = 1, the indexes 3 to 5.
    /// </summary>
    public const int NUMBER_OF_DAILY_CHALLENGES_PER_DAY = 3;
    /// <summary>
    /// A level takes twice as many list entries, because a share of games won follows each deal.
    /// With 24 entries, level 2 and game 3 read index 2 * 8 + 6 = 22.
    /// </summary>
    public const int NUMBER_OF_CHALLENGES_IN_ZIVODAZ_URA_LEVEL = 4;
    public const int NUMBER_OF_SOLVES_TO_UNLOCK_NEXT_ZIVODAZ_URA_LEVEL = 3;
    public const int NUMBER_OF_PERFORMANCE_RECORDS_TO_KEEP = 50;
    public const int MIN_STREAK_TO_WARN_BEFORE_LOSING_IT = 5;
    public const int NUM_CARDS_IN_PILES_TO_STOP_AUTOPLAY_AND_SHOW_AUTOCOMPLETE = 10;
    /// <summary>
    /// Counts only for KLONDIKE_1_CARD while onboarding hasn't been suggested; otherwise the number
    /// of easy seeds in GamesDictionary decides. Easy games are dealt at totals of 0, 1 and 2, and
    /// only if no other game was played.
    /// </summary>
    public const int NUMBER_OF_DEFAULT_EASY_GAMES = 3;
    public const int DEFAULT_EXPERIMENTAL_DIFFICULTY_LEVEL_CONFIG = 0;
    public const string DEFAULT_AB_TEST_ID_CONFIG = "0";
    public const int DONT_SHOW_COLLECTIBLES_NEW_STORIES_INTRO_IND = -1;

    // Answers of our server
    public const char WEB_STRING_ELEMENTS_SEPERATOR = '~';
    /// <summary>
    /// Split by this before splitting by the single character: "1~2~~3" cut at each '~' gives an
    /// empty element between 2 and 3, and the group border is lost.
    /// </summary>
    public const string WEB_STRING_ELEMENT_GROUPS_SEPERATOR = "~~";

    // Theme items
    public const int DEFAULT_CARD_FRONT_ID = 0;
    public const int DEFAULT_CARD_BACK_ID = 300;
    public const int DEFAULT_BACKGROUND_ID = 600;
    /// <summary>
    /// The dark ids 17, 317 and 628 come right after the last ordinary id of their kind. One more
    /// reward back or background in the ranges of THEMES_ITEMS_SETUP would take 317 or 628 a second
    /// time, so move these or skip them.
    /// </summary>
    public const int DEFAULT_CARD_FRONT_ID_DARK_MODE = 17;
    public const int DEFAULT_CARD_BACK_ID_DARK_MODE = 317;
    public const int DEFAULT_BACKGROUND_ID_DARK_MODE = 628;

    // Packaged resources
    public const string SEEDS_FILES_PATH_IN_RESOURSES = "PremadeGamesDB/";

    // Rate us
    public const int MINIMUM_WINS_BEFORE_RATE_US = 12;
    public const int NUMBER_OF_DAYS_BEFORE_SECOND_RATE_US_SUGGESTION = 3;
    public const int NUMBER_OF_DAYS_BEFORE_THIRD_RATE_US_SUGGESTION = 7;
    public const int NUMBER_OF_DAYS_BEFORE_FORTH_RATE_US_SUGGESTION = 16;

    // Remote-value defaults and regions
    public const string DEFAULT_PLAYER_REGION_CONFIG = "WW";
    public const string PLAYER_REGION_RU = "RU";
    /// <summary>
    /// Equal to DEFAULT_PLAYER_REGION_CONFIG, so the default region is this one as long as both
    /// literals agree.
    /// </summary>
    public const string PLAYER_REGION_WW = "WW";
    public const bool DEFAULT_IS_PELLIX_ACTIVE = false;
    public const bool DEFAULT_SHOULD_PULL_PELLIX = false;
    public const int NUMBER_OF_PLAYER_DAYS_TO_PULL_PELLIX = 9;
    public const int MINIMUM_TIMES_TO_PULL_PELLIX = 2;
    public const int TIME_TO_WAIT_AFTER_GAME_START_TO_SAVE_PELLIX_EVENTS_LIST_IN_SECONDS = 5;

    // Versions and stored keys
    public const int COLLECTIBLES_NEW_STORIES_INTERNAL_VERSION = 28;
    public const int FIRST_INTERNAL_VERSION_OF_LEVELING_SYSTEM = 38;
    public const int FIRST_INTERNAL_VERSION_OF_PELLIX_FOR_CALYRA = 70;
    /// <summary>
    /// The text is the key under which a value is stored. With another text, values already saved
    /// on a device are no longer found.
    /// </summary>
    public const string ATT_ALREADY_SET_PREF_KEY = "ATT_SET";
    public const string ATT_STORED_DATA = "ATT_DATA";
    public const string PING_0_ALREADY_SENT_PREF_KEY = "PING_0_SENT";

    // Goal and analytics event names
    public const string FIRST_WIN_EVENT_NAME = "tar_first_win";
    /// <summary>
    /// ReportWin compares the install's total after the win was added, so this goes out at exactly
    /// 2 wins. Unlike the goals for wins 1 and 5, it is queued with the last two arguments false.
    /// </summary>
    public const string SECOND_WIN_EVENT_NAME = "tar_second_win";
    public const string FIRST_OPEN_EVENT_NAME = "tar_first_open";
    public const string WON_FIVE_GAMES_EVENT_NAME = "tar_won_five_games";
    public const string WATCHED_FIRST_AD_EVENT_NAME = "tar_watched_first_ad";
    public const string WATCHED_FIVE_ADS_EVENT_NAME = "tar_watched_five_ads";
    public const string WATCHED_TEN_ADS_EVENT_NAME = "tar_watched_ten_ads";
    public const string WATCHED_FIVE_ADS_UPTO_DAY_1_EVENT_NAME = "tar_watched_five_ads_upto_day_1";
    public const string WATCHED_FIVE_ADS_UPTO_DAY_3_EVENT_NAME = "tar_watched_five_ads_upto_day_3";
    public const string WATCHED_TEN_ADS_UPTO_DAY_5_EVENT_NAME = "tar_watched_ten_ads_upto_day_5";
    public const string OPENED_ON_D5_EVENT_NAME = "tar_opened_on_d5";
    public const string OPENED_ON_D10_EVENT_NAME = "tar_opened_on_d10";
    public const string PLAYED_5_DAYS_EVENT_NAME = "tar_played_five_days";
    public const string PLAYED_10_DAYS_EVENT_NAME = "tar_played_ten_days";
    public const string FIRST_REWARD_AD_WATCHED = "tar_watched_first_reward";
    public const string THREE_REWARD_AD_WATCHED = "tar_watched_three_reward";
    public const string JOURNEY_FIRST_TIME_MAP_OPENED_EVENT_NAME = "journey_first_time_map_opened";
    public const string JOURNEY_FIRST_TIME_PLAYED_ANY_EVENT_NAME = "journey_first_time_played_any";
    public const string PELLIX_SEND_METADATA_FAIL_EVENT_NAME = "pellix_send_metadata_fail";
    public const string PELLIX_SEND_DAILY_FAIL_EVENT_NAME = "pellix_send_daily_fail";

    // Solver
    public const float SOLVER_TIME_TO_SOLVE_GAME_IN_SECONDS = 40f;
    /// <summary>
    /// A literal of its own: raising the general limit of 40 seconds leaves this one at 10.
    /// </summary>
    public const float SOLVER_TIME_TO_SOLVE_GAME_WITH_OBVIOUS_CARDS_TO_STOCK_IN_SECONDS = 10f;
    public const float SOLVER_TIME_TO_WAIT_BEFORE_SHOWING_RESULT_IN_SECONDS = 3f;
    public const float SOLVER_TIME_LIMIT_TO_LOAD_AD_IN_SECONDS = 6f;
}
