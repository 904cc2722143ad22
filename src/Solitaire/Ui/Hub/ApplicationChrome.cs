namespace Calyra.Solitaire;

/// <summary>
/// The state that the system's status bar should be in. Only mobile systems have such a bar: here the wish is recorded
/// and nothing follows from it.
/// </summary>
public static class ApplicationChrome
{
    public enum States { Unknown = 0, Visible = 1, VisibleOverContent = 2, NavBarVisisbleStatusBarNot = 3, ImmersiveSticky = 4, Hidden = 5 }

    [field: ThreadStatic] public static States statusBarState { get; set; }
}
