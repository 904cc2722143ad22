using System.IO.Pipes;
using System.Security.Cryptography;
using System.Text;

namespace Calyra.Engine;

/// <summary>Who starts a program that already runs wants to see its window.</summary>
public static class SecondStart
{
    private const int MostMilliseconds = 1000;

    /// <summary>Tells the program that runs with this data folder.</summary>
    /// <returns>False when it doesn't answer.</returns>
    public static bool Tell(string folder)
    {
        try
        {
            using var pipe = new NamedPipeClientStream(".", PipeName(folder), PipeDirection.Out, PipeOptions.CurrentUserOnly);
            pipe.Connect(MostMilliseconds);
            return true;
        }
        catch (Exception exception) when (exception is TimeoutException or IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>Calls back on another thread at every second start, as long as the program runs.</summary>
    public static void Listen(string folder, Action started) => Task.Run(() => Answer(folder, started));

    private static async Task Answer(string folder, Action started)
    {
        try
        {
            for (var pipe = Open(folder); ;)
            {
                await pipe.WaitForConnectionAsync();

                // Whoever calls while this pipe closes already waits at the next one.
                var next = Open(folder);
                await pipe.DisposeAsync();
                pipe = next;
                started();
            }
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A second start won't bring the window to the front: {exception.Message}");
        }
    }

    private static NamedPipeServerStream Open(string folder) => new(PipeName(folder), PipeDirection.In,
        NamedPipeServerStream.MaxAllowedServerInstances, PipeTransmissionMode.Byte, PipeOptions.CurrentUserOnly | PipeOptions.Asynchronous);

    /// <summary>Short, since some systems make a path of it.</summary>
    private static string PipeName(string folder) =>
        "calyra-" + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(folder)).AsSpan(0, 8));
}
