/*
 * Checks how preferences and records get to disk and back: the claim on a folder, the store with
 * its save before, and the JSON of records. Each test works in a temporary folder of its own and
 * collects the log lines in a list, as several rules show only there. A run of the program is
 * played by opening a Store and disposing it, and what reached the disk is read through a second
 * Store on the same folder.
 */
namespace Calyra.Engine.Tests;

public sealed class StorageTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("calyra-store-").FullName;
    private readonly List<string> log = [];

    /// <summary>
    /// The sink is static, but xUnit runs the tests of one class one after another, so the lines in
    /// the list come from the test at hand; Dispose takes the sink away again.
    /// </summary>
    public StorageTests() => Log.Sink = (level, line) => log.Add($"{level}: {line}");

    public void Dispose()
    {
        Log.Sink = null;
        Directory.Delete(folder, recursive: true);
    }

    private string StoreFile => Path.Combine(folder, "preferences.json");
    private string FileBefore => $"{StoreFile}.before";
    /// <summary>
    /// A save goes to this name first, which holds the id of the running process. A test that puts
    /// a directory here makes the write fail.
    /// </summary>
    private string FreshFile => $"{StoreFile}.{Environment.ProcessId}.new";

    /// <summary>
    /// Stands for one whole run: the store reads what is there, and disposing it writes the change.
    /// </summary>
    private void Keep(string key, string text)
    {
        using var store = new Store(folder);
        store.Set(key, text);
    }

    [Fact]
    public void ASecondRunGetsTheFolderOnlyAfterTheFirst()
    {
        // The outer claim is held while the second is tried, and null means that the folder is
        // taken.
        using (FolderClaim.Take(folder)) Assert.Null(FolderClaim.Take(folder));
        using var next = FolderClaim.Take(folder);
        Assert.NotNull(next);
        // A folder that can't be made still gives a claim, so null is kept for the case that
        // another run holds it.
        Assert.NotNull(FolderClaim.Take("/proc/no such place"));
    }

    [Fact]
    public void ASecondStartTakesThePlaceOfOneThatEndsAndElseIsToldToIt()
    {
        var ending = FolderClaim.Take(folder)!;
        // The claim is let go only after 100 ms, while the call below is already asking for it, so
        // that call has to wait instead of giving up at once.
        _ = Task.Delay(100).ContinueWith(_ => ending.Dispose());
        using var first = SecondStart.Claim(folder);
        Assert.NotNull(first);

        var starts = 0;
        SecondStart.Listen(folder, isInSight =>
        {
            starts++;
            isInSight();
        });
        // Null tells the second start that the first one has answered. The count must match
        // exactly, so a start that is reported twice overshoots it and the wait runs out.
        for (var start = 1; start <= 2; start++)
            Assert.True(SpinWait.SpinUntil(() => SecondStart.Claim(folder) is null && starts == start, 60_000));
    }

    [Fact]
    public void WhatBelongsTogetherIsWrittenTogether()
    {
        using var store = new Store(folder);
        store.WriteTogether(() =>
        {
            store.Set("first", 1);
            // Neither the end of the inner group nor the Flush in it may write while the outer
            // group is open; the 100 ms below give a write in the background time to show up.
            store.WriteTogether(store.Flush);
            Assert.False(SpinWait.SpinUntil(() => File.Exists(StoreFile), 100));
            store.Set("second", 2);
        });
        // The end of the outer group is enough to get the file written, without a Flush or
        // Dispose.
        Assert.True(SpinWait.SpinUntil(() => File.Exists(StoreFile), 60_000));
        Assert.Equal((1, 2), (new Store(folder).GetInteger("first"), new Store(folder).GetInteger("second")));
    }

    [Fact]
    public async Task WhatIsOnTrialReachesTheDiskWithEverythingElseUntilItIsTakenBack()
    {
        using var store = new Store(folder);
        store.Set("old", "x");
        // A null on trial stands for a deletion, which is why "old" reads as empty until the trial
        // ends.
        Assert.True(await store.SecureWith([("new", "y"), ("old", null)]));
        store.Set("other", "z");
        Assert.Equal((true, "", "y", "z"), await Written());
        // Only the trial is undone: "old" returns and "new" goes, while "other", set in the
        // meantime by the usual way, stays.
        store.EndTrial();
        Assert.Equal((true, "x", "", "z"), await Written());

        async Task<(bool, string, string, string)> Written()
        {
            var isWritten = await store.Secure();
            // A second store reads the file itself, so the values come from the disk and not from
            // the memory of the first.
            var stored = new Store(folder);
            return (isWritten, stored.GetText("old"), stored.GetText("new"), stored.GetText("other"));
        }
    }

    [Fact]
    public void KeepsTextsAndIntegersAcrossRuns()
    {
        using (var store = new Store(folder))
        {
            store.Set("text", "a \"quoted\" ž\n♠");
            store.Set("number", -7);
            store.Set("gone", "x");
            store.Flush();
            // Comes after the Flush, so only the write on Dispose can carry the deletion to disk.
            store.Delete("gone");
        }

        using var again = new Store(folder);
        Assert.Equal("a \"quoted\" ž\n♠", again.GetText("text"));
        Assert.Equal(-7, again.GetInteger("number"));
        Assert.False(again.Has("gone"));
        Assert.Equal("", again.GetText("gone"));
        again.DeleteAll();
        Assert.False(again.Has("text"));
        Assert.Empty(log);
    }

    [Fact]
    public void UnflushedChangesStayInMemory()
    {
        Keep("key", "old");
        // This store is neither flushed nor disposed, so its change has no way to the file.
        new Store(folder).Set("key", "new");
        Assert.Equal("old", new Store(folder).GetText("key"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"key\": \"ol")]
    [InlineData("\0\0\0\0")]
    [InlineData("[1]")]
    public void ADamagedFileIsSetAsideAndTheStoreStartsFresh(string damaged)
    {
        File.WriteAllText(StoreFile, damaged);
        Keep("key", "fresh");
        Assert.Contains(log, line => line.StartsWith("Error") && line.Contains("damaged"));
        // The damaged content is kept under another name, character for character, and Single also
        // demands that it happens only once.
        Assert.Equal(damaged, File.ReadAllText(Directory.GetFiles(folder, "*.damaged-*").Single()));
        Assert.Equal("fresh", new Store(folder).GetText("key"));
    }

    [Fact]
    public void AnyDamagedByteCostsOneSaveAtMost()
    {
        Keep("key", "old");
        Keep("key", "new");
        // The second Keep has moved the first save aside, so one file holds "new" and the other
        // "old".
        var (whole, before) = (File.ReadAllBytes(StoreFile), File.ReadAllBytes(FileBefore));
        for (var place = 0; place < whole.Length; place++)
        {
            var damaged = (byte[])whole.Clone();
            // Flips the lowest bit, the smallest damage a byte can take; it turns the w of "new"
            // into a v, for example.
            damaged[place] ^= 1;
            File.WriteAllBytes(StoreFile, damaged);
            Keep("other", $"{place}");
            // "new" means the file could still be read and "old" that the save before stepped in.
            // A text such as "nev", or an empty one, fails.
            Assert.True(new Store(folder).GetText("key") is "old" or "new");
            // Keep has saved in between and so replaced the save before; each round needs the old
            // one back.
            File.WriteAllBytes(FileBefore, before);
        }
        Assert.Contains(log, line => line.Contains("the save before takes over"));
    }

    /// <summary>Without a checksum it may be the player's own work, as long as there is something of ours in it.</summary>
    [Theory]
    [InlineData("{}", "old")]
    [InlineData("""{"theme": "dark", "size": 3}""", "old")]
    [InlineData("""{"key": "edited",}""", "edited")]
    [InlineData("""{"other": "x"}""", "")]
    public void WhatSomebodyElseWroteDoesNotCount(string written, string text)
    {
        using (var store = new Store(folder))
        {
            store.Set("key", "old");
            store.Set("other", "x");
        }
        // Both files now hold the same save, so "old" in the result means that the written text
        // was passed over. The first two texts share no key with the save. The third does and
        // counts in spite of its last comma; the fourth counts as well, and as "key" is missing
        // there, it reads as empty.
        File.Copy(StoreFile, FileBefore);
        File.WriteAllText(StoreFile, written);
        // The second round shows that the choice still holds after a save has been made on top of
        // it.
        for (var start = 0; start < 2; start++)
        {
            Assert.Equal(text, new Store(folder).GetText("key"));
            Keep("more", $"{start}");
        }
    }

    [Fact]
    public void ACrashWhileWritingLeavesTheOldState()
    {
        Keep("key", "old");
        var rest = StoreFile + ".1.new";
        File.WriteAllText(rest, "{\"key\": \"hal");
        File.SetLastWriteTimeUtc(rest, DateTime.UtcNow.AddDays(-1));
        // Leaves the folder as a crash would between moving the old save aside and putting the new
        // one in its place: a half-written rest, a save before and no store file.
        File.Move(StoreFile, FileBefore);
        Assert.Equal("old", new Store(folder).GetText("key"));
        Keep("key", "new");
        Assert.Equal("new", new Store(folder).GetText("key"));
        // The next save also clears away the rest of the broken one, so just the two files remain.
        Assert.Equal([StoreFile, FileBefore], Directory.GetFiles(folder).Order());
    }

    [Fact]
    public void WhatCantBeOpenedIsLeftAlone()
    {
        // A directory of that name can't be read as a file. It is no damaged save either, so it is
        // neither set aside nor replaced.
        Directory.CreateDirectory(StoreFile);
        Keep("key", "new");
        Assert.True(Directory.Exists(StoreFile));
        Assert.Contains(log, line => line.Contains("nothing is stored"));
    }

    [Fact]
    public void AFailedWriteKeepsTheOldStateAndIsTriedAgain()
    {
        Keep("key", "old");
        var obstacle = Directory.CreateDirectory(FreshFile);
        var store = new Store(folder);
        store.Set("key", "new");
        store.Dispose();
        store.Dispose();
        // Both calls of Dispose try to write and fail, yet the error is logged only once.
        Assert.StartsWith("Error", log.Single());
        Assert.Equal("old", new Store(folder).GetText("key"));

        obstacle.Delete();
        // The change is still pending after the failures, so once the way is free another Dispose
        // writes it.
        store.Dispose();
        Assert.Equal("new", new Store(folder).GetText("key"));
    }

    private enum Colour { Red = 3, Blue = 5 }

    private struct Pair { public int Left; public string Right; }

    private class Root { public int _first = 1; }

#pragma warning disable CS0169, CS0414, CS0649
    /// <summary>
    /// One field for each kind of value the writer knows, with a base class in front. The long is
    /// too large for a double to hold exactly, so a detour through floating point would show. The
    /// property and the field marked NonSerialized must not appear in the text.
    /// </summary>
    private sealed class Everything : Root
    {
        private long _secret = long.MaxValue - 1;
        public string? text;
        public float ratio = 0.1f;
        public bool flag;
        public char letter = 'N';
        public Colour colour = Colour.Blue;
        public Pair pair = new() { Left = 2, Right = "r" };
        public List<Pair> pairs = [new() { Left = 9, Right = "\"" }];
        public List<Everything> nested = [];
        [NonSerialized] public int Passing = 4;
        public int Shown { get; set; } = 5;
        public long Secret => _secret;
    }
#pragma warning restore

    [Fact]
    public void RecordsAreWrittenByFieldInDeclarationOrder()
    {
        // Fields of the base class come first, private ones are included, a null text is written
        // as "" and an enum as its number.
        const string Expected =
            """{"_first":1,"_secret":9223372036854775806,"text":"","ratio":0.1,"flag":false,"letter":"N","colour":5,"pair":{"Left":2,"Right":"r"},"pairs":[{"Left":9,"Right":"\""}],"nested":[]}""";
        Assert.Equal(Expected, RecordJson.Write(new Everything()));
        Assert.Equal(Expected, RecordJson.Write(RecordJson.Read<Everything>(Expected)));
        Assert.Equal("", RecordJson.Write(null));
    }

    [StoresProperties]
    private sealed class Renamed
    {
        public int PlayerId { get; set; } = 1;
        [StoredAs("_old")] public string Fresh { get; set; } = "";
        public int Derived => PlayerId;
    }

    [Fact]
    public void PropertiesAreStoredUnderTheNamesOfTheirFields()
    {
        // The name is made from the property, PlayerId to _playerId, unless StoredAs gives
        // another; Derived has no setter and is left out.
        Assert.Equal("""{"_playerId":1,"_old":""}""", RecordJson.Write(new Renamed()));
        Assert.Equal("x", RecordJson.Read<Renamed>("""{"_old":"x"}""")!.Fresh);
    }

    [Fact]
    public void ReadingSetsOnlyWhatTheTextHolds()
    {
        // Each entry tries one rule: an empty list replaces the preset one, an unknown name is
        // skipped, and a value that doesn't fit, such as a word for an enum or a number beyond
        // int, leaves the field at its initial value.
        var record = RecordJson.Read<Everything>(
            """{"pairs":[],"unknown":{"a":[1,2]},"flag":true,"nested":[{"_secret":6}],"colour":"wrong","_first":99999999999}""")!;
        Assert.True(record.flag);
        Assert.Empty(record.pairs);
        Assert.Equal(6, record.nested.Single().Secret);
        Assert.Equal((1, 'N', Colour.Blue, 0.1f), (record._first, record.letter, record.colour, record.ratio));
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("{\"flag\":tr", true)]
    [InlineData("{} {}", true)]
    [InlineData("7", true)]
    public void UnreadableTextCountsAsAbsent(string text, bool isReported)
    {
        Assert.Null(RecordJson.Read<Everything>(text));
        // Empty text is simply absent and logs nothing; broken JSON, something after the end or a
        // bare number logs exactly one line.
        Assert.Equal(isReported, log.Count == 1);
    }
}
