using SDL;
using static SDL.SDL3;

namespace Linxi.Host;

/// <summary>The system's own message box, for when the game has no window to say it in.</summary>
public static class SystemDialog
{
    static bool HasTerminal => !Console.IsInputRedirected || !Console.IsOutputRedirected || !Console.IsErrorRedirected;

    /// <summary>Does nothing without a display, or for a player who started the game in a terminal and reads it there.</summary>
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
