namespace Linxi.Game;

/// <summary>The class of a weapon. Missions ask for a class by these names.</summary>
public enum GunType
{
    Pistol,
    Rifle,
    Shotgun,
    Sniper,
    Special,

    /// <summary>Not a known weapon.</summary>
    Error,
}
