namespace Linxi.Game;

/// <summary>Takes away widgets while the player aims, since they could cover what he aims at.</summary>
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
