namespace Linxi.Game;

/// <summary>Hides widgets while the player aims, since they could cover his target.</summary>
public sealed class HiddenInSights : Component
{
    public Widget[] widgets = [];

    protected override void Step()
    {
        bool isAiming = GameWeapon.Current is { isAimed: true };
        foreach (var widget in widgets)
            widget.On = !isAiming;
    }
}
