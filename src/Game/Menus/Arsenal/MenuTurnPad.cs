namespace Linxi.Game;

/// <summary>
/// The area in which dragging turns the model on the stage. On the first page, a click moves the camera closer.
/// </summary>
public sealed class MenuTurnPad : Component, IWidgetListener
{
    // A press that moves no further than this still counts as a click.
    const float ClickTremble = 5;

    Vector2 dragged;

    public void OnPress(bool isDown)
    {
        if (isDown) dragged = Vector2.Zero;
    }

    public void OnDrag(Vector2 delta)
    {
        dragged += delta;
        MenuTurntable.Current?.Drag(delta);
    }

    public void OnClick()
    {
        if (dragged.Length() <= ClickTremble) Owner.GetAbove<MenuFirstpage>()?.ToggleView();
    }
}
