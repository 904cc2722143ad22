/*
 * Lays the tutorial pictures out in a grid, writes it as one PNG and prints their names in the
 * same rows. Pictures with movable cards are left out. All hang on one sheet of one stage, so its
 * clock brings them to the same moment together.
 */
using System.Numerics;
using Calyra.Engine;
using Calyra.Players;
using Calyra.Solitaire;

namespace Calyra.Workbench;

/// <summary>The moving pictures of the rules at one moment, all of them or those whose names hold a word.</summary>
public sealed class PicturesCommand : ICommand
{
    private const int Cell = 410;

    public string Name => "pictures";
    public string Usage => "[--only WORD] [--time SECONDS] [--columns N] [--dark] --out FILE.png";

    public int Run(string[] arguments)
    {
        var options = new CommandOptions(arguments);
        var names = TutorialPicture.All.Where(picture => picture.MovableCards.Count == 0 && picture.Name.Contains(options.Get("only", ""), StringComparison.OrdinalIgnoreCase))
            .Select(picture => picture.Name).ToList();
        var columns = options.Get("columns", 8);
        // Rounds the rows up: 17 pictures in 8 columns need (17 + 7) / 8 = 3 rows, which are 1230
        // high.
        using var stage = new Stage(columns * Cell, (names.Count + columns - 1) / columns * Cell);
        if (options.Has("dark")) Singletons.Instance.OptionsManager.ChangeOption(OptionType.DARK_MODE);
        var sheet = new Node("Pictures").Fill();
        sheet.AddGround(Look.Paper);
        sheet.SetParent(stage.Host.World.Root, keepPlaceOnScreen: false);
        for (var index = 0; index < names.Count; index++)
        {
            var picture = sheet.AddTutorialPicture(names[index]);
            picture.Anchor = Side.TopLeft;
            picture.Scale = new Vector2(400 / picture.Width);
            // The middle of the cell, with y falling downwards: in 8 columns, index 9 is column 1
            // of row 1 and lies at (615, -615).
            picture.AnchoredPosition = new Vector2((index % columns + 0.5f) * Cell, -(index / columns + 0.5f) * Cell);
        }
        stage.Host.Seconds(options.Get("time", 0.4f));
        File.WriteAllBytes(options.Get("out", "pictures.png"), stage.Host.Picture());
        Console.WriteLine(string.Join('\n', names.Chunk(columns).Select(row => string.Join(' ', row))));
        return 0;
    }
}
