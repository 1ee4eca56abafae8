namespace Linxi.Game;

/// <summary>Hands the presses and drags on its widget to whoever asks for them.</summary>
public sealed class GameCameraTouchPad : Component, IWidgetListener
{
    /// <summary>Drags come out in the units of the captured mouse.</summary>
    public const float DragFactor = 0.75f;

    public event Action? onDown, onUp;
    public event Action<Vector2>? onDrag;

    public void OnPress(bool isDown) => (isDown ? onDown : onUp)?.Invoke();

    public void OnDrag(Vector2 delta) => onDrag?.Invoke(delta * DragFactor);
}
