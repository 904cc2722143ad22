using System.Text.Json;

namespace Calyra.Solitaire;

// The one table of the registry that only a win needs: it stands with its readers and isn't read before the first one.
public static partial class Dictionaries
{
    private static readonly Lazy<IReadOnlyDictionary<EndGameAnimationName, EndGameAnimationParameters>> Pictures = new(ReadPictures);

    /// <summary>The pictures that the cards fly along after a win.</summary>
    public static IReadOnlyDictionary<EndGameAnimationName, EndGameAnimationParameters> EndGameAnimations => Pictures.Value;

    private static IReadOnlyDictionary<EndGameAnimationName, EndGameAnimationParameters> ReadPictures()
    {
        using var file = JsonDocument.Parse(PackagedText.Read("EndGameAnimations")!);
        return file.RootElement.EnumerateArray().ToDictionary(
            picture => Enum.Parse<EndGameAnimationName>(picture.GetProperty("name").GetString()!),
            picture => new EndGameAnimationParameters(
                picture.GetProperty("id").GetInt32(), Force104Cards: true, [.. picture.GetProperty("paths").EnumerateArray().Select(ReadPath)]));
    }

    private static EndGamePath ReadPath(JsonElement path) => new(
        path.GetProperty("seconds").GetSingle(), path.GetProperty("scale").GetSingle(), path.GetProperty("cards").GetInt32(),
        path.GetProperty("path").GetString()!);
}
