namespace Linxi.Host;

/// <summary>Turns SDL's errors into advice for the player.</summary>
static class WindowFailure
{
    // All at once, for SDL asks for one after the other, and without the last it can't capture the mouse.
    const string Libraries = "libgl1 libegl1 libxi6";

    static readonly (string Error, string Advice, string Chinese)[] Known =
    [
        ("No available video device", "There is no display: start the game on a desktop, or set SDL_VIDEO_DRIVER=offscreen.",
            "没有显示器：请在桌面环境中启动游戏。"),
        ("Could not load EGL", $"The EGL library is missing (on Debian: apt install {Libraries}).", "缺少 EGL 库。"),
        ("valid EGL device", "There is no graphics driver (on Debian: apt install libgl1-mesa-dri libegl-mesa0).", "缺少显卡驱动。"),
        ("OpenGL / GLES library", $"The OpenGL library is missing (on Debian: apt install {Libraries}).", "缺少 OpenGL 库。"),
        ("libGL", $"The OpenGL library is missing (on Debian: apt install {Libraries}).", "缺少 OpenGL 库。"),
    ];

    public static StartFailure Explain(string? error)
    {
        var (_, advice, chinese) = Known.FirstOrDefault(known => error?.Contains(known.Error) == true);
        return advice != null
            ? new(advice, chinese)
            : new($"No window with OpenGL 3.3 could be opened; a newer graphics driver may help ({error}).",
                "无法打开支持 OpenGL 3.3 的窗口，请尝试更新显卡驱动。");
    }
}
