using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// The third parties that the program reports to. None of them runs on a desktop: files beside the preferences stand in
/// for them, and <see cref="SdkAnswers"/> say what they answer.
/// </summary>
public sealed class OutsideServices
{
    private readonly Outbox[] outboxes;

    public OutsideServices(Store store, SdkAnswers? answers = null)
    {
        answers ??= SdkAnswers.Beside(store);
        ConsentForm = new LocalConsentForm(store, answers.Consent);
        RemoteValues = new LocalRemoteValues(answers.Remote);
        Advertisements = answers.Ads;
        Notifications = new LocalNotifications(store.Folder);
        outboxes = [New("analytics"), New("crash"), New("attribution"), New("social")];
        Analytics = new LocalAnalytics(outboxes[0]);
        CrashReporter = new LocalCrashReporter(outboxes[1]);
        Attribution = new LocalAttribution(outboxes[2]);
        SocialNetwork = new LocalSocialNetwork(outboxes[3]);

        Outbox New(string name) => new(store.Folder, name);
    }

    public LocalAnalytics Analytics { get; }
    public LocalCrashReporter CrashReporter { get; }
    public LocalAttribution Attribution { get; }
    public LocalSocialNetwork SocialNetwork { get; }
    public LocalConsentForm ConsentForm { get; }
    public LocalRemoteValues RemoteValues { get; }
    public LocalNotifications Notifications { get; }

    /// <summary>What the service would deliver; null when there is none.</summary>
    public AdAnswers? Advertisements { get; }

    /// <summary>For the end of the program.</summary>
    public void Finish()
    {
        Array.ForEach(outboxes, outbox => outbox.Finish());
        Notifications.Finish();
    }
}
