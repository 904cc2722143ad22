/*
 * Sends won challenges to the score server and fetches the boards, both as GET requests with all
 * data in the query. The mode picks the script for each request and how loudly its address is
 * logged. Each result runs in a routine of its own and answers its own callback, while fetches
 * share one field, so that a new one stops the last. Answers to a fetch go to the game manager.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>A won challenge as the boards know it.</summary>
public sealed record LeaderboardResult(DailyChallengeData Challenge, int Score, int Moves, int Time);

/// <summary>Tells the server of results and asks it for the boards. Without an address in the settings it does neither.</summary>
public sealed partial class ServerCommunication : Component
{
    /// <summary>The test modes ask scripts that always answer the same.</summary>
    public enum LeaderboardModes { PROD = 0, TEST = 1, TEST_TIMEOUT = 2, TEST_NO_HISCORE = 3, TEST_ONE_HISCORE = 4, TEST_NEEDS_UPGRADE = 5 }

    private const string ADD_SCORE_SCRIPT = "addscore.php", GET_SCORE_SCRIPT = "getscore.php", TestFolder = "test";

    private LeaderboardModes mode;
    /// <summary>
    /// The latest fetch, kept so that the next one can stop it.
    /// </summary>
    private Routine? fetch;

    private static GameManager GameManager => Singletons.Instance.GameManager;

    public static bool HasServer => Settings.Current.ServerAddress.Length > 0;

    protected override void OnCreated() => Singletons.Instance.ServerCommunication = this;

    public void SetLeaderboardTestMode(LeaderboardModes newMode) => mode = newMode;

    /// <summary>
    /// The whole answer has to be one of these two spellings; any other text counts as ordinary
    /// content.
    /// </summary>
    private static bool IsAppUpgradeRequired(string serverAnswerString) => serverAnswerString is "upgrade" or "UPGRADE";

    /// <summary>
    /// TEST has no case of its own and gets the usual script name in the test folder.
    /// </summary>
    private string AddScoreAddress => mode switch
    {
        LeaderboardModes.PROD => CalyraCommon.GetScriptAddress(ADD_SCORE_SCRIPT)!,
        LeaderboardModes.TEST_TIMEOUT => TestScript("addscoretimeout.php"),
        LeaderboardModes.TEST_NO_HISCORE => TestScript("addscorenohiscore.php"),
        LeaderboardModes.TEST_ONE_HISCORE => TestScript("addscoreonehiscore.php"),
        LeaderboardModes.TEST_NEEDS_UPGRADE => TestScript("addscoreupgrade.php"),
        _ => TestScript(ADD_SCORE_SCRIPT),
    };

    /// <summary>
    /// Only the timeout has a special script here. The modes for no score, one score and an upgrade
    /// differ in sending alone and fetch from the usual test script.
    /// </summary>
    private string GetScoreAddress => mode switch
    {
        LeaderboardModes.PROD => CalyraCommon.GetScriptAddress(GET_SCORE_SCRIPT)!,
        LeaderboardModes.TEST_TIMEOUT => TestScript("getscoretimeout.php"),
        _ => TestScript(GET_SCORE_SCRIPT),
    };

    /// <summary>
    /// The slash is trimmed so that an address with or without one at its end gives the same
    /// result.
    /// </summary>
    private static string TestScript(string script) => $"{Settings.Current.ServerAddress.TrimEnd('/')}/{TestFolder}/{script}";

    /// <summary>Sends a result. Its answer belongs to that game, however much the player has done since.</summary>
    /// <param name="answered">Whether the server answered, and what; whether the program is too old for it.</param>
    public void CheckIfHighscore(LeaderboardResult result, Action<bool, bool, string> answered) => Run(SendHighscoreToServer(AddScoreAddress + Describe(result), answered));

    /// <summary>
    /// Runs before the routine starts, so the player, reward number and version are those of the
    /// moment of sending, even if the answer comes much later.
    /// </summary>
    private static string Describe(LeaderboardResult result)
    {
        var ((type, day, id, _), score, moves, time) = result;
        var install = GameManager.GameManagerData;
        // The sum h covers day, player id, score, moves and time, joined in this order without
        // separators. Whoever changes one of these fields or its format has to keep both places
        // alike. The name is escaped because players may use characters that mean something in a
        // query.
        return $"?a={PlatformCode}&g={(int)type}&u={install.PlayerId}&n={Uri.EscapeDataString(install.PlayerName)}&v0={score}&v1={moves}&v2={time}"
            + $"&r={GameManager.CurrentRewardNumber}&d={day}&l={id}&h={CalyraCommon.ServerMD5Sum($"{day}{install.PlayerId}{score}{moves}{time}")}&i={GameManager.InternalVersionNumber}";
    }

    private static string PlatformCode => Uri.EscapeDataString(GameManager.AppParams.PlatformCodeForLeaderboardServer);

    private IEnumerator<Wait?> SendHighscoreToServer(string address, Action<bool, bool, string> answered)
    {
        Singletons.Instance.AnalyticsManager.LogCrashlytics("About to send hiscore");
        LogAddress("addScoreUrl", address);
        var request = HttpRequest.Get(address);
        yield return request;
        var wasSuccessful = request.Result == HttpResult.Success;
        // The text is handed over after a failure too, so the first flag has to be read before it.
        // The upgrade flag can be true only when the request succeeded.
        answered(wasSuccessful, wasSuccessful && IsAppUpgradeRequired(request.Text), request.Text);
    }

    /// <summary>Asks for the boards of a challenge. Only the latest question gets an answer.</summary>
    public void GetHighscoreFromServer(DailyChallengeData challenge)
    {
        Singletons.Instance.AnalyticsManager.LogCrashlytics("About to get hiscore");
        // A stopped routine never reaches the game manager, so a slow answer about an earlier
        // challenge can't replace the boards asked for now.
        fetch?.Stop();
        fetch = Run(FetchHighscores($"{GetScoreAddress}?a={PlatformCode}&g={(int)challenge.SolitaireType}&d={challenge.ChallengeDate}"
            + $"&l={challenge.ChallengeId}&i={GameManager.InternalVersionNumber}"));
    }

    private IEnumerator<Wait?> FetchHighscores(string address)
    {
        LogAddress("getScoreUrl", address);
        var request = HttpRequest.Get(address);
        yield return request;
        // Any result but success is reported as a missing connection, whatever its cause.
        if (request.Result == HttpResult.Success) GameManager.LeaderboardHighscoresReady(IsAppUpgradeRequired(request.Text), request.Text);
        else GameManager.LeaderboardRequestFromServerFailed(LeaderboardFailureReason.NO_INTERNET);
    }

    private void LogAddress(string name, string address)
    {
        // Test modes log at the information level, the normal mode only for debugging.
        if (mode == LeaderboardModes.PROD) CalyraCommon.LogDebug($"{name}={address}");
        else CalyraCommon.LogInfo($"{name}={address}");
    }
}
