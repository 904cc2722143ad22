using System.IO.Pipes;
using System.Security.Cryptography;
using System.Text;

namespace Calyra.Engine;

/// <summary>Who starts a program that already runs wants to see its window.</summary>
public static class SecondStart
{
    private const int MostMilliseconds = 1000, MostAttempts = 3;

    /// <summary>Takes the data folder, or has the program that already runs with it show its window, unless that one is ending.</summary>
    /// <returns>Null when the other one goes on.</returns>
    public static FolderClaim? Claim(string folder)
    {
        for (var attempt = 0; attempt < MostAttempts; attempt++)
        {
            if (FolderClaim.Take(folder) is { } claim) return claim;
            if (Tell(folder)) return null;
        }
        Log.Warning($"Another program uses {folder} and doesn't answer");
        return null;
    }

    /// <summary>Waits as long as the other program's main thread does: it may hang, and then end.</summary>
    /// <returns>False when there is no answer.</returns>
    private static bool Tell(string folder)
    {
        try
        {
            using var pipe = new NamedPipeClientStream(".", PipeName(folder), PipeDirection.In, PipeOptions.CurrentUserOnly);
            pipe.Connect(MostMilliseconds);
            return pipe.ReadByte() >= 0;
        }
        catch (Exception exception) when (exception is TimeoutException or IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <param name="started">Called on another thread at every second start, with what tells it that the window is in sight.</param>
    public static void Listen(string folder, Action<Action> started) => Task.Run(() => Answer(folder, started));

    private static async Task Answer(string folder, Action<Action> started)
    {
        try
        {
            for (var pipe = Open(folder); ;)
            {
                await pipe.WaitForConnectionAsync();

                var caller = pipe;
                pipe = Open(folder);
                // Whoever called may be gone.
                started(() => caller.WriteAsync(new byte[1]).AsTask().ContinueWith(_ => caller.Dispose()));
            }
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A second start won't bring the window to the front: {exception.Message}");
        }
    }

    private static NamedPipeServerStream Open(string folder) => new(PipeName(folder), PipeDirection.Out,
        NamedPipeServerStream.MaxAllowedServerInstances, PipeTransmissionMode.Byte, PipeOptions.CurrentUserOnly | PipeOptions.Asynchronous);

    /// <summary>Short, since some systems make a path of it.</summary>
    private static string PipeName(string folder) =>
        "calyra-" + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(folder)).AsSpan(0, 8));
}
