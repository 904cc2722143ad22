using Calyra.Engine;
using Calyra.Players;
using Calyra.Solitaire;

namespace Calyra.Workbench;

/// <summary>A picture of the running program, without a screen.</summary>
public sealed class ShotCommand : ICommand
{
    public string Name => "shot";
    public string Usage => "game [--type T] [--deal N] [--size WxH] [--dark] [--left] [--moves N] [--time SECONDS] --out FILE.png";

    public int Run(string[] arguments)
    {
        string? Option(string name) => Array.IndexOf(arguments, "--" + name) is >= 0 and var at && at + 1 < arguments.Length ? arguments[at + 1] : null;
        var size = (Option("size") ?? "1074x1905").Split('x').Select(int.Parse).ToArray();
        using var stage = new Stage(size[0], size[1]);
        if (arguments.Contains("--dark")) Singletons.Instance.OptionsManager.ChangeOption(OptionType.DARK_MODE);
        if (arguments.Contains("--left")) Singletons.Instance.OptionsManager.ChangeOption(OptionType.RIGHT_HANDED);
        stage.Deal(Enum.Parse<SolitaireType>(Option("type") ?? "KLONDIKE_1_CARD"), int.Parse(Option("deal") ?? "1"));
        stage.Host.Seconds(float.Parse(Option("time") ?? "2", System.Globalization.CultureInfo.InvariantCulture));
        var random = new Random(1);
        for (var moves = int.Parse(Option("moves") ?? "0"); moves > 0; moves--)
        {
            stage.TapSomething(random);
            stage.Host.Seconds(1);
        }
        stage.Host.SavePicture(Option("out") ?? "shot.png");
        return 0;
    }
}
