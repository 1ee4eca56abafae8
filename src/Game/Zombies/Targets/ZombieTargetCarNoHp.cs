namespace Linxi.Game;

/// <summary>An indestructible target on a car whose alarm is on.</summary>
public sealed class ZombieTargetCarNoHp : ZombieTarget
{
    // Zombies stop at attack distance from their goal, so it lies inside the car for their hands to reach the body.
    // Beyond the car's centre line, their path would lead round to the other surface.
    const float GoalDepth = 1.4f;

    public override void Hit(float dmg) { }

    public override Vector3 PointFor(Vector3 attacker) =>
        Owner.Get<NavObstacle>()?.Nearest(attacker) is { } surface
            ? surface + (surface - attacker).Normalized * GoalDepth
            : Owner.Position;

    protected override void Started() => targets.Add(this);
}
