namespace Calyra.Engine;

/// <summary>
/// Day or dark: what colours with two looks go by. It belongs to the world; a picture that another thread draws keeps the
/// mode in which it was asked for, whatever happens meanwhile.
/// </summary>
public static class ColorMode
{
    [ThreadStatic] private static bool? drawn;
    [ThreadStatic] private static bool wasAsked;

    public static bool IsDark
    {
        get
        {
            wasAsked = true;
            return drawn ?? (World.HasCurrent && World.Current.IsDark);
        }
    }

    /// <returns>Whether the mode made a difference.</returns>
    internal static bool Draw(bool isDark, Action draw)
    {
        (drawn, wasAsked) = (isDark, false);
        try { draw(); }
        finally { drawn = null; }
        return wasAsked;
    }
}

/// <summary>Keeps a colour of its own that changes with the mode. Pictures follow by themselves.</summary>
public interface IFollowsColorMode
{
    void ColorModeChanged();
}
