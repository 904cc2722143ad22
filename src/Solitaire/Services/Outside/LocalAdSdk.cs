/*
 * Plays an advertisement service from prepared answers, which decide whether a start, load or show
 * succeeds, fails or throws. Delayed steps wait on a routine of the outside panels, then pass
 * through Call, which runs them at once or in a chain of tasks. A full-screen advertisement is
 * handed over only when its load succeeds, whereas a banner object is returned at once and gets
 * its strip later. Both raise their events on the object that the caller holds.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Delivers panels that look and behave like advertisements.</summary>
/// <param name="callsFromOtherThreads">Some services do.</param>
public sealed class LocalAdSdk(AdAnswers answers, bool callsFromOtherThreads) : IAdSdk
{
    private const float SecondsToStart = 0.5f;

    private static readonly AdAnswer NoFill = new() { Error = "3, No fill" };

    /// <summary>
    /// Two counts for each type: loads picks the next answer, deliveries numbers the ids. A
    /// full-screen load that fails raises only the first.
    /// </summary>
    private readonly Dictionary<AdType, int> loads = [], deliveries = [];
    /// <summary>
    /// The end of the chain of calls; each new one is hung on it and takes its place.
    /// </summary>
    private Task lastCall = Task.CompletedTask;

    public void Start(bool mayBePersonal, Action<IReadOnlyDictionary<string, string?>> completed)
    {
        // A failed start throws before any wait, and completed is then never called.
        if (answers.Start is { } failure) throw new InvalidOperationException(failure);
        After(SecondsToStart, () => completed(answers.Networks));
    }

    /// <summary>Its advertisements are silent.</summary>
    public void SetVolume(float volume) { }

    /// <summary>They go on, like everything else on a desktop.</summary>
    public void SetPaused(bool isPaused) { }

    public void Load(AdType adType, string adUnitId, Action<IAd?, AdError?> completed)
    {
        // Chosen when the load is asked for, not when it is delivered, so loads that overlap keep
        // their own answers whatever their delays.
        var answer = NextOf(adType, adType == AdType.REWARDED ? answers.Rewarded : answers.Interstitial);
        After(answer.After, () =>
        {
            // The id is taken only on success. The advertisement gets Call too, so its events come
            // the same way as this answer.
            if (answer.Error is { } error) completed(null, ErrorOf(error));
            else completed(new LocalAd(answer, NextId(adType), mayBeLeftEarly: adType == AdType.REWARDED, Call), null);
        });
    }

    public IBanner LoadBanner(string adUnitId, BannerAdMode place, Action<AdError?> completed)
    {
        var answer = NextOf(AdType.BANNER, answers.Banner);
        if (answer.Throws is { } failure) throw new InvalidOperationException(failure);
        // Made before the wait, so it takes an id even if the load then fails, and the caller can
        // hide or destroy it before it arrives.
        var banner = new LocalBanner(answer, NextId(AdType.BANNER), isAtTop: place == BannerAdMode.TOP);
        After(answer.After, () =>
        {
            // The strip is put up, and Paid raised, before the caller hears that the load
            // succeeded.
            if (answer.Error is null) banner.Arrive();
            completed(answer.Error is null ? null : ErrorOf(answer.Error));
        });
        return banner;
    }

    private AdAnswer NextOf(AdType adType, IReadOnlyList<AdAnswer?> kind)
    {
        // An empty list returns before the remainder below, which would divide by zero.
        if (kind.Count == 0) return NoFill;
        var load = loads.GetValueOrDefault(adType);
        loads[adType] = load + 1;
        // Answers go round: with two entries, loads 0, 1 and 2 get entries 0, 1 and 0. A null
        // entry means no fill.
        return kind[load % kind.Count] ?? NoFill;
    }

    private string NextId(AdType adType)
    {
        // Counts from 1 for each type, so the first rewarded advertisement is "rewarded-1".
        var number = deliveries[adType] = deliveries.GetValueOrDefault(adType) + 1;
        return $"{adType.ToString().ToLowerInvariant()}-{number}";
    }

    /// <param name="text">A number and a message.</param>
    public static AdError ErrorOf(string text) => text.Split(", ", 2) is [var code, var message] ? new AdError(code, message) : new AdError("0", text);

    private void After(float seconds, Action call)
    {
        Singletons.Instance.OutsidePanels.Run(Steps());

        IEnumerator<Wait?> Steps()
        {
            yield return Wait.Seconds(seconds);
            Call(call);
        }
    }

    // One after another, from wherever they come.
    private void Call(Action call)
    {
        // The continuation runs even if the call before it threw, so one failing handler doesn't
        // hold up the later ones.
        if (callsFromOtherThreads) lastCall = lastCall.ContinueWith(_ => call(), TaskScheduler.Default);
        else call();
    }
}

internal abstract class LocalAdInfo(AdAnswer answer, string id) : IAdInfo
{
    protected AdAnswer Answer => answer;

    public string ResponseId => id;
    public string Network => answer.Network;
    public string SourceId => answer.Source;
    /// <summary>
    /// Worked out once, on construction; null when the answer names no amount.
    /// </summary>
    public AdValue? Value { get; } = answer.Micros is { } micros ? new AdValue(micros, answer.Currency, "Estimated") : null;
    public event Action? Paid;

    protected void Pay() => Paid?.Invoke();
}

internal sealed class LocalAd(AdAnswer answer, string id, bool mayBeLeftEarly, Action<Action> call) : LocalAdInfo(answer, id), IAd
{
    private Node? panel;

    public bool CanBeShown { get; private set; } = true;
    public event Action? Opened;
    public event Action? Earned;
    public event Action? Closed;
    public event Action<AdError?>? FailedToShow;

    public void Show()
    {
        // Cleared before anything can fail, so an advertisement that throws or reports an error
        // doesn't count as showable afterwards.
        CanBeShown = false;
        if (Answer.Throws is { } failure) throw new InvalidOperationException(failure);
        if (Answer.ShowError is { } error)
        {
            call(() => FailedToShow?.Invoke(LocalAdSdk.ErrorOf(error)));
            return;
        }
        panel = Singletons.Instance.OutsidePanels.OpenAdvertisement(Network, Answer.Seconds, mayBeLeftEarly, Close);
        call(() =>
        {
            Opened?.Invoke();
            Pay();
        });
    }

    private void Close(bool wasWatched)
    {
        // The panel goes first, then Earned comes before Closed, so that a handler of Closed
        // already knows whether there was a reward. One left early raises Closed alone.
        Destroy();
        call(() =>
        {
            if (wasWatched) Earned?.Invoke();
            Closed?.Invoke();
        });
    }

    public void Destroy()
    {
        CanBeShown = false;
        if (panel.Exists()) panel.Destroy();
    }
}

internal sealed class LocalBanner(AdAnswer answer, string id, bool isAtTop) : LocalAdInfo(answer, id), IBanner
{
    private Node? strip;
    /// <summary>
    /// Both flags hold what the caller wanted while there is no strip yet; Arrive obeys them.
    /// </summary>
    private bool isHidden;
    private bool isDestroyed;

    public int Height => Answer.Height;

    public void Arrive()
    {
        // Destroyed while loading: no strip and no payment, though LoadBanner still reports
        // success.
        if (isDestroyed) return;
        strip = Singletons.Instance.OutsidePanels.AddBanner(Height, isAtTop);
        strip.IsActive = !isHidden;
        Pay();
    }

    public void Show() => SetHidden(false);
    public void Hide() => SetHidden(true);

    private void SetHidden(bool value)
    {
        isHidden = value;
        if (strip.Exists()) strip.IsActive = !value;
    }

    public void Destroy()
    {
        isDestroyed = true;
        if (strip.Exists()) strip.Destroy();
    }
}
