/*
 * Plans one reminder per run of the program, after clearing those planned before. Initialize
 * starts ReplaceReminder, which waits for the notification service, settles the permission,
 * cancels what is there, makes sure of the channel and calls Plan. FindTime moves the reminder
 * into the daytime. If the program was opened from a notification, ReportOpening runs beside it
 * and reports that once analytics is ready.
 */
using System.Globalization;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Reminds the player of the game while it isn't open.</summary>
public interface INotificationsManager
{
    void Initialize(bool isFirstAppRun, bool wasGDPRPopupShown);
}

/// <summary>Each run of the program replaces the reminder of the one before it.</summary>
public sealed class AndroidNotificationsManager : Component, INotificationsManager
{
    private const int FIRST_OPEN_INTERVAL_TILL_NOTIFICATION_IN_HOURS = 4, NOT_FIRST_INTERVAL_TILL_NOTIFICATION_IN_HOURS = 48;
    private const int DEFAULT_HOUR_OF_A_DAY_FOR_NOTIFICATION = 13, FirstHour = 9, LastHour = 20;
    private const int MIN_API_LEVEL_THAT_SUPPORTS_NOTIFICATION_CHANNELS = 26;
    private const float SecondsAfterConsentForm = 0.3f, SecondsWithoutConsentForm = 1.5f, SecondsAfterCancel = 6, SecondsBetweenLooksAtAnalytics = 5;

    private bool isInitialized;

    private static LocalNotifications Notices => Singletons.Instance.Outside.Notifications;
    private static GameManager GameManager => Singletons.Instance.GameManager;
    private static string Channel => GameManager.AppParams.NotificationsChannelId;

    protected override void OnCreated() => Singletons.Instance.AndroidNotificationsManager = this;

    public void Initialize(bool isFirstAppRun, bool wasGDPRPopupShown)
    {
        // The flag is set only after the waits in ReplaceReminder, so a second call shortly after
        // the first still gets through here; the check there stops it.
        if (!isInitialized) Run(ReplaceReminder(isFirstAppRun, wasGDPRPopupShown));
    }

    private IEnumerator<Wait?> ReplaceReminder(bool isFirstAppRun, bool wasGDPRPopupShown)
    {
        yield return Wait.Seconds(wasGDPRPopupShown ? SecondsAfterConsentForm : SecondsWithoutConsentForm);
        var start = Notices.Initialize();
        yield return Wait.Until(() => start.IsCompleted);
        // Of several routines that got this far, the first sets the flag and the others leave.
        // GetResult throws when the start failed; the flag then stays false, and a later
        // Initialize can try again.
        if (isInitialized || !CalyraCommon.Try(ErrorSource.NOTIFICATIONS_MANAGER_INIT, start.GetAwaiter().GetResult)) yield break;
        isInitialized = true;

        // Only a channel that is known and switched off counts as a no. Null lets it pass, and
        // NeedsChannel takes it as the sign to register the channel.
        var isWelcome = Notices.Permission != NotificationPermission.Denied && Notices.IsChannelEnabled(Channel) != false;
        if (isWelcome && Notices.Permission == NotificationPermission.NotAsked)
            isWelcome = CalyraCommon.Try(ErrorSource.NOTIFICATIONS_PERMISSION_REQUEST, Notices.RequestPermission) && Notices.Permission == NotificationPermission.Allowed;
        // Comes before the exit below, so the game hears that the question is settled after a no
        // as well as after a yes.
        GameManager.AllowNotificationsPopupClosedOrWasntRequired();
        if (!isWelcome) yield break;

        // Runs as a routine of its own, because it may wait for analytics for any length of time
        // and the new reminder shouldn't wait with it.
        if (Notices.HasOpenedProgram) Run(ReportOpening());
        // Must come before Plan, or it would remove the new reminder too.
        CalyraCommon.Try(ErrorSource.NOTIFICATIONS_CANCEL, Notices.CancelAll);
        yield return Wait.Seconds(SecondsAfterCancel);
        if (NeedsChannel && !CalyraCommon.Try(ErrorSource.NOTIFICATION_CHANNEL_CREATE, () => Notices.RegisterChannel(Channel))) yield break;
        CalyraCommon.Try(ErrorSource.NOTIFICATION_CREATE, () => Plan(isFirstAppRun));
    }

    private bool NeedsChannel => World!.Device.ApiLevel >= MIN_API_LEVEL_THAT_SUPPORTS_NOTIFICATION_CHANNELS && Notices.IsChannelEnabled(Channel) is null;

    private static void Plan(bool isFirstAppRun)
    {
        var texts = Singletons.Instance.UIManager.Localization;
        // The time is cut to the minute, and the invariant culture keeps its digits and calendar
        // the same in every language.
        var time = FindTime(CalyraCommon.LocalNow, isFirstAppRun).ToString("yyyy-MM-ddTHH:mm", CultureInfo.InvariantCulture);
        Notices.Schedule(new PlannedNotice(time, texts.GetDeviceNotificationTitle(), texts.GetDeviceNotificationBody(), Channel));
    }

    /// <summary>Nobody is woken by it.</summary>
    public static DateTime FindTime(DateTime now, bool isFirstAppRun)
    {
        var time = now.AddHours(isFirstAppRun ? FIRST_OPEN_INTERVAL_TILL_NOTIFICATION_IN_HOURS : NOT_FIRST_INTERVAL_TILL_NOTIFICATION_IN_HOURS);
        // A first run at 18:30 gives 22:30, which moves to 13:00 the next day; one at 23:00 gives
        // 3:00, which moves to 13:00 of that same day. Only the hour is compared, so 20:45 stays
        // as it is.
        return time.Hour switch
        {
            > LastHour => time.Date.AddDays(1).AddHours(DEFAULT_HOUR_OF_A_DAY_FOR_NOTIFICATION),
            < FirstHour => time.Date.AddHours(DEFAULT_HOUR_OF_A_DAY_FOR_NOTIFICATION),
            _ => time,
        };
    }

    /// <summary>
    /// Looks again every five seconds, without a limit, and sends the event once.
    /// </summary>
    private static IEnumerator<Wait?> ReportOpening()
    {
        while (!Singletons.Instance.AnalyticsManager.IsReady()) yield return Wait.Seconds(SecondsBetweenLooksAtAnalytics);
        Singletons.Instance.AnalyticsManager.SendOpenFromNotificationEvent();
    }
}
