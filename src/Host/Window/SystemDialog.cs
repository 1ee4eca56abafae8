using SDL;
using static SDL.SDL3;

namespace Linxi.Host;

/// <summary>Shows the system's own message box when the game has no window for a message.</summary>
public static class SystemDialog
{
    static bool HasTerminal => !Console.IsInputRedirected || !Console.IsOutputRedirected || !Console.IsErrorRedirected;

    /// <summary>
    /// Shows an error. Does nothing without a display, or if the game was started in a terminal, where the player can read it.
    /// </summary>
    public static unsafe void ShowError(string title, string text)
    {
        if (HasTerminal) return;
        try
        {
            if (SDL_GetHint(SDL_HINT_VIDEO_DRIVER) != "offscreen")
                SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);
        }
        catch (DllNotFoundException)
        {
            // The missing library may be this one.
        }
    }
}
