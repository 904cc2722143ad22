/*
 * Keeps one queue for each of three services and passes the names of reached goals on to them.
 * QueueEvent sends at once when the start phase is over and the service is ready, and queues
 * otherwise. A loop started in OnFirstRun calls SendQueuedEvents every five seconds, which empties
 * the queues of those services that are ready. The queues live in memory only.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// Hands goals that the player reached to up to three services. A service that isn't ready gets them later, in their order.
/// </summary>
public sealed class TargetEventsSender : Component
{
    private const float SENDER_INTERVAL_IN_SECONDS = 5;
    private const float STARTUP_DELAY_IN_SECONDS = 5;

    /// <summary>
    /// The singletons are looked up inside the lambdas, at the time of sending, so this component
    /// may be created before the managers exist.
    /// </summary>
    private readonly Sink firebase = new(ErrorSource.EVENT_SENDER_FIREBASE,
        () => Singletons.Instance.AnalyticsManager.IsReady(), name => Singletons.Instance.AnalyticsManager.SendTargetGoalAchievedEvent(name));

    private readonly Sink mmp = new(ErrorSource.EVENT_SENDER_MMP,
        () => Singletons.Instance.MmpEventsManager.IsReady(), name => Singletons.Instance.MmpEventsManager.SendTargetGoalAchievedEvent(name));

    private readonly Sink facebook = new(ErrorSource.EVENT_SENDER_FACEBOOK,
        () => Singletons.Instance.FacebookManager.IsReady(), name => Singletons.Instance.FacebookManager.SendTargetGoalAchievedEvent(name));

    protected override void OnCreated() => Singletons.Instance.TargetEventsSender = this;

    protected override void OnFirstRun() => Run(SendPeriodically());

    private IEnumerator<Wait?> SendPeriodically()
    {
        while (true)
        {
            yield return Wait.Seconds(SENDER_INTERVAL_IN_SECONDS);
            SendQueuedEvents();
        }
    }

    public void QueueEvent(string eventName, bool sendToFirebase, bool sendToMmp, bool sendToFacebook)
    {
        // In the first five seconds everything is queued, even for a service that is ready. A goal
        // reached at second 3 waits for a round of the loop or for a direct call of
        // SendQueuedEvents.
        var isStarted = World!.Time > STARTUP_DELAY_IN_SECONDS;
        if (sendToFirebase) firebase.Add(eventName, isStarted);
        if (sendToMmp) mmp.Add(eventName, isStarted);
        if (sendToFacebook) facebook.Add(eventName, isStarted);
    }

    public void SendQueuedEvents()
    {
        firebase.SendAll();
        mmp.SendAll();
        facebook.SendAll();
    }

    private sealed class Sink(ErrorSource errorSource, Func<bool> isReady, Action<string> send)
    {
        private readonly List<string> queue = [];

        public void Add(string name, bool sendsAtOnce)
        {
            if (sendsAtOnce && isReady()) send(name);
            else queue.Add(name);
        }

        /// <summary>A failure leaves the whole queue: better twice than never.</summary>
        public void SendAll()
        {
            if (queue.Count == 0 || !isReady()) return;
            try
            {
                // The queue is cleared only after all names went through. If the third of three
                // throws, the next round sends the first two again. ForEach throws when the list
                // changes under it, so send must not add to this same sink.
                queue.ForEach(send);
                queue.Clear();
            }
            catch (Exception failure)
            {
                CalyraCommon.LogException(errorSource, failure, "");
            }
        }
    }
}
