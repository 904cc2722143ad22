namespace Calyra.Solitaire;

/// <summary>Texts that come with the program, under their path below Resources without the ending.</summary>
public static class PackagedText
{
    public static bool Exists(string path) => typeof(PackagedText).Assembly.GetManifestResourceInfo(path) is not null;

    public static string? Read(string path)
    {
        using var stream = typeof(PackagedText).Assembly.GetManifestResourceStream(path);
        if (stream is null) return null;
        using var reader = new StreamReader(stream);
        return reader.ReadToEnd();
    }
}
