namespace Linxi.Game;

/// <summary>The lure of a car whose alarm is on: zombies may strike it for ever.</summary>
public sealed class ZombieTargetCarNoHp : ZombieTarget
{
    // Zombies stop well short of their goal. Aimed this far under the paint, their hands come down on it;
    // past the middle, their way would lead round to the other side.
    const float Depth = 1.4f;

    public override void Hit(float dmg) { }

    public override Vector3 PointFor(Vector3 striker) =>
        Owner.Get<NavObstacle>()?.Nearest(striker) is { } side ? side + (side - striker).Normalized * Depth : Owner.Position;

    protected override void Started() => targets.Add(this);
}
