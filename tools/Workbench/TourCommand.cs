using Calyra.Players;
using Calyra.Solitaire;

namespace Calyra.Workbench;

/// <summary>A picture of every screen: to look at them side by side, or to hold them against those of another day.</summary>
public sealed class TourCommand : ICommand
{
    public string Name => "tour";
    public string Usage => "[--size WxH] [--language L] [--dark] --out FOLDER   a picture of every screen";

    public int Run(string[] arguments)
    {
        var options = new CommandOptions(arguments);
        var folder = Directory.CreateDirectory(options.Need("out")).FullName;
        using var stage = new Stage(options.Size.Width, options.Size.Height);
        if (options.Has("dark")) Singletons.Instance.OptionsManager.ChangeOption(OptionType.DARK_MODE);
        if (options.Has("language")) Singletons.Instance.GameManager.ChangeLanguage(options.Get("language", Language.ENGLISH), LanguageChangeOrigin.OPTIONS);
        ScreenTour.Walk(stage, name => File.WriteAllBytes(Path.Combine(folder, name + ".png"), stage.Host.Picture()));
        return 0;
    }
}
