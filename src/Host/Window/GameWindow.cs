using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Linxi.Host;

/// <summary>The window with its OpenGL context and its devices. It needs a running engine, for the shaders are content.</summary>
public sealed unsafe class GameWindow : IDisposable
{
    const int SmallestWidth = 640, SmallestHeight = 400;

    // In a narrower window the screens would lose their sides.
    const float Narrowest = 4 / 3f, Widest = 4;

    readonly SDL_Window* window;
    readonly SDL_GLContextState* context;
    readonly GraphicsCard card;
    readonly FramePainter painter;
    readonly Devices devices;

    public GameWindow(WindowOptions options)
    {
        var (title, width, height) = options;
        ProcessMemory.KeepTight();
        if (options.Unseen && OperatingSystem.IsLinux()) SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw WindowFailure.Explain(SDL_GetError());
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, (int)SDL_GLContextFlag.SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);

        // A picture has the size that was asked for, however dense the display is.
        var kind = options.Unseen ? SDL_WindowFlags.SDL_WINDOW_HIDDEN : SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        var flags = kind | SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE;
        window = SDL_CreateWindow(title, width, height, flags);
        context = window == null ? null : SDL_GL_CreateContext(window);
        if (context == null) throw WindowFailure.Explain(SDL_GetError());
        SDL_SetWindowMinimumSize(window, Math.Min(width, SmallestWidth), Math.Min(height, SmallestHeight));
        SDL_SetWindowAspectRatio(window, Math.Min((float)width / height, Narrowest), Math.Max((float)width / height, Widest));

        card = new GraphicsCard(GL.GetApi(name => SDL_GL_GetProcAddress(name)), options.Quality);
        SDL_GL_SetSwapInterval(card.IsSoftware ? 0 : 1);
        Graphics.Painter = painter = new FramePainter(card);
        devices = new Devices(window);
        FollowSize();
        Log.Info($"Drawing with {card.Name}, quality {card.Quality}");
    }

    /// <summary>The system's preferred language, as a code such as "en" or "zh".</summary>
    public static string SystemLanguage
    {
        get
        {
            var locales = SDL_GetPreferredLocales(null);
            string? language = locales == null || locales[0] == null ? null : PtrToStringUTF8(locales[0]->language);
            SDL_free(locales);
            return language ?? "en";
        }
    }

    public bool IsFullScreen
    {
        get => Has(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
        set => SDL_SetWindowFullscreen(window, value);
    }

    internal bool IsHidden => Has(SDL_WindowFlags.SDL_WINDOW_MINIMIZED);
    internal bool DrawsInSoftware => card.IsSoftware;
    internal GraphicsCard Card => card;

    internal TimeSpan RefreshInterval
    {
        get
        {
            var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
            return TimeSpan.FromSeconds(1 / (mode != null && mode->refresh_rate > 0 ? mode->refresh_rate : 60.0));
        }
    }

    /// <summary>Posts what the devices did since the last call, for the next step.</summary>
    public void TakeInput()
    {
        devices.Poll();
        if (devices.TakeFullScreenWish()) IsFullScreen = !IsFullScreen;
        FollowSize();
    }

    /// <summary>Draws all cameras and waits until that is done. The picture can be read back until it is presented.</summary>
    public void Draw(float blend = 1)
    {
        painter.Draw(blend);
        card.Gl.Finish();
    }

    public void Present() => SDL_GL_SwapWindow(window);

    public void Dispose()
    {
        Graphics.Painter = null;
        painter.Dispose();
        card.Dispose();
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
        SDL_Quit();
    }

    // The system's own sleep is too coarse to hold a frame rate.
    internal void Wait(TimeSpan time) => SDL_DelayPrecise((ulong)time.TotalNanoseconds);

    bool Has(SDL_WindowFlags flag) => (SDL_GetWindowFlags(window) & flag) != 0;

    void FollowSize()
    {
        int width, height;
        if (SDL_GetWindowSizeInPixels(window, &width, &height)) Screen.Resize(width, height);
    }
}
