using System.Runtime.InteropServices;

namespace Calyra.Engine;

/// <summary>
/// On Linux freed memory stays with the program, which may need it again. Pictures are large and come in many sizes: now and
/// then, while nothing moves, what they left goes back to the system.
/// </summary>
public sealed class NativeMemory
{
    private const long MillisecondsBetween = 10_000;

    /// <summary>In bytes. The next window takes memory, too, and to fetch it anew from the system holds up a frame.</summary>
    private const long WorthIt = 16 << 20;

    private const int KeptFree = -1, SeparateFrom = -3, MostArenas = -8;

    private long givenBackAt;
    private long freedThen;

    /// <summary>
    /// Otherwise each thread that draws gets an arena of its own, and what pictures leave free in one is of no use to the
    /// others. Large pictures get memory of their own, which goes back at once. A program calls it first: later the C library
    /// may have decided.
    /// </summary>
    public static void ShareBetweenThreads()
    {
        Ask(static () => mallopt(MostArenas, 2));
        Ask(static () => mallopt(SeparateFrom, 1 << 20));
        // Else it would be as little as 128 KB, and frames would fetch the same memory from the system again and again.
        Ask(static () => mallopt(KeptFree, 32 << 20));
    }

    /// <param name="freed">All bytes that were freed so far.</param>
    /// <param name="surface">It may still hold copies of them.</param>
    internal void GiveBack(long freed, WindowSurface surface)
    {
        if (freed - freedThen < WorthIt || Environment.TickCount64 - givenBackAt < MillisecondsBetween) return;
        (givenBackAt, freedThen) = (Environment.TickCount64, freed);
        surface.FreeUnused();
        Task.Run(static () => Ask(static () => malloc_trim(0)));
    }

    private static void Ask(Func<int> call)
    {
        if (!OperatingSystem.IsLinux()) return;
        try { call(); }
        catch (Exception exception) when (exception is EntryPointNotFoundException or DllNotFoundException)
        {
            // Only one of the C libraries needs and knows it.
        }
    }

    [DllImport("libc")]
    private static extern int mallopt(int setting, int value);

    [DllImport("libc")]
    private static extern int malloc_trim(nint kept);
}
