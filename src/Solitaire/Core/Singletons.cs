namespace Calyra.Solitaire;

public sealed class Singletons
{
    [ThreadStatic] private static Singletons? _instance;

    public static Singletons Instance => _instance ??= new Singletons();

    public IUiManager UIManager { get; set; } = null!;
}
