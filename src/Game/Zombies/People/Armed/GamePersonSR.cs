namespace Linxi.Game;

/// <summary>An ally with a sniper rifle: slower than <see cref="GamePersonAR"/>, and surer the higher his power.</summary>
public sealed class GamePersonSR : GamePersonAR
{
    public float accurate { get; private set; } = 1;

    /// <summary>Seconds that he takes longer than his weapon.</summary>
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
