using System.Runtime.InteropServices;

namespace Calyra.Engine;

/// <summary>
/// On Linux freed memory stays with the program, as it may need it again. Pictures are large and come in many sizes: each
/// gets memory of its own, which goes back to the system with it.
/// </summary>
internal static class NativeMemory
{
    private const int OwnMemoryFrom = -3;
    private const int SmallestPicture = 256 << 10;

    public static void GiveBackPictures()
    {
        if (!OperatingSystem.IsLinux()) return;
        try { _ = mallopt(OwnMemoryFrom, SmallestPicture); }
        catch (Exception exception) when (exception is EntryPointNotFoundException or DllNotFoundException)
        {
            // Only one of the C libraries needs and knows it.
        }
    }

    [DllImport("libc")]
    private static extern int mallopt(int parameter, int value);
}
