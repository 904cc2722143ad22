/*
 * Stores the events and metadata that wait to be sent, as JSON written by their own types.
 * LoadReport reads both and treats broken JSON as absent, after setting it aside.
 */
using System.Text.Json;

namespace Calyra.Solitaire;

// What waits to be sent to our server.
public sealed partial class SaveLoadManager
{
    public void SavePellixEventsList(PellixEventsList events)
    {
        Store.Set(SAVED_PELLIX_EVENTS_LIST, events.ToJson());
        Store.Flush();
    }

    /// <summary>A month of days is a long text: it is read on another thread, while the program starts.</summary>
    public Lazy<PellixEventsList> LoadPellixEventsList()
    {
        // The text is fetched before the task starts, so the other thread only parses and doesn't
        // touch the store.
        var text = Store.GetText(SAVED_PELLIX_EVENTS_LIST);
        var reading = Task.Run(() => PellixEventsList.Read(text));
        // The first access to Value waits for the task. GetResult rethrows the JsonException
        // itself, where Result would wrap it and slip past the catch in LoadReport.
        return new Lazy<PellixEventsList>(
            () => LoadReport(SAVED_PELLIX_EVENTS_LIST, _ => reading.GetAwaiter().GetResult()) ?? new PellixEventsList());
    }

    public void SavePellixMetadataEvent(NamedValues metadata) => Store.Set(SAVED_PELLIX_METADATA_EVENT, metadata.ToJson());
    public NamedValues? LoadPellixMetadataEvent() => LoadReport(SAVED_PELLIX_METADATA_EVENT, NamedValues.Parse);
    public void DeletePellixMetadataEvent() => Store.Delete(SAVED_PELLIX_METADATA_EVENT);
    public void DeletePellixEventsList() => Store.Delete(SAVED_PELLIX_EVENTS_LIST);

    private static T? LoadReport<T>(string key, Func<string, T> read) where T : class
    {
        // An empty text means no report and never reaches the parser.
        if (Store.GetText(key) is not { Length: > 0 } text) return null;
        try
        {
            return read(text);
        }
        catch (JsonException failure)
        {
            CalyraCommon.LogInfo($"{key} can't be read and counts as absent: {failure.Message}");
            SetAside(key);
            return null;
        }
    }
}
