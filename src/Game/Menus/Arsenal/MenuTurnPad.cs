namespace Linxi.Game;

/// <summary>The area of the first page in which a drag turns the weapon, and a click brings it closer.</summary>
public sealed class MenuTurnPad : Component, IWidgetListener
{
    public void OnDrag(Vector2 delta) => MenuFirstpage.Turntable?.Drag(delta);

    public void OnClick() => Owner.GetAbove<MenuFirstpage>()!.ToggleView();
}
