using Calyra.Engine;

namespace Calyra.Solitaire;

// Sends the days that changed, in batches.
public sealed partial class PellixManager
{
    private const int BATCHES_SENT_IN_A_DAY_BEFORE_STARTING_TO_SKIP_BATCHES = 30;
    private const int BATCHES_TO_SKIP = 1;

    private int lastSentDailyEventChangeId = -1;

    /// <summary>Until the server has answered or can't be reached.</summary>
    public bool IsSendingDays { get; private set; }

    public void ResetNumberOfBatchesSentToday() => Install.PellixNumberOfBatchesToSkip = Install.PellixNumberOfBatchesSentThisPlayerDay = 0;

    private void SendPellixEvents(int sentBatchSequence)
    {
        if (!Install.CachedIsPellixActive) return;
        if (Install.PellixNumberOfBatchesToSkip > 0)
        {
            Install.PellixNumberOfBatchesToSkip--;
            return;
        }
        if (Install.PellixNumberOfBatchesSentThisPlayerDay > BATCHES_SENT_IN_A_DAY_BEFORE_STARTING_TO_SKIP_BATCHES)
            Install.PellixNumberOfBatchesToSkip = BATCHES_TO_SKIP;
        if (IsSendingDays || lastSentDailyEventChangeId >= Install.PellixCurrentDailyEventChangeId) return;
        var changed = events.Value.Days.Where(day => day.ChangeId >= Install.PellixLastSentDailyEventChangeId).ToList();
        if (changed.Count > 0) Run(SendDays(changed, sentBatchSequence));
    }

    private IEnumerator<Wait?> SendDays(List<PellixDailyJsonDataV4> changed, int batch)
    {
        IsSendingDays = true;
        try
        {
            var changeId = lastSentDailyEventChangeId = Install.PellixCurrentDailyEventChangeId;

            // The days go on while their lines travel.
            var lines = changed.ConvertAll(day => (day.Version, Message: day.ToMessage(batch)));
            var older = lines.Where(line => line.Version is > 0 and < PellixEventVersion).Select(line => line.Version).DefaultIfEmpty().Max();
            if (older > 0 && PostDays(lines, older) is { } olderRequest)
            {
                yield return olderRequest;
                events.Value.Keep(day => day.Version == PellixEventVersion);
                SavePellixEventsList();
            }
            if (!lines.Exists(line => line.Version == PellixEventVersion)) yield break;

            var request = PostDays(lines, PellixEventVersion);
            if (request is not null) yield return request;
            if (!EventStream.Report(request, "daily", Constants.PELLIX_SEND_DAILY_FAIL_EVENT_NAME)) yield break;
            events.Value.Keep(day => day.ChangeId >= changeId - 1);
            Install.PellixLastSentDailyEventChangeId = changeId;
            SavePellixEventsList();
            SaveAnswer();
        }
        finally
        {
            IsSendingDays = false;
        }
    }

    private static HttpRequest? PostDays(List<(int Version, (string, string) Message)> lines, int version) =>
        EventStream.Post("daily", version, lines.Where(line => line.Version == version).Select(line => line.Message));

    // Without focus nobody else saves any more: the program may end like this.
    private void SaveAnswer()
    {
        if (World is { HasFocus: false }) GameManager.SaveGameManagerAndSnapshotData(true);
    }
}
