namespace Calyra.Solitaire;

/// <summary>A font that languages can choose, by the role it has in the engine.</summary>
public sealed record FontSetup(string FontAsset)
{
    /// <summary>Languages choose by index. Letters that a font lacks come from the system's fonts.</summary>
    public static readonly FontSetup[] All =
    [
        new("primary"),
        new("reading"),
        new("primary"),
        new("primary"),
        new("primary"),
        new("primary"),
        new("regular"),
    ];
}
