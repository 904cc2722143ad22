/*
 * Starts a GameServer on the given folder and port, prints the line that starts the game with its
 * settings file, then sleeps without end, because the server is disposed as soon as Run is left.
 */
using Calyra.Players;

namespace Calyra.Workbench;

/// <summary>A leaderboard to try: serves the game on this machine until it is stopped.</summary>
public sealed class LeaderboardCommand : ICommand
{
    private const int UsualPort = 8765;

    public string Name => "leaderboard";
    public string Usage => $"--data FOLDER [--port N]   a server for results of daily challenges (port {UsualPort}); prints how to start the game with it";

    public int Run(string[] arguments)
    {
        var options = new CommandOptions(arguments);
        using var server = new GameServer(options.Need("data"), options.Get("port", UsualPort));
        Console.WriteLine($"CALYRA_SETTINGS=\"{server.SettingsFile}\" ./play");
        Thread.Sleep(Timeout.Infinite);
        return 0;
    }
}
