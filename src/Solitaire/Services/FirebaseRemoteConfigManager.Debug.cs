namespace Calyra.Solitaire;

// For developers.
public sealed partial class FirebaseRemoteConfigManager
{
    public void Debug_SetAbTesIdToValue(string value) => Install.CachedAbTestId = AbTestId = value;

    public void Debug_PrintRewardsSetup()
    {
        CalyraCommon.LogInfo($"Cached rewards order = {Install.CachedRewardsOrder}\nCached wins per reward = {Install.CachedWinsPerReward}");
        CalyraCommon.LogInfo($"Remote Config rewards order = {Read(Values.GetText, REWARDS_ORDER_PARAM_NAME, "error")}"
            + $"\nWins per reward = {Read(Values.GetText, WINS_PER_REWARD_PARAM_NAME, "error")}");
        CalyraCommon.LogInfo($"Rewards order = {string.Join(',', RewardsOrder)}\nWins per reward = {string.Join(',', WinsPerReward)}");
    }
}
