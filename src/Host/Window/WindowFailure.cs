namespace Linxi.Host;

/// <summary>Turns SDL's errors into advice for the player.</summary>
static class WindowFailure
{
    static readonly (string Error, string Advice)[] Known =
    [
        ("No available video device", "There is no display: start the game on a desktop, or set SDL_VIDEO_DRIVER=offscreen."),
        ("Could not load EGL", "The EGL library is missing (on Debian: apt install libegl1)."),
        ("valid EGL device", "There is no graphics driver (on Debian: apt install libgl1-mesa-dri libegl-mesa0)."),
        ("OpenGL / GLES library", "The OpenGL library is missing (on Debian: apt install libgl1)."),
        ("libGL", "The OpenGL library is missing (on Debian: apt install libgl1)."),
    ];

    public static StartFailure Explain(string? error) => new(
        Known.FirstOrDefault(known => error?.Contains(known.Error) == true).Advice
        ?? $"No window with OpenGL 3.3 could be opened; a newer graphics driver may help ({error}).");
}
