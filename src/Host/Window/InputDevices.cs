/*
 * Feeds the input queue from SDL: keys, text, mouse, fingers, gamepads and changes of the window's
 * state. A poll first brings SDL in line with the game's requests for mouse capture, text input
 * and the caret's place, then handles all waiting events. Handle dispatches by type, and the Post
 * methods convert units and directions to pixels with y up. GameWindow polls and then takes the
 * full-screen toggle, which is remembered here instead of being queued.
 */
using SDL;
using static SDL.SDL_EventType;
using static SDL.SDL3;

namespace Linxi.Host;

/// <summary>Translates SDL's keyboard, mouse, touch and gamepad events for the input queue.</summary>
sealed unsafe class InputDevices
{
    readonly SDL_Window* window;
    /// <summary>
    /// Captured and typing are the requests last applied; they also decide whether movement is
    /// relative and whether Ctrl+V pastes.
    /// </summary>
    bool captured, typing, togglesFullScreen;
    Rect caret;

    public InputDevices(SDL_Window* window)
    {
        this.window = window;

        // Otherwise every touch would also arrive as a mouse event.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD)) Log.Info($"No gamepads: {SDL_GetError()}");
    }

    public void Poll()
    {
        ApplyRequests();
        SDL_Event sdlEvent;
        while (SDL_PollEvent(&sdlEvent))
            Handle(sdlEvent);
    }

    /// <summary>Whether F11 or Alt+Enter was pressed since the last call.</summary>
    public bool TakeFullScreenToggle() => Interlocked.Exchange(ref togglesFullScreen, false);

    static void Post(Key key, bool down)
    {
        // Keys without a counterpart in the game come as None and are dropped here.
        if (key != Key.None) Input.Post(down ? InputEvent.Down(key) : InputEvent.Up(key));
    }

    /// <summary>
    /// Fractions from the top left become pixels from the bottom left, so a finger at y 0.25 in a
    /// height of 600 is at 450.
    /// </summary>
    static void Post(InputKind kind, in SDL_TouchFingerEvent finger) =>
        Input.Post(InputEvent.Touch(kind, (int)finger.fingerID, new Vector2(finger.x, 1 - finger.y) * Screen.Size));

    static void Post(in SDL_GamepadAxisEvent motion)
    {
        var axis = (PadAxis)motion.axis;
        // Dividing by 32767 takes the lowest value, -32768, slightly past -1, so it is clamped.
        // Upward on a stick is negative in SDL and positive in the queue.
        float value = Math.Max(motion.value / (float)short.MaxValue, -1);
        if (Enum.IsDefined(axis)) Input.Post(InputEvent.Axis(axis, axis is PadAxis.LeftY or PadAxis.RightY ? -value : value));
    }

    void ApplyRequests()
    {
        // Remembered before the attempt, so a refused capture is not tried again until the request
        // changes.
        if (captured != Input.MouseCaptured) Capture(captured = Input.MouseCaptured);
        if (Input.WantsText && caret != Input.Caret) MoveInputMethod(caret = Input.Caret);
        if (typing == Input.WantsText) return;
        typing = Input.WantsText;
        if (typing) SDL_StartTextInput(window);
        else SDL_StopTextInput(window);
    }

    void Capture(bool on)
    {
        // Only a window with the keyboard focus may move the pointer; otherwise it would be pulled
        // away from another program.
        if (on && SDL_GetKeyboardFocus() == window && SDL_GetMouseFocus() != window) FetchPointer();
        if (!SDL_SetWindowRelativeMouseMode(window, on)) Log.Info($"The mouse cannot be captured: {SDL_GetError()}");
    }

    // The mouse cannot be captured while its pointer is outside the window, where the player may have left it during loading.
    void FetchPointer()
    {
        // Warping takes window units, not pixels, so the size is asked for in the same units: 1280
        // by 720 puts the pointer at (640, 360).
        int width, height;
        if (SDL_GetWindowSize(window, &width, &height)) SDL_WarpMouseInWindow(window, width / 2f, height / 2f);
    }

    void MoveInputMethod(Rect line)
    {
        // The caret is in pixels with y up, while SDL wants window units from the top. With a
        // height of 900 and a density of 1.5, an upper edge at 750 becomes 100.
        var topLeft = new Vector2(line.Min.X, Screen.Height - line.Max.Y) / SDL_GetWindowPixelDensity(window);
        float height = line.Size.Y / SDL_GetWindowPixelDensity(window);
        var area = new SDL_Rect { x = (int)topLeft.X, y = (int)topLeft.Y, w = 1, h = (int)height };
        SDL_SetTextInputArea(window, &area, 0);
    }

