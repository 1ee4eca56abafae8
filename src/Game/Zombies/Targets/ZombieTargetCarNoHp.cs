namespace Linxi.Game;

/// <summary>The lure of a car whose alarm is on: zombies may strike it for ever.</summary>
public sealed class ZombieTargetCarNoHp : ZombieTarget
{
    public override void Hit(float dmg)
    {
    }

    protected override void Started() => targets.Add(this);
}
