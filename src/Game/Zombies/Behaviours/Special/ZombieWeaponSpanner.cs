namespace Linxi.Game;

/// <summary>A mechanic with a spanner as long as an arm.</summary>
public sealed class ZombieWeaponSpanner : ZombieWeapon
{
    protected override string WeaponTemplate => "Zombie/Add/Spanner";
}
