namespace Linxi.Game;

/// <summary>Raises events for presses and drags on its widget.</summary>
public sealed class GameCameraTouchPad : Component, IWidgetListener
{
    /// <summary>Converts drags to the units of the captured mouse.</summary>
    public const float DragFactor = 0.75f;

    /// <summary>Called with the position in the window, in pixels.</summary>
    public event Action<Vector2>? onDown, onUp;

    public event Action<Vector2>? onDrag;

    public void OnPress(bool isDown) =>
        (isDown ? onDown : onUp)?.Invoke(UICamera.ToPixels(WidgetInput.PointerIn(Owner.GetAbove<Canvas>()!.Owner)));

    public void OnDrag(Vector2 delta) => onDrag?.Invoke(delta * DragFactor);
}
