namespace Linxi.Game;

/// <summary>Announces a weapon package when its button opens the arsenal.</summary>
public sealed class ArsenalPromotion : Component
{
    protected override void Created() =>
        Owner.Require<Button>().Clicked += () => SaleDesk.Announce(NewPromotion.LaunchWeaponMenuSales());
}
