using System.Globalization;
using Calyra.Engine;
using Calyra.Players;
using Calyra.Solitaire;

namespace Calyra.Workbench;

/// <summary>A picture of the running program or of the parts that its windows are made of, without a screen.</summary>
public sealed class ShotCommand : ICommand
{
    public string Name => "shot";
    public string Usage => $"{string.Join('|', KitScenes.All.Keys)}|game [--type T] [--deal N] [--moves N] [--window W] [--size WxH] [--dark] [--left] [--language L] [--time SECONDS] --out FILE.png";

    public int Run(string[] arguments)
    {
        string? Option(string name) => Array.IndexOf(arguments, "--" + name) is >= 0 and var at && at + 1 < arguments.Length ? arguments[at + 1] : null;
        var size = (Option("size") ?? "1074x1905").Split('x').Select(int.Parse).ToArray();
        var file = Option("out") ?? "shot.png";
        var seconds = float.Parse(Option("time") ?? "2", CultureInfo.InvariantCulture);
        if (arguments.Length > 0 && KitScenes.All.TryGetValue(arguments[0], out var scene))
        {
            using var host = KitScenes.Show(scene, size[0], size[1], arguments.Contains("--dark"));
            host.Seconds(seconds);
            host.SavePicture(file);
            return 0;
        }
        using var stage = new Stage(size[0], size[1]);
        var options = Singletons.Instance.OptionsManager;
        if (arguments.Contains("--dark")) options.ChangeOption(OptionType.DARK_MODE);
        if (arguments.Contains("--left")) options.ChangeOption(OptionType.RIGHT_HANDED);
        if (Option("language") is { } language)
        {
            options.ChangeLanguageOption(Enum.Parse<Language>(language));
            Singletons.Instance.UiHub.SetLanguage();
        }
        stage.Deal(Enum.Parse<SolitaireType>(Option("type") ?? "KLONDIKE_1_CARD"), int.Parse(Option("deal") ?? "1"));
        stage.Host.Seconds(seconds);
        var random = new Random(1);
        for (var moves = int.Parse(Option("moves") ?? "0"); moves > 0; moves--)
        {
            stage.TapSomething(random);
            stage.Host.Seconds(1);
        }
        if (Option("window") is { } window)
        {
            Singletons.Instance.WindowManager.OpenWindow(Enum.Parse<WindowType>(window), shouldPlaySfx: false);
            stage.Host.Seconds(1);
        }
        stage.Host.SavePicture(file);
        return 0;
    }
}
