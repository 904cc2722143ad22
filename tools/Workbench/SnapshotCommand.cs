/*
 * Prints the snapshot data that the game's managers prepare from a player's preferences.json. Run
 * copies the file into a temporary folder, opens a headless host on that copy, and has the
 * managers created before it asks for the data.
 */
using Calyra.Engine;
using Calyra.Solitaire;

namespace Calyra.Workbench;

/// <summary>Prints what support would get to know of a player's data. The folder itself stays as it is.</summary>
public sealed class SnapshotCommand : ICommand
{
    public string Name => "snapshot";
    public string Usage => "--data FOLDER   the whole install as one report, a value a line";

    public int Run(string[] arguments)
    {
        var preferences = Path.Combine(new CommandOptions(arguments).Need("data"), "preferences.json");
        if (!File.Exists(preferences))
            throw new UsageException($"there is no {preferences}");
        var copy = Directory.CreateTempSubdirectory();
        try
        {
            // The store sees only the copy, which goes with its folder. The host is disposed at
            // the end of the try block, before the finally deletes that folder.
            File.Copy(preferences, Path.Combine(copy.FullName, Path.GetFileName(preferences)));
            using var host = new HeadlessHost(store: new Store(copy.FullName));
            Singletons.Instance.UIManager = new Players.HeadlessUiManager();
            new GameManager().CreateManagers();
            // Null prints nothing.
            foreach (var (name, value) in SnapshotManager.PrepareSnapshotData(snapshotPoint: -1) ?? []) Console.WriteLine($"{name,-6} {value}");
        }
        finally
        {
            copy.Delete(recursive: true);
        }
        return 0;
    }
}
