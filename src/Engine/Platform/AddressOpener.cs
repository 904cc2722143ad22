using System.ComponentModel;
using System.Diagnostics;

namespace Calyra.Engine;

/// <summary>The desktop's own command for addresses, which tells by its exit code whether a program took one.</summary>
internal static class AddressOpener
{
    // Some mail programs run as its child for as long as the mail is written.
    private static readonly TimeSpan TimeToFail = TimeSpan.FromSeconds(5);

    public static bool Open(string address)
    {
        try
        {
            using var opener = Process.Start(new ProcessStartInfo("xdg-open") { ArgumentList = { address } })!;
            if (!opener.WaitForExit(TimeToFail) || opener.ExitCode == 0) return true;
            Log.Warning($"Can't open {address}: xdg-open ended with {opener.ExitCode}");
        }
        catch (Win32Exception failure)
        {
            Log.Warning($"Can't open {address}: {failure.Message}");
        }
        return false;
    }
}
