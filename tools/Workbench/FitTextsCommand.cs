/*
 * Passes the chosen languages and window sizes to TextFit.Check, prints each fault on its own line
 * and ends with 1 if there is a fault, else 0.
 */
using Calyra.Players;
using Calyra.Solitaire;

namespace Calyra.Workbench;

/// <summary>Looks at all screens in all languages, so that nobody has to.</summary>
public sealed class FitTextsCommand : ICommand
{
    public string Name => "fit-texts";
    public string Usage => "[--language L] [--size WxH]   texts that are cut, covered, run into others or are smaller than the same ones in English, also below the fold, and popups higher than their window";

    public int Run(string[] arguments)
    {
        var options = new CommandOptions(arguments);
        // English is what the others are measured against, so it is left out when no language is
        // named.
        var languages = options.Has("language") ? [options.Get("language", Language.GERMAN)] : Enum.GetValues<Language>().Except([Language.ENGLISH]).ToList();
        var faults = TextFit.Check(languages, options.Has("size") ? [options.Size] : TextFit.Sizes);
        foreach (var fault in faults) Console.WriteLine(fault);
        return faults.Count == 0 ? 0 : 1;
    }
}
