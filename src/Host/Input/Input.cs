namespace Linxi.Host;

/// <summary>The state of all input devices. Events are queued between steps and applied at the start of the next one.</summary>
public static class Input
{
    /// <summary>The captured mouse moves in units of a screen 854 wide, whatever the window's size.</summary>
    public const float UnitsPerCount = 854f / 1280;

    static readonly List<InputEvent> queue = [], current = [];
    static readonly HashSet<Key> held = [], pressed = [], released = [];
    static readonly Dictionary<int, Vector2> fingers = [];
    static readonly float[] axes = new float[Enum.GetValues<PadAxis>().Length];

    /// <summary>The events of this step in their order. Posting them again in the same steps replays a run.</summary>
    public static ReadOnlyList<InputEvent> Events => new(current);

    /// <summary>Whether the game wants to capture the mouse. The window follows if it can.</summary>
    public static bool MouseCaptured { get; set; }

    /// <summary>Whether a text field has the focus, for which the window enables the input method.</summary>
    public static bool WantsText { get; set; }

    /// <summary>The text cursor in window pixels: the input method shows its candidates beside it.</summary>
    public static Rect Caret { get; set; }

    public static Vector2 MousePosition { get; private set; }

    /// <summary>The movement of the captured mouse in this step, y up.</summary>
    public static Vector2 MouseMovement { get; private set; }

    public static float Wheel { get; private set; }
    public static bool HasFocus { get; private set; } = true;
    public static IReadOnlyDictionary<int, Vector2> Touches => fingers;

    public static void Post(InputEvent input) => queue.Add(input);

    public static bool IsDown(Key key) => held.Contains(key);

    public static bool WentDown(Key key) => pressed.Contains(key);

    public static bool WentUp(Key key) => released.Contains(key);

    public static float Axis(PadAxis axis) => axes[(int)axis];

    /// <summary>Whether this step brought an event of a kind, such as the loss of focus.</summary>
    public static bool Happened(InputKind kind)
    {
        foreach (var input in current)
            if (input.Kind == kind) return true;
        return false;
    }

    internal static void Step()
    {
        current.Clear();
        pressed.Clear();
        released.Clear();
        MouseMovement = Vector2.Zero;
        Wheel = 0;
        foreach (var input in queue)
            Apply(input);
        queue.Clear();
    }

    static void Apply(InputEvent input)
    {
        switch (input.Kind)
        {
            case InputKind.Down when held.Add(input.Key): pressed.Add(input.Key); break;
            case InputKind.Up when held.Remove(input.Key): released.Add(input.Key); break;
            case InputKind.MouseAt: MousePosition = input.Value; break;
            case InputKind.MouseMoved when MouseCaptured: MouseMovement += input.Value * UnitsPerCount; break;
            case InputKind.Wheel: Wheel += input.Value.Y; break;
            case InputKind.TouchDown or InputKind.TouchMoved: fingers[input.Id] = input.Value; break;
            case InputKind.TouchUp: fingers.Remove(input.Id); break;
            case InputKind.Axis: axes[input.Id] = input.Value.X; break;
            case InputKind.FocusLost: LoseFocus(); break;
            case InputKind.FocusGained: HasFocus = true; break;
            case InputKind.CloseAsked: Engine.Quit(); break;
        }
        current.Add(input);
    }

    static void LoseFocus()
    {
        foreach (var key in held.Order().ToArray())
            Apply(InputEvent.Up(key));
        foreach (var (finger, position) in fingers.ToArray())
            Apply(InputEvent.Touch(InputKind.TouchUp, finger, position));
        Array.Clear(axes);
        HasFocus = false;
    }
}
