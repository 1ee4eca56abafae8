namespace Linxi.Game;

/// <summary>Hands the presses and drags on its widget to whoever asks for them.</summary>
public sealed class GameCameraTouchPad : Component, IWidgetListener
{
    /// <summary>Drags come out in the units of the captured mouse.</summary>
    public const float DragFactor = 0.75f;

    /// <summary>Told the place in the window, in pixels.</summary>
    public event Action<Vector2>? onDown, onUp;

    public event Action<Vector2>? onDrag;

    public void OnPress(bool isDown) =>
        (isDown ? onDown : onUp)?.Invoke(InterfaceCamera.ToPixels(WidgetInput.PointerIn(Owner.GetAbove<Canvas>()!.Owner)));

    public void OnDrag(Vector2 delta) => onDrag?.Invoke(delta * DragFactor);
}
