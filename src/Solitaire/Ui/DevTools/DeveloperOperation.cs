using System.Text.RegularExpressions;

namespace Calyra.Solitaire;

/// <summary>One thing that a developer can force.</summary>
/// <param name="Line">Written to the log before it happens.</param>
/// <param name="Closes">The window closes first: what opens then must lie above everything.</param>
public sealed partial record DeveloperOperation(string Name, string? Line, Action Act, bool Closes = true)
{
    /// <summary>The name as one reads it.</summary>
    public string Words => Boundary().Replace(Name, " ");

    [GeneratedRegex("_|(?<=[a-z])(?=[A-Z0-9])")]
    private static partial Regex Boundary();
}
