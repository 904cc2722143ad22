using Calyra.Engine;
using Calyra.Players;
using Calyra.Solitaire;

namespace Calyra.Workbench;

/// <summary>Takes pictures of screens.</summary>
public sealed class ShotCommand : ICommand
{
    public string Name => "shot";
    public string Usage => "kit|page|popup|panel|menu [--size 1074x1905] [--dark] --out FILE.png";

    public int Run(string[] arguments)
    {
        string? Option(string name) => Array.IndexOf(arguments, "--" + name) is >= 0 and var at && at + 1 < arguments.Length ? arguments[at + 1] : null;
        var size = (Option("size") ?? "1074x1905").Split('x').Select(int.Parse).ToArray();
        using var host = new HeadlessHost(size[0], size[1]);
        Singletons.Reset();
        Singletons.Instance.UIManager = new HeadlessUiManager { IsPortraitOrientation = size[1] >= size[0] };
        Look.IsDark = arguments.Contains("--dark");
        var scene = new Node("Scene");
        scene.Add<Canvas>();
        scene.SetParent(host.World.Root, keepPlaceOnScreen: false);
        KitScenes.All[arguments[0]](new Node("Window", scene).Fill());
        host.Seconds(1.5f);
        host.SavePicture(Option("out") ?? "shot.png");
        return 0;
    }
}
