namespace Calyra.Engine;

/// <summary>
/// Keeps a second run of the program away from a data folder: each would overwrite the other's progress. The system
/// gives the folder free when the program ends, however it ends.
/// </summary>
public sealed class FolderClaim : IDisposable
{
    // What a lock held by another program is called by Linux, macOS and Windows.
    private static readonly int[] TakenByAnother = [11, 35, unchecked((int)0x80070020)];

    private readonly FileStream? file;

    private FolderClaim(FileStream? file) => this.file = file;

    /// <returns>Null when another program has the folder. One that can't be written needs no protection.</returns>
    public static FolderClaim? Take(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            return new FolderClaim(new FileStream(Path.Combine(folder, "running"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
        }
        catch (IOException exception) when (TakenByAnother.Contains(exception.HResult))
        {
            return null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return new FolderClaim(null);
        }
    }

    public void Dispose() => file?.Dispose();
}
