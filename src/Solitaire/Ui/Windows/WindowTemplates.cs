namespace Calyra.Solitaire;

/// <summary>The classes behind the templates that the registry names. What isn't here can't be opened yet.</summary>
public static class WindowTemplates
{
    private static readonly Dictionary<string, Func<AbstractUiWindow>> Makers = new()
    {
    };

    public static bool Has(string template) => Makers.ContainsKey(template);

    public static AbstractUiWindow Make(string template) => Makers[template]();
}
