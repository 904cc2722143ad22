using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using Calyra.Engine;

namespace Calyra.Solitaire;

public enum NotificationPermission
{
    [JsonStringEnumMemberName("not asked")] NotAsked,
    [JsonStringEnumMemberName("allowed")] Allowed,
    [JsonStringEnumMemberName("denied")] Denied,
}

/// <param name="At">Local time, to the minute.</param>
public sealed record PlannedNotice(string At, string Title, string Text, string Channel);

/// <summary>
/// What a phone would show while the program isn't open, planned in notifications.json beside the preferences. Nobody shows
/// it on a desktop. The file also says what the player allows, to try that.
/// </summary>
public sealed class LocalNotifications(string? folder)
{
    private static readonly JsonSerializerOptions Form = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        RespectNullableAnnotations = true,
        Converters = { new JsonStringEnumConverter<NotificationPermission>(namingPolicy: null, allowIntegerValues: false) },
        WriteIndented = true,
    };

    private readonly string? path = folder is null ? null : Path.Combine(folder, "notifications.json");
    private Content content = new();
    private Task writer = Task.CompletedTask;
    private bool hasFailed;

    private sealed record Content
    {
        public NotificationPermission Permission { get; init; } = NotificationPermission.Allowed;

        /// <summary>By id, and whether the player wants to see what comes on it.</summary>
        public Dictionary<string, bool> Channels { get; init; } = [];

        public PlannedNotice? Reminder { get; init; }
    }

    /// <summary>The player came by a tap on the reminder.</summary>
    public bool HasOpenedProgram { get; set; }

    public NotificationPermission Permission => content.Permission;

    /// <summary>Everything else waits for it.</summary>
    public Task Initialize() => path is null ? Task.CompletedTask : Task.Run(() =>
    {
        if (File.Exists(path)) content = JsonSerializer.Deserialize<Content>(File.ReadAllText(path), Form) ?? new Content();
    });

    /// <summary>Nobody is asked for what nobody will see.</summary>
    public void RequestPermission() => Keep(content with { Permission = NotificationPermission.Allowed });

    /// <returns>Null for a channel that nobody knows.</returns>
    public bool? IsChannelEnabled(string id) => content.Channels.TryGetValue(id, out var isEnabled) ? isEnabled : null;

    public void RegisterChannel(string id) => Keep(content with { Channels = new Dictionary<string, bool>(content.Channels) { [id] = true } });

    public void CancelAll() => Keep(content with { Reminder = null });

    public void Schedule(PlannedNotice notice) => Keep(content with { Reminder = notice });

    /// <summary>For the end of the program.</summary>
    public void Finish() => writer.Wait();

    private void Keep(Content changed)
    {
        if (changed == content) return;
        content = changed;
        if (path is not null) writer = writer.ContinueWith(_ => Write(path, changed), TaskScheduler.Default);
    }

    private void Write(string path, Content content)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path + ".new", JsonSerializer.Serialize(content, Form));
            File.Move(path + ".new", path, overwrite: true);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            if (!hasFailed) Log.Warning($"{path} can't be written: {failure.Message}");
            hasFailed = true;
        }
    }
}
