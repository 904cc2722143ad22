using System.Text;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>What the makers of the libraries ask those to say who hand the program on.</summary>
public static class Licences
{
    private const string Folder = "Notices/";

    public static void Print()
    {
        using var output = Console.OpenStandardOutput();
        foreach (var assembly in new[] { typeof(World).Assembly, typeof(Licences).Assembly })
        {
            foreach (var name in assembly.GetManifestResourceNames().Where(name => name.StartsWith(Folder)))
            {
                output.Write(Encoding.UTF8.GetBytes($"\n======== {name[Folder.Length..]} ========\n\n"));
                using var notice = assembly.GetManifestResourceStream(name)!;
                notice.CopyTo(output);
            }
        }
    }
}
