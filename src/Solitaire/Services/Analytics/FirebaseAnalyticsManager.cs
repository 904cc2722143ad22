/*
 * Passes analytics events, user properties, crash keys and exceptions on to two outside services,
 * with one flag in front of them. InitializeAnalyticsAndCrashlytics has to run first: its callback
 * sets the flag, attaches the handler for uncaught exceptions and fills the first crash keys.
 * Until it has reported success, calls that would send something return quietly and nothing is
 * queued. Events go through Send, which brings their values into the form that the service gets,
 * and single crash keys go through SetKey.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// The one way to the analytics service and the crash reporter. It stays mute until the service is ready: what is told
/// before is lost, and nobody has to ask.
/// </summary>
public sealed partial class FirebaseAnalyticsManager
{
    private const string SOLITAIRE_TYPE = "solitaire_type";
    private const string PLAY_MODE = "play_mode";
    private const string CHALLENGE_ID = "challenge_id";
    private const string SEED_NUMBER = "seed_number";
    private const string GAME_TIME = "game_time";
    private const string GAME_HINTS = "game_hints";
    private const string GAME_UNDOS = "game_undos";
    private const string GAME_ORIENTATION = "game_orientation";
    private const string DAYS_FROM_INSTALL = "days_from_install";
    private const string APP_LANGUAGE = "app_language";
    private const string INTERNAL_VERSION = "internal_version";

    /// <summary>
    /// False stands both for "no answer yet" and for "failed", so a caller of IsReady can't tell
    /// the two apart.
    /// </summary>
    private bool wasInitializedSuccessfully;

    public FirebaseAnalyticsManager() => Singletons.Instance.AnalyticsManager = this;

    /// <summary>
    /// Looked up at each use, so the constructor depends on none of these and they may be
    /// registered after this object.
    /// </summary>
    private static IAnalytics Analytics => Singletons.Instance.Outside.Analytics;
    private static ICrashReporter CrashReporter => Singletons.Instance.Outside.CrashReporter;
    private static GameManager GameManager => Singletons.Instance.GameManager;
    private static IUiManager Ui => Singletons.Instance.UIManager;

    public bool IsReady() => wasInitializedSuccessfully;

    public void InitializeAnalyticsAndCrashlytics() => Analytics.CheckDependencies(status =>
    {
        wasInitializedSuccessfully = status == DependencyStatus.Available;
        if (!wasInitializedSuccessfully)
        {
            CalyraCommon.LogError(ErrorSource.FIREBASE_INITIALIZATION, status.ToString());
            return;
        }
        // Whoever listens already, a test for instance, goes on listening alone.
        World.Current.Failed ??= ReportUncaughtException;
        // The flag must be set by now: both updates check it and would otherwise leave the crash
        // reports without these keys.
        UpdateCrashlyticsUserKeys();
        UpdateGameLayoutDimensions();
    });

    /// <summary>
    /// Needs no check of the flag, because it is attached only after the dependencies were found
    /// available. It reports as fatal, unlike LogException.
    /// </summary>
    private static void ReportUncaughtException(string source, Exception exception)
    {
        Log.Error($"{source}: {exception}");
        CrashReporter.Report(exception, isFatal: true);
    }

    public void LogCrashlytics(string msg)
    {
        if (wasInitializedSuccessfully) CrashReporter.Log(msg);
    }

    /// <summary>One that was caught and that the program survived.</summary>
    public void LogException(Exception e)
    {
        if (wasInitializedSuccessfully) CrashReporter.Report(e, isFatal: false);
    }

    /// <summary>
    /// Copies the values as they stand at the call, so a later change of language, region or
    /// AbTestId shows only after another call.
    /// </summary>
    public void UpdateCrashlyticsUserKeys()
    {
        if (!wasInitializedSuccessfully) return;
        var player = GameManager.GameManagerData.LongPlayerId.ToString();
        CrashReporter.SetUserId(player);
        CrashReporter.SetKey("first_open", player);
        CrashReporter.SetKey("u_lang", Singletons.Instance.OptionsManager.Language.ToString());
        var remote = Singletons.Instance.RemoteConfigManager;
        CrashReporter.SetKey("u_region", remote.PlayerRegion);
        CrashReporter.SetKey("u_ab", remote.AbTestId);
    }

    public void SetCrashlyticsAdData(string responseId, string adapterClass, string adUnitId)
    {
        SetKey("ad_response_id", responseId);
        SetKey("ad_adapter", adapterClass);
        SetKey("ad_unit", adUnitId);
        SetKey("ad_orientation", Ui.IsPortraitOrientation ? "portrait" : "landscape");
    }

    public void UpdateCrashlyticsGame(string gameId) => SetKey("curr_game", gameId);
    public void UpdateGameLayoutDimensions() => SetKey("game_layout_dim", Dimensions);
    public void UpdateCrashlyticsCurrDimensions() => SetKey("curr_dim", Dimensions);

    private static string Dimensions
    {
        get
        {
            var screen = World.Current.Device.ScreenSize;
            // Height comes first and fractions are cut off: a portrait screen with X 1080 and Y
            // 1920 gives "1920x1080 P".
            return $"{(int)screen.Y}x{(int)screen.X} {(Ui.IsPortraitOrientation ? 'P' : 'L')}";
        }
    }

    private void SetKey(string name, string value)
    {
        if (wasInitializedSuccessfully) CrashReporter.SetKey(name, value);
    }

    public void SetInitialCardsSetUserProperty(int inititalCardsSetId)
    {
        if (wasInitializedSuccessfully) Analytics.SetUserProperty("up_initial_cards_set", inititalCardsSetId.ToString());
    }

    // Most numbers travel as texts; only what is given as long or double stays a number.
    private void Send(string name, params (string Name, object? Value)[] parameters)
    {
        if (!wasInitializedSuccessfully) return;
        // Rewrites the array in place, so a caller that passes an array of its own finds it
        // changed. True becomes "1", the int 42 becomes "42", while 42L and null go through as
        // they are.
        for (var i = 0; i < parameters.Length; i++)
            parameters[i].Value = parameters[i].Value switch
            {
                bool flag => flag ? "1" : "0",
                null or long or double => parameters[i].Value,
                var value => value.ToString(),
            };
        Analytics.LogEvent(name, parameters);
    }
}
