namespace Linxi.Game;

/// <summary>
/// An ally with a sniper rifle, who shoots less often than <see cref="GamePersonAR"/>. More power makes him faster and more
/// accurate.
/// </summary>
public sealed class GamePersonSR : GamePersonAR
{
    public float accurate { get; private set; } = 1;

    /// <summary>Extra seconds between shots, on top of the weapon's interval.</summary>
    public float shootDelay { get; private set; } = 0.5f;

    protected override float ScatterFactor => accurate;
    protected override float ShotDelay => shootDelay;

    public override void SetWeapon(string weaponName, int power)
    {
        base.SetWeapon(weaponName, power);
        shootDelay = Math.Max(0, (1500 - power) / 1500f);
        accurate = Math.Max(0, (2000 - power) / 1000f);
    }
}
