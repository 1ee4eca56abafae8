namespace Linxi.Host;

public enum InputKind
{
    Down, Up, MouseAt, MouseMoved, Wheel, TouchDown, TouchMoved, TouchUp, Axis, Text, Composition,
    FocusLost, FocusGained, Minimised, Restored, CloseAsked,
}

/// <summary>An event from a device, a test or a bot. Positions are in pixels from the window's lower left.</summary>
/// <param name="Id">The finger or the gamepad axis.</param>
public readonly record struct InputEvent(
    InputKind Kind, Key Key = Key.None, Vector2 Value = default, int Id = 0, string Text = "")
{
    public static InputEvent Down(Key key) => new(InputKind.Down, key);

    public static InputEvent Up(Key key) => new(InputKind.Up, key);

    /// <summary>The absolute position of the mouse while it is not captured.</summary>
    public static InputEvent MouseAt(Vector2 position) => new(InputKind.MouseAt, Value: position);

    /// <summary>A relative movement in mouse counts, y up.</summary>
    public static InputEvent MouseMoved(Vector2 counts) => new(InputKind.MouseMoved, Value: counts);

    /// <summary>A turn of the mouse wheel. Positive notches roll away from the player.</summary>
    public static InputEvent Wheel(float notches) => new(InputKind.Wheel, Value: new(0, notches));

    public static InputEvent Touch(InputKind kind, int finger, Vector2 position) => new(kind, Value: position, Id: finger);

    public static InputEvent Axis(PadAxis axis, float value) => new(InputKind.Axis, Value: new(value, 0), Id: (int)axis);

    /// <summary>Text that was typed, pasted or confirmed in the input method.</summary>
    public static InputEvent Typed(string text) => new(InputKind.Text, Text: text);
}
