namespace Linxi.Game;

/// <summary>Brings up a weapon package behind the button that leads to the arsenal.</summary>
public sealed class ArsenalPromotion : Component
{
    protected override void Created() =>
        Owner.Require<Button>().Clicked += () => SaleDesk.Announce(NewPromotion.LaunchWeaponMenuSales());
}
