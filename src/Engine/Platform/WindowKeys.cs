/*
 * Translates SDL's key codes and modifier bits into the engine's own, for the key presses that
 * WindowHost passes on to the world's input.
 */
using SDL;

namespace Calyra.Engine;

internal static class WindowKeys
{
    /// <summary>
    /// Letters and digits are mapped by their distance from the first: SDLK_C lies 2 after SDLK_A
    /// and gives Key.A + 2. So A to Z and Digit0 to Digit9 must stay consecutive and in order in
    /// the engine's enum.
    /// </summary>
    public static Key Key(SDL_Keycode code) => code switch
    {
        >= SDL_Keycode.SDLK_A and <= SDL_Keycode.SDLK_Z => Engine.Key.A + (int)(code - SDL_Keycode.SDLK_A),
        >= SDL_Keycode.SDLK_0 and <= SDL_Keycode.SDLK_9 => Engine.Key.Digit0 + (int)(code - SDL_Keycode.SDLK_0),
        SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK => Engine.Key.Escape,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Engine.Key.Enter,
        SDL_Keycode.SDLK_SPACE => Engine.Key.Space,
        SDL_Keycode.SDLK_BACKSPACE => Engine.Key.Backspace,
        SDL_Keycode.SDLK_DELETE => Engine.Key.Delete,
        SDL_Keycode.SDLK_TAB => Engine.Key.Tab,
        SDL_Keycode.SDLK_LEFT => Engine.Key.Left,
        SDL_Keycode.SDLK_RIGHT => Engine.Key.Right,
        SDL_Keycode.SDLK_UP => Engine.Key.Up,
        SDL_Keycode.SDLK_DOWN => Engine.Key.Down,
        SDL_Keycode.SDLK_HOME => Engine.Key.Home,
        SDL_Keycode.SDLK_END => Engine.Key.End,
        SDL_Keycode.SDLK_PAGEUP => Engine.Key.PageUp,
        SDL_Keycode.SDLK_PAGEDOWN => Engine.Key.PageDown,
        _ => Engine.Key.Unknown,
    };

    /// <summary>The command key of a Mac does what Control does elsewhere.</summary>
    public static KeyModifiers Modifiers(SDL_Keymod held) =>
        (Has(held, SDL_Keymod.SDL_KMOD_SHIFT) ? KeyModifiers.Shift : 0) |
        (Has(held, SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI) ? KeyModifiers.Control : 0) |
        (Has(held, SDL_Keymod.SDL_KMOD_ALT) ? KeyModifiers.Alt : 0);

    /// <summary>
    /// One shared bit is enough: SDL's masks join left and right keys, so either Shift counts.
    /// </summary>
    private static bool Has(SDL_Keymod held, SDL_Keymod any) => (held & any) != 0;
}
