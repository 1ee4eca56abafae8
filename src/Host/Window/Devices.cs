/*
 * Turns SDL's events into entries of the input queue, with positions in pixels and y up. Poll
 * first passes on what the game asks of the system, mouse capture and text input, then drains
 * SDL's queue through the Take overloads, which translate and post each event. That order matters
 * because the capture and typing state decides how mouse movement and Ctrl+V are read. The
 * full-screen shortcut is not posted but kept until the owner collects it.
 */
using SDL;
using static SDL.SDL_EventType;
using static SDL.SDL3;

namespace Linxi.Host;

/// <summary>Posts what keyboard, mouse, fingers and gamepads do to the same queue that tests and bots feed.</summary>
sealed unsafe class Devices
{
    readonly SDL_Window* window;
    /// <summary>
    /// The first two and the caret hold what was last passed to SDL, so that it is called only on a
    /// change.
    /// </summary>
    bool captured, typing, wishesFullScreen;
    Area caret;

    public Devices(SDL_Window* window)
    {
        this.window = window;

        // A finger must not count as the mouse as well.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        // Without gamepads the other devices still work, so a failure is only logged.
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD)) Log.Info($"No gamepads: {SDL_GetError()}");
    }

    public void Poll()
    {
        FollowWishes();
        SDL_Event happened;
        while (SDL_PollEvent(&happened))
            Take(happened);
    }

    /// <summary>Whether F11 or Alt+Enter was pressed since the last call.</summary>
    public bool TakeFullScreenWish() => Interlocked.Exchange(ref wishesFullScreen, false);

    static void Post(Key key, bool down)
    {
        if (key != Key.None) Input.Post(down ? InputEvent.Down(key) : InputEvent.Up(key));
    }

    /// <summary>
    /// SDL gives fingers as fractions of the window from the top left: (0.25, 0.1) in 800 by 600
    /// pixels becomes (200, 540).
    /// </summary>
    static void Post(InputKind kind, in SDL_TouchFingerEvent finger) =>
        Input.Post(InputEvent.Touch(kind, (int)finger.fingerID, new Vector2(finger.x, 1 - finger.y) * Screen.Size));

    static void Post(in SDL_GamepadAxisEvent motion)
    {
        var axis = (PadAxis)motion.axis;
        // The range of a short is uneven: -32768 / 32767 is just below -1 and is cut to -1. SDL's
        // stick axes point down, hence the changed sign for y.
        float value = Math.Max(motion.value / (float)short.MaxValue, -1);
        if (Enum.IsDefined(axis)) Input.Post(InputEvent.Axis(axis, axis is PadAxis.LeftY or PadAxis.RightY ? -value : value));
    }

    void FollowWishes()
    {
        // The field is set even if SDL refuses, so a failure is logged once for each change and
        // not in every poll.
        if (captured != Input.MouseCaptured && !SDL_SetWindowRelativeMouseMode(window, captured = Input.MouseCaptured))
            Log.Info($"The mouse cannot be captured: {SDL_GetError()}");
        if (Input.WantsText && caret != Input.Caret) PlaceInputMethod(caret = Input.Caret);
        if (typing == Input.WantsText) return;
        typing = Input.WantsText;
        if (typing) SDL_StartTextInput(window);
        else SDL_StopTextInput(window);
    }

    void PlaceInputMethod(Area line)
    {
        // From pixels with y up to window units with y down: at density 2 and a height of 1200, a
        // line from y 960 to 1000 starts at 100 and is 20 high.
        var topLeft = new Vector2(line.Min.X, Screen.Height - line.Max.Y) / SDL_GetWindowPixelDensity(window);
        float height = line.Size.Y / SDL_GetWindowPixelDensity(window);
        var place = new SDL_Rect { x = (int)topLeft.X, y = (int)topLeft.Y, w = 1, h = (int)height };
        SDL_SetTextInputArea(window, &place, 0);
    }

    void Take(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EVENT_KEY_DOWN or SDL_EVENT_KEY_UP: Take(happened.key); break;
            case SDL_EVENT_TEXT_INPUT: Input.Post(InputEvent.Typed(happened.text.GetText() ?? "")); break;
            case SDL_EVENT_TEXT_EDITING: Input.Post(new(InputKind.Composition, Text: happened.edit.GetText() ?? "")); break;
            case SDL_EVENT_MOUSE_MOTION: Take(happened.motion); break;
            case SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EVENT_MOUSE_BUTTON_UP: Take(happened.button); break;
            case SDL_EVENT_MOUSE_WHEEL: Input.Post(InputEvent.Wheel(happened.wheel.y)); break;
            case SDL_EVENT_FINGER_DOWN: Post(InputKind.TouchDown, happened.tfinger); break;
            case SDL_EVENT_FINGER_MOTION: Post(InputKind.TouchMoved, happened.tfinger); break;
            // A cancelled finger counts as lifted, or its touch would never end.
            case SDL_EVENT_FINGER_UP or SDL_EVENT_FINGER_CANCELED: Post(InputKind.TouchUp, happened.tfinger); break;
            // SDL sends the buttons and axes of opened gamepads only.
            case SDL_EVENT_GAMEPAD_ADDED: SDL_OpenGamepad(happened.gdevice.which); break;
            case SDL_EVENT_GAMEPAD_REMOVED: SDL_CloseGamepad(SDL_GetGamepadFromID(happened.gdevice.which)); break;
            case SDL_EVENT_GAMEPAD_AXIS_MOTION: Post(happened.gaxis); break;
            case SDL_EVENT_GAMEPAD_BUTTON_DOWN or SDL_EVENT_GAMEPAD_BUTTON_UP:
                Post(KeyMap.Of(happened.gbutton.Button), happened.gbutton.down);
                break;
            case SDL_EVENT_WINDOW_FOCUS_LOST: Input.Post(new(InputKind.FocusLost)); break;
            case SDL_EVENT_WINDOW_FOCUS_GAINED: Input.Post(new(InputKind.FocusGained)); break;
            case SDL_EVENT_WINDOW_MINIMIZED: Input.Post(new(InputKind.Minimised)); break;
            case SDL_EVENT_QUIT: Input.Post(new(InputKind.CloseAsked)); break;
        }
    }

    void Take(in SDL_KeyboardEvent stroke)
    {
        var key = KeyMap.Of(stroke.scancode);
        bool fresh = stroke.down && !stroke.repeat;
        bool alt = (stroke.mod & SDL_Keymod.SDL_KMOD_ALT) != 0;
        bool command = (stroke.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0;
        // Repeats of the shortcut are swallowed without a new wish, so holding F11 toggles once.
        // The release is still posted as a key.
        if (stroke.down && (key == Key.F11 || key == Key.Enter && alt)) wishesFullScreen |= fresh;
        else if (fresh && typing && command && key == Key.V) Input.Post(InputEvent.Typed(SDL_GetClipboardText() ?? ""));
        else Post(key, stroke.down);
    }

    void Take(in SDL_MouseMotionEvent motion)
    {
        if (captured) Input.Post(InputEvent.MouseMoved(new(motion.xrel, -motion.yrel)));
        else PostPlace(motion.x, motion.y);
    }

    void Take(in SDL_MouseButtonEvent click)
    {
        // The position goes first, so that the press is queued after the place where it happened.
        if (!captured) PostPlace(click.x, click.y);
        Post(KeyMap.Of(click.Button), click.down);
    }

    void PostPlace(float x, float y)
    {
        float density = SDL_GetWindowPixelDensity(window);
        Input.Post(InputEvent.MouseAt(new(x * density, Screen.Height - y * density)));
    }
}
