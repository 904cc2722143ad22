namespace Calyra.Solitaire;

// All numbers here are stored in the install record: never renumber.

/// <summary>What was on the screen when the program last lost focus.</summary>
public enum ExitReason
{
    UNKNOWN = 0,
    DURING_INTER_AD = 1,
    WIN_SCREEN = 2,
    MID_GAME = 3,
    EARLY_GAME_AFTER_AD = 4,
    EARLY_GAME_NO_AD = 5,
    DURING_REWARD_AD = 6,
}

public enum BannerAdMode { NONE = 0, TOP = 1, BOTTOM = 2 }

public enum PellixMetadataSendReason
{
    FIRST_SEND_EVER = 0,
    FIRST_APP_RUN_AFTER_GETTING_DATA = 1,
    ATTRIBUTION_CHANGE = 2,
    UPGRADE = 3,
    PULL_RESEND = 4,
}

public enum RewardAdType { KIV_CARD = 0, SOLVER = 1, THEMES_REWARD = 2 }

public enum MediationProduct { ADMOB = 0, IS = 1 }

public enum OurConsentStatus { UNKNOWN = 0, NOT_REQUIRED = 1, REQUIRED = 2, OBTAINED = 3, UNDEFINED = 4 }

public enum InterstitialFrequencyMethod
{
    STANDARD_INTERVAL = 0,
    RANDOM_CHANCE = 1,
    WIN_ALWAYS_LOSE_NEVER = 2,
    WIN_ALWAYS_LOSE_50_50 = 3,
}

/// <summary>Why the guided first game was suggested.</summary>
public enum OnboardingReason
{
    NOT_SUGGESTED = 0,
    ACE_NOT_MOVED = 1,
    NO_TOUCH = 2,
    ACE_OR_TWO = 3,
    NO_STOCK_DEAL = 4,
    NO_RED_ON_BLACK = 5,
    KING_MOVED = 6,
}
