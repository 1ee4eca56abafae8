using SDL;
using static SDL.SDL3;

namespace Linxi.Host;

/// <summary>Places a new window in the middle of its display, where its frame and title bar fit as well.</summary>
static unsafe class WindowPlacement
{
    /// <param name="width">The size in pixels of an unscaled display.</param>
    public static void Show(SDL_Window* window, int width, int height)
    {
        Fit(window, width, height);
        SDL_ShowWindow(window);
        SDL_SyncWindow(window);

        // On X11 the frame is only known now.
        Fit(window, width, height);
    }

    static void Fit(SDL_Window* window, int width, int height)
    {
        var display = SDL_GetDisplayForWindow(window);
        SDL_Rect usable;
        int top, left, bottom, right;
        if (!SDL_GetDisplayUsableBounds(display, &usable)) return;
        if (!SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right)) top = left = bottom = right = 0;
        var (freeWidth, freeHeight) = (usable.w - left - right, usable.h - top - bottom);

        // On a desktop scaled to 200 %, a window of this many pixels would be tiny.
        float scale = Math.Max(1, SDL_GetDisplayContentScale(display));
        scale = Math.Min(scale, Math.Min(freeWidth / (float)width, freeHeight / (float)height));
        var (fitWidth, fitHeight) = ((int)(width * scale), (int)(height * scale));
        SDL_SetWindowSize(window, fitWidth, fitHeight);
        SDL_SetWindowPosition(window, usable.x + left + (freeWidth - fitWidth) / 2, usable.y + top + (freeHeight - fitHeight) / 2);
    }
}