    void Handle(in SDL_Event sdlEvent)
    {
        switch (sdlEvent.Type)
        {
            case SDL_EVENT_KEY_DOWN or SDL_EVENT_KEY_UP: Handle(sdlEvent.key); break;
            case SDL_EVENT_TEXT_INPUT: Input.Post(InputEvent.Typed(sdlEvent.text.GetText() ?? "")); break;
            case SDL_EVENT_TEXT_EDITING: Input.Post(new(InputKind.Composition, Text: sdlEvent.edit.GetText() ?? "")); break;
            case SDL_EVENT_MOUSE_MOTION: Handle(sdlEvent.motion); break;
            case SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EVENT_MOUSE_BUTTON_UP: Handle(sdlEvent.button); break;
            case SDL_EVENT_MOUSE_WHEEL: Input.Post(InputEvent.Wheel(sdlEvent.wheel.y)); break;
            case SDL_EVENT_FINGER_DOWN: Post(InputKind.TouchDown, sdlEvent.tfinger); break;
            case SDL_EVENT_FINGER_MOTION: Post(InputKind.TouchMoved, sdlEvent.tfinger); break;
            // Cancelling ends a touch like lifting the finger, so that none stays down.
            case SDL_EVENT_FINGER_UP or SDL_EVENT_FINGER_CANCELED: Post(InputKind.TouchUp, sdlEvent.tfinger); break;
            case SDL_EVENT_GAMEPAD_ADDED: SDL_OpenGamepad(sdlEvent.gdevice.which); break;
            // The event carries an ID, but closing needs the handle that opening created.
            case SDL_EVENT_GAMEPAD_REMOVED: SDL_CloseGamepad(SDL_GetGamepadFromID(sdlEvent.gdevice.which)); break;
            case SDL_EVENT_GAMEPAD_AXIS_MOTION: Post(sdlEvent.gaxis); break;
            case SDL_EVENT_GAMEPAD_BUTTON_DOWN or SDL_EVENT_GAMEPAD_BUTTON_UP:
                Post(KeyMap.Of(sdlEvent.gbutton.Button), sdlEvent.gbutton.down);
                break;
            case SDL_EVENT_WINDOW_FOCUS_LOST: Input.Post(new(InputKind.FocusLost)); break;
            case SDL_EVENT_WINDOW_FOCUS_GAINED: Input.Post(new(InputKind.FocusGained)); break;
            case SDL_EVENT_WINDOW_MINIMIZED: Input.Post(new(InputKind.Minimised)); break;
            case SDL_EVENT_WINDOW_RESTORED: Input.Post(new(InputKind.Restored)); break;
            case SDL_EVENT_QUIT: Input.Post(new(InputKind.CloseAsked)); break;
        }
    }

    void Handle(in SDL_KeyboardEvent stroke)
    {
        var key = KeyMap.Of(stroke.scancode, stroke.key);
        bool isFirstPress = stroke.down && !stroke.repeat;
        bool alt = (stroke.mod & SDL_Keymod.SDL_KMOD_ALT) != 0;
        bool command = (stroke.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0;
        // A held shortcut repeats, but only the first press sets the toggle. The or keeps an
        // earlier press that has not been taken yet.
        if (stroke.down && (key == Key.F11 || key == Key.Enter && alt)) togglesFullScreen |= isFirstPress;
        else if (isFirstPress && typing && command && key == Key.V) Input.Post(InputEvent.Typed(SDL_GetClipboardText() ?? ""));
        else Post(key, stroke.down);
    }

    void Handle(in SDL_MouseMotionEvent motion)
    {
        // A captured pointer has no useful position, so only its movement is sent, with y turned
        // upward.
        if (captured) Input.Post(InputEvent.MouseMoved(new(motion.xrel, -motion.yrel)));
        else PostMousePosition(motion.x, motion.y);
    }

    void Handle(in SDL_MouseButtonEvent button)
    {
        // Queued before the button, so that a click applies where it was made even if no movement
        // came before it.
        if (!captured) PostMousePosition(button.x, button.y);
        Post(KeyMap.Of(button.Button), button.down);
    }

    void PostMousePosition(float x, float y)
    {
        // Mouse positions are in window units: at density 2 and a height of 1200, y 100 becomes
        // 1000.
        float density = SDL_GetWindowPixelDensity(window);
        Input.Post(InputEvent.MouseAt(new(x * density, Screen.Height - y * density)));
    }
}
