namespace Linxi.Game;

/// <summary>The six parts of a weapon that can be upgraded.</summary>
public enum GunAccessType
{
    Stock,
    Muzzle,
    Ammo,
    Barrel,
    Scope,
    Clip,
}
