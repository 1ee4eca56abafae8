using System.Runtime.InteropServices;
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
        const uint ErrorIcon = 0x10;
        if (HasTerminal) return;
        if (OperatingSystem.IsWindows())
        {
            // SDL may be what is missing, as when the program is started from inside its zip file.
            MessageBox(0, text, title, ErrorIcon);
            return;
        }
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

    [DllImport("user32.dll", EntryPoint = "MessageBoxW", CharSet = CharSet.Unicode)]
    static extern int MessageBox(nint owner, string text, string title, uint kind);
}
