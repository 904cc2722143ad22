using System.Runtime.InteropServices;

namespace Calyra.Engine;

/// <summary>
/// On Linux freed memory stays with the program, which may need it again. Pictures are large and come in many sizes: now and
/// then, while nothing moves, what they left goes back to the system.
/// </summary>
internal sealed class NativeMemory
{
    private const long MillisecondsBetween = 10_000;

    private long givenBackAt;
    private long freedThen;

    /// <param name="freed">All bytes that were freed so far.</param>
    public void GiveBack(long freed)
    {
        if (!OperatingSystem.IsLinux() || freed == freedThen || Environment.TickCount64 - givenBackAt < MillisecondsBetween) return;
        (givenBackAt, freedThen) = (Environment.TickCount64, freed);
        Task.Run(static () =>
        {
            try { _ = malloc_trim(0); }
            catch (Exception exception) when (exception is EntryPointNotFoundException or DllNotFoundException)
            {
                // Only one of the C libraries needs and knows it.
            }
        });
    }

    [DllImport("libc")]
    private static extern int malloc_trim(nint kept);
}
