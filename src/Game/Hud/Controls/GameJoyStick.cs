namespace Linxi.Game;

/// <summary>A virtual joystick, which appears where the touch pad is touched.</summary>
public sealed class GameJoyStick : Component
{
    const float Radius = 150, Opacity = 0.6f;

    public Sprite sprite;

    /// <summary>The length of the direction that <see cref="moveDelegate"/> gets.</summary>
    public float strength = 1;

    Vector2 center, offset;
    bool isDown;

    /// <summary>Called in every step of a touch, with the direction of the stick.</summary>
    public Action<Vector2>? moveDelegate { get; set; }

    public void InitByTouchPad(GameCameraTouchPad touchpad)
    {
        touchpad.onDown += OnDown;
        touchpad.onUp += _ => Press(false);
        touchpad.onDrag += OnDrag;
        Press(false);
        Owner.Active = true;
    }

    protected override void Step()
    {
        if (isDown && offset != Vector2.Zero) moveDelegate?.Invoke(Vector2.Normalize(offset) * strength);
    }

    void OnDown(Vector2 pixels)
    {
        center = UICamera.FromPixels(pixels);
        Press(true);
        OnDrag(Vector2.Zero);
    }

    void OnDrag(Vector2 delta)
    {
        offset += delta / GameCameraTouchPad.DragFactor;
        if (offset.Length() > Radius) offset = Vector2.Normalize(offset) * Radius;
        Owner.LocalPosition = new Vector3(center + offset, 0);
    }

    void Press(bool isPressed)
    {
        isDown = isPressed;
        offset = Vector2.Zero;
        sprite.Alpha = isPressed ? Opacity : 0;
    }
}
