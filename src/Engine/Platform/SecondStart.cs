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
            while (true)
            {
                await using var pipe = new NamedPipeServerStream(PipeName(folder), PipeDirection.In, 1, PipeTransmissionMode.Byte,
                    PipeOptions.CurrentUserOnly | PipeOptions.Asynchronous);
                await pipe.WaitForConnectionAsync();
                started();
            }
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A second start won't bring the window to the front: {exception.Message}");
        }
    }

    /// <summary>Short, since some systems make a path of it.</summary>
    private static string PipeName(string folder) =>
        "calyra-" + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(folder)).AsSpan(0, 8));
}
