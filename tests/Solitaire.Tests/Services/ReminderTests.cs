/*
 * Checks when the player is reminded of the game, and that a refusal is respected. The time is
 * tested by calling FindTime directly; the rest runs a session and looks at what it leaves behind.
 * Most of that goes through notifications.json in a temporary folder: a test writes it before the
 * store opens the folder, lets time pass and reads it again.
 */
using Calyra.Engine;

namespace Calyra.Solitaire.Tests;

public sealed class ReminderTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;
    private string Notices => Path.Combine(folder, "notifications.json");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>
    /// A first run reminds after 4 hours, later ones after 2 days, and a time outside 9:00 to 21:00
    /// moves to the next 13:00. So 16:58 gives 20:58, but 17:00 would give 21:00 and becomes 13:00
    /// of the next day; 04:58 would give 08:58 and becomes 13:00 of the same day.
    /// </summary>
    [Theory]
    [InlineData(true, "2026-06-15 12:00", "2026-06-15 16:00")]
    [InlineData(true, "2026-06-15 16:58", "2026-06-15 20:58")]
    [InlineData(true, "2026-06-15 17:00", "2026-06-16 13:00")]
    [InlineData(true, "2026-06-15 04:58", "2026-06-15 13:00")]
    [InlineData(true, "2026-06-15 05:00", "2026-06-15 09:00")]
    [InlineData(false, "2026-06-15 20:58", "2026-06-17 20:58")]
    [InlineData(false, "2026-06-15 21:00", "2026-06-18 13:00")]
    public void NobodyIsWoken(bool isFirstRun, string now, string reminder) =>
        Assert.Equal(DateTime.Parse(reminder), AndroidNotificationsManager.FindTime(DateTime.Parse(now), isFirstRun));

    [Fact]
    public void EachRunReplacesTheReminder()
    {
        File.WriteAllText(Notices, """{"permission": "not asked", "channels": {}, "reminder": {"at": "2020-01-01T10:00", "title": "old", "text": "", "channel": ""}}""");
        using var store = new Store(folder);
        using var session = new Session(store);
        // Android asks for this permission at runtime only from level 33 on, so at 30 "not asked"
        // has to become "allowed" without a question.
        World.Current.Device.ApiLevel = 30;

        // For some seconds there is none: who leaves at once isn't reminded.
        session.WaitFor(() => !Planned().Contains("\"at\""));
        session.WaitFor(() => Planned().Contains("It’s time for Solitaire"));
        Assert.Contains("\"permission\": \"allowed\"", Planned());
        Assert.Contains("\"solitaire_collection_notifications\": true", Planned());

        string Planned()
        {
            // Finish comes before the read, so that the file is looked at after the work on it.
            Singletons.Instance.Outside.Notifications.Finish();
            return File.ReadAllText(Notices);
        }
    }

    [Fact]
    public void ATapOnTheReminderIsReportedOnce()
    {
        using var session = new Session(new Store());
        Singletons.Instance.Outside.Notifications.HasOpenedProgram = true;
        // Long enough for a second report to show up, which Single would refuse.
        session.Pass(12);
        Assert.Single(Singletons.Instance.Outside.Analytics.Sent, line => line.Contains("open_from_notification"));
    }

    /// <summary>
    /// Permission denied, channel switched off, and a file that breaks off and can't be parsed:
    /// each has to stay as it is, to the character.
    /// </summary>
    [Theory]
    [InlineData("""{"permission": "denied"}""")]
    [InlineData("""{"channels": {"solitaire_collection_notifications": false}}""")]
    [InlineData("""{"permission": """)]
    public void WhoWantsNoReminderGetsNone(string content)
    {
        File.WriteAllText(Notices, content);
        // Ten seconds of the program's time, with short sleeps for work outside the frames. Store
        // and session are closed before the file is compared, so writes at the end count too.
        using (var store = new Store(folder))
        using (var session = new Session(store))
            for (var step = 0; step < 100; step++)
            {
                session.Pass(0.1f);
                Thread.Sleep(1);
            }
        Assert.Equal(content, File.ReadAllText(Notices));
    }
}
