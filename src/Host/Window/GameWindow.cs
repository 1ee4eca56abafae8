using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Linxi.Host;

/// <summary>The window with its OpenGL context and input devices. It needs a running engine, for shaders are content.</summary>
public sealed unsafe class GameWindow : IDisposable
{
    const int MinWidth = 640, MinHeight = 400;

    // The UI is laid out for at least this aspect ratio.
    const float MinAspect = 4 / 3f, MaxAspect = 4;

    readonly SDL_Window* window;
    readonly SDL_GLContextState* context;
    readonly GraphicsDevice device;
    readonly FrameRenderer renderer;
    readonly InputDevices inputDevices;
    readonly GpuTimer? gpuTimer;
    readonly bool isQualityChosen;
    readonly GCHandle self;
    bool isPolling;

    public GameWindow(WindowOptions options)
    {
        var (title, width, height) = options;
        ProcessMemory.Configure();
        SystemLocale.Apply();
        if (options.Hidden && OperatingSystem.IsLinux()) SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw WindowFailure.Explain(SDL_GetError());
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, (int)SDL_GLContextFlag.SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);

        // A hidden window renders at the requested size, whatever the display's pixel density.
        var density = options.Hidden ? 0 : SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        var flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        window = SDL_CreateWindow(title, width, height, flags | density);
        context = window == null ? null : SDL_GL_CreateContext(window);
        if (context == null) throw WindowFailure.Explain(SDL_GetError());
        if (!options.Hidden) WindowPlacement.Show(window, width, height);
        SDL_SetWindowMinimumSize(window, Math.Min(width, MinWidth), Math.Min(height, MinHeight));
        SDL_SetWindowAspectRatio(window, Math.Min((float)width / height, MinAspect), Math.Max((float)width / height, MaxAspect));

        device = new GraphicsDevice(GL.GetApi(name => SDL_GL_GetProcAddress(name)), options.Quality);
        SDL_GL_SetSwapInterval(device.IsSoftware ? 0 : 1);
        gpuTimer = device.IsSoftware ? null : new(device.Gl);
        isQualityChosen = options.Quality != null;
        Graphics.Renderer = renderer = new FrameRenderer(device);
        inputDevices = new InputDevices(window);
        self = GCHandle.Alloc(this);
        SDL_AddEventWatch(&Watch, GCHandle.ToIntPtr(self));
        UpdateSize();
        Log.Info($"Drawing with {device.Name}, quality {device.Quality}");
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
        get => HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
        set => SDL_SetWindowFullscreen(window, value);
    }

    public string Title { set => SDL_SetWindowTitle(window, value); }

    /// <summary>The path of the window's icon, a PNG file.</summary>
    public string Icon
    {
        set
        {
            var picture = SDL_LoadPNG(value);
            SDL_SetWindowIcon(window, picture);
            SDL_DestroySurface(picture);
        }
    }

    /// <summary>
    /// Raised for each frame that is due while the player drags or resizes the window, during which some systems don't return from
    /// polling the input.
    /// </summary>
    internal event Action? Dragged;

    internal bool IsHidden => HasFlag(SDL_WindowFlags.SDL_WINDOW_MINIMIZED);
    internal bool DrawsInSoftware => device.IsSoftware;
    internal TimeSpan GpuTime => gpuTimer?.Elapsed ?? TimeSpan.Zero;
    internal GraphicsDevice Device => device;

    internal TimeSpan RefreshInterval
    {
        get
        {
            var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
            return TimeSpan.FromSeconds(1 / (mode != null && mode->refresh_rate > 0 ? mode->refresh_rate : 60.0));
        }
    }

    public void Resize(int width, int height)
    {
        SDL_SetWindowSize(window, width, height);
        UpdateSize();
    }

    /// <summary>Queues the input since the last call for the next step.</summary>
    public void PollInput()
    {
        isPolling = true;
        inputDevices.Poll();
        isPolling = false;
        if (inputDevices.TakeFullScreenToggle()) IsFullScreen = !IsFullScreen;
        UpdateSize();
    }

    /// <summary>Renders a frame. It can be read back until it is presented.</summary>
    public void Draw(float interpolation = 1)
    {
        gpuTimer?.Begin();
        renderer.Draw(interpolation);
        gpuTimer?.End();

        // Otherwise the software rasterizer would still be working during the next step, and the frame couldn't be timed.
        if (device.IsSoftware) device.Gl.Finish();
    }

    public void Present() => SDL_GL_SwapWindow(window);

    /// <summary>Marks the window for the player's attention, until he returns to it.</summary>
    public void AskForAttention() => SDL_FlashWindow(window, SDL_FlashOperation.SDL_FLASH_UNTIL_FOCUSED);

    /// <summary>Opens a page, or a new mail, in the program that the system has for it.</summary>
    public static bool OpenAddress(string address) => SDL_OpenURL(address);

    /// <summary>Puts a text on the clipboard.</summary>
    public static bool CopyText(string text) => SDL_SetClipboardText(text);

    public void Dispose()
    {
        SDL_RemoveEventWatch(&Watch, GCHandle.ToIntPtr(self));
        self.Free();
        Graphics.Renderer = null;
        gpuTimer?.Dispose();
        renderer.Dispose();
        device.Dispose();
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
        SDL_Quit();
    }

    /// <summary>Lowers the quality for a slow GPU. False if it is low already, or if the player chose it.</summary>
    internal bool LowerQuality()
    {
        if (isQualityChosen || device.Quality == GraphicsQuality.Plain) return false;
        Log.Info("The GPU is too slow for fine quality");
        device.LowerQuality();
        return true;
    }

    // The system's sleep is too coarse to hold a frame rate.
    internal void Wait(TimeSpan time) => SDL_DelayPrecise((ulong)time.TotalNanoseconds);

    bool HasFlag(SDL_WindowFlags flag) => (SDL_GetWindowFlags(window) & flag) != 0;

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool Watch(nint self, SDL_Event* sdlEvent)
    {
        const int WhileResizing = 1;
        if (sdlEvent->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && sdlEvent->window.data1 == WhileResizing)
            ((GameWindow)GCHandle.FromIntPtr(self).Target!).DrawWhileDragged();
        return true;
    }

    void DrawWhileDragged()
    {
        // The event also comes when the game itself changes its window, in the middle of a step.
        if (!isPolling) return;
        isPolling = false;
        UpdateSize();
        Dragged?.Invoke();
        isPolling = true;
    }

    void UpdateSize()
    {
        int width, height;
        if (SDL_GetWindowSizeInPixels(window, &width, &height)) Screen.Resize(width, height);
    }
}
