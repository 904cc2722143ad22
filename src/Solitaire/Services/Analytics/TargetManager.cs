/*
 * Decides when wins or advertising revenue amount to a goal and hands its name to
 * TargetEventsSender. GameWon compares the number of wins with a fixed table, and
 * TotalRevenueChanged compares the revenue with a threshold for the player's country and day. Days
 * since the install count from 0. Win goals keep no record and rely on the exact number, while
 * revenue goals are remembered by GameManager so that each name is queued once.
 */
namespace Calyra.Solitaire;

/// <summary>A number of wins that counts as a goal until some day after the install.</summary>
public sealed record TargetEventSetup(string EventName, int NumberOfDaysAfterInstall, int MinimumTotalWonGames, bool SendToMmp, bool SendToFacebook);

/// <summary>What an install of the country earns in its first two days when it is worth much. US dollars.</summary>
public sealed record TargetRevenueEventSetup(string CountryCode, int TierId, double Day0Revenue, double Day1Revenue);

/// <summary>The goals that depend on wins and on revenue.</summary>
public sealed class TargetManager
{
    /// <summary>
    /// The day is the last one that still counts, starting from 0: 1 covers two days and 6 covers
    /// seven. Rows are checked independently, so the 30th win on day 1 reaches both "tar_won30in2"
    /// and "tar_won30in7".
    /// </summary>
    private static readonly TargetEventSetup[] EventsSetup =
    [
        new("tar_won30in2", 1, 30, SendToMmp: false, SendToFacebook: true),
        new("tar_won30in7", 6, 30, SendToMmp: true, SendToFacebook: true),
        new("tar_won70in7", 6, 70, SendToMmp: true, SendToFacebook: true),
        new("tar_won100in14", 13, 100, SendToMmp: true, SendToFacebook: false),
        new("tar_won150in14", 13, 150, SendToMmp: false, SendToFacebook: false),
        new("tar_won200in21", 20, 200, SendToMmp: true, SendToFacebook: false),
        new("tar_won300in300", 300, 300, SendToMmp: true, SendToFacebook: false),
        new("tar_won500in300", 300, 500, SendToMmp: false, SendToFacebook: false),
        new("tar_won1000in300", 300, 1000, SendToMmp: false, SendToFacebook: false),
    ];

    /// <summary>
    /// Each country has one row, so the order of the rows doesn't matter. A country that isn't
    /// listed has no revenue goal.
    /// </summary>
    private static readonly TargetRevenueEventSetup[] RevenueEventsSetup =
    [
        new("US", 1, 0.22, 0.30), new("CA", 1, 0.20, 0.29), new("CH", 1, 0.19, 0.27), new("NO", 1, 0.15, 0.21), new("AT", 1, 0.12, 0.18),
        new("JP", 1, 0.19, 0.27), new("NZ", 1, 0.11, 0.16), new("AU", 1, 0.13, 0.18), new("DE", 1, 0.11, 0.16), new("HK", 2, 0.08, 0.11),
        new("EE", 2, 0.06, 0.08), new("IL", 2, 0.06, 0.09), new("PL", 2, 0.07, 0.10), new("NL", 2, 0.07, 0.10), new("IS", 2, 0.04, 0.06),
        new("IT", 2, 0.06, 0.08), new("ES", 2, 0.06, 0.08), new("SI", 3, 0.04, 0.05), new("CL", 3, 0.04, 0.05), new("HU", 3, 0.04, 0.05),
        new("LT", 3, 0.04, 0.05), new("LV", 3, 0.04, 0.06), new("GU", 3, 0.04, 0.06), new("RO", 3, 0.03, 0.04), new("CR", 3, 0.02, 0.03),
        new("PT", 3, 0.02, 0.03), new("SA", 3, 0.03, 0.04), new("GR", 3, 0.02, 0.04), new("BG", 3, 0.02, 0.03), new("MY", 3, 0.02, 0.04),
        new("RS", 3, 0.02, 0.03), new("UY", 3, 0.02, 0.03), new("EC", 3, 0.02, 0.03), new("UA", 3, 0.02, 0.03), new("QA", 3, 0.02, 0.02),
        new("KZ", 3, 0.02, 0.03), new("TR", 3, 0.02, 0.03), new("PY", 3, 0.02, 0.03), new("BY", 3, 0.01, 0.02), new("ID", 3, 0.02, 0.02),
        new("ME", 3, 0.01, 0.02), new("DO", 3, 0.01, 0.02), new("AZ", 3, 0.01, 0.01), new("ZA", 3, 0.01, 0.01), new("BO", 3, 0.01, 0.01),
        new("BR", 3, 0.01, 0.02), new("MX", 3, 0.01, 0.01),
    ];

    public TargetManager() => Singletons.Instance.TargetManager = this;

    private static GameManager GameManager => Singletons.Instance.GameManager;

    /// <summary>
    /// The win has to be in the counter before this call, because the check compares the stored
    /// number. A second call at the same number would queue the goal again.
    /// </summary>
    public void GameWon() => CalyraCommon.Try(ErrorSource.TARGET_EVENT_SEND_FAILED, SendTargetEventIfConditionsMet);

    /// <summary>Only the win that reaches the number counts, so no goal is reached twice.</summary>
    private void SendTargetEventIfConditionsMet()
    {
        var day = GameManager.GetDaysSinceInstall();
        var wins = GameManager.GameManagerData.NumberOfTotalWinsFromInstall;
        foreach (var goal in EventsSetup)
            if (day <= goal.NumberOfDaysAfterInstall && wins == goal.MinimumTotalWonGames)
                Singletons.Instance.TargetEventsSender.QueueEvent(goal.EventName, true, goal.SendToMmp, goal.SendToFacebook);
    }

    public void TotalRevenueChanged()
    {
        var day = GameManager.GetDaysSinceInstall();
        // The table has thresholds only for days 0 and 1.
        if (day > 1) return;
        var install = GameManager.GameManagerData;
        // The four revenues are in millionths; their sum is compared in dollars.
        var dollars = (install.ReU + install.RewardReU + install.ThemesRewardReU + install.BanReU) / 1_000_000.0;
        var region = Singletons.Instance.RemoteConfigManager.PlayerRegion;
        // Null, and so the end, both for a country without a row and for revenue below the
        // threshold. For "US" on day 0, 220,000 millionths are 0.22 dollars and just enough for
        // tier 1.
        if (RevenueEventsSetup.FirstOrDefault(row => row.CountryCode == region && dollars >= (day == 0 ? row.Day0Revenue : row.Day1Revenue)) is not { } tier) return;
        // The name holds tier and day but no country: the example above gives "tar_tier1_d0_7".
        // Day 1 has a name of its own, so an install can reach one goal on each of the two days.
        var name = $"tar_tier{tier.TierId}_{(day == 0 ? "d0_7" : "d1_10")}";
        if (GameManager.TargetRevenueSentEvents.Contains(name)) return;
        Singletons.Instance.TargetEventsSender.QueueEvent(name, true, true, true);
        // Recorded after queueing, so that the check above stops the next change of revenue from
        // queueing the same name.
        GameManager.TargetRevenueEventSent(name);
    }
}
