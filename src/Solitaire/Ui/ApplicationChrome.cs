namespace Calyra.Solitaire;

/// <summary>
/// The state that the system's bars should be in. Only mobile systems have such bars: here the wish is recorded
/// and nothing follows from it.
/// </summary>
public static class ApplicationChrome
{
    public enum States { Unknown = 0, Visible = 1, VisibleOverContent = 2, NavBarVisisbleStatusBarNot = 3, ImmersiveSticky = 4, Hidden = 5 }

    public const uint DEFAULT_BACKGROUND_COLOR = 0xFF000000;

    [field: ThreadStatic] public static States statusBarState { get; set; }
    [field: ThreadStatic] public static States navigationBarState { get; set; }
    [field: ThreadStatic] public static bool dimmed { get; set; }
}
