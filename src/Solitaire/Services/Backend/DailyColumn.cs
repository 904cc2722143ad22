namespace Calyra.Solitaire;

/// <summary>
/// The figures of a day in the order in which they are stored and sent. Those of "today" count this one day, the others
/// everything since the install. Revenue is in millionths, times are in seconds.
/// </summary>
public enum DailyColumn
{
    Version, ChangeId, PlayerId,

    // m
    Day, InstallDay, PlayerDay, UsageDays, Deals, Batch, Country, Build, DealsToday, Plays, PlaysToday, Wins, WinsToday, AdEligibility,
    AlwaysZero1, Revenue, RevenueToday, Mediation, FocusOutPoint, GuidedGame, AlwaysZero2, AlwaysZero3,

    // o
    Background, CardFront, CardBack, Orientation, Sound,

    // i: interstitials, and why there was none
    InterstitialRevenue, InterstitialRevenueToday, Interstitials, ShortInterstitials, MediumInterstitials, LongInterstitials,
    InterstitialsToday, ShortInterstitialsToday, MediumInterstitialsToday, LongInterstitialsToday, InterstitialOpportunities,
    InterstitialOpportunitiesToday, InterstitialTime, InterstitialTimeToday, LongestInterstitialToday, AlwaysZero4,
    SdkNotInitializedToday, NotLoadedToday, NoFillToday, TooCheapToday, NoInternetToday, OtherReasonToday,
    FirstNetwork,

    // r, b
    RewardRevenue = FirstNetwork + 12 * 12, RewardRevenueToday, Rewards, RewardsToday, RewardOpportunities, RewardOpportunitiesToday,
    BannerRevenue, BannerRevenueToday, Banners, BannersToday, BannerOpportunities, BannerOpportunitiesToday,

    // t
    OpenTime, OpenTimeToday, PlayTime, PlayTimeToday,
    FirstDealKind,

    // g
    FirstGameType = FirstDealKind + 6 * 10,
}

/// <summary>Who served an interstitial. Each has its block of columns, and counters of the same name in the usage record.</summary>
public enum AdNetwork { Admob, Applovin, Unity, Meta, Liftoff, Mintegral, IronSource, Inmobi, Network1, Network2, Network3, Others }

/// <summary>How a game came to its deal. Each has its block of columns.</summary>
public enum PellixDealKind { Solvable, Random, AlwaysSolvable, Journey, ZivodazUra, DailyChallenge }

// A block has its figures since the install first, then the same ones of today.
public enum NetworkFigure { Shown, Short, Medium, Long, Revenue, Time }
public enum DealKindFigure { Plays, Wins, PlayTime, Revenue, Interstitials }
public enum GameTypeFigure { Plays, Revenue }
