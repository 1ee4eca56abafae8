namespace Linxi.Game;

/// <summary>How the hero's allies find a zombie, turn to it and shoot.</summary>
public static class Marksmanship
{
    const float SightHeight = 3, ScatterDistance = 50;
    const float BulletRange = 1000, MissRange = 500;

    static LayerMask Walls => LayerMask.Of("Scene");
    static LayerMask All => LayerMask.Except("2DUI");

    /// <summary>The zombie with the highest worth among those in clear view of the muzzle.</summary>
    /// <param name="worth">Rates a living zombie, given its distance.</param>
    public static ZombieAbs? DetectZombie(Vector3 muzzle, Func<ZombieAbs, float, float> worth)
    {
        ZombieAbs? best = null;
        float highest = float.NegativeInfinity;
        foreach (var zombie in StgZombieBornDealer.zombies)
        {
            if (zombie.hp <= 0) continue;
            var toZombie = zombie.Owner.Position + new Vector3(0, SightHeight, 0) - muzzle;
            float distance = toZombie.Length(), value = worth(zombie, distance);
            if (value <= highest || Physics.Raycast(muzzle, toZombie, distance, Walls) != null) continue;
            (best, highest) = (zombie, value);
        }
        return best;
    }

    /// <summary>Turns a little towards the point, and returns the cosine of the angle by which it was missed before.</summary>
    public static float TurnTo(SceneObject person, Vector3 point, float rate)
    {
        var direction = (point - person.Position).Flat.Normalized;
        float facing = Vector3.Dot(person.Forward, direction);
        if (direction != Vector3.Zero)
            person.Rotation = Quaternion.Slerp(person.Rotation, Quaternion.LookRotation(direction), rate * Time.Delta);
        return facing;
    }

    /// <param name="accuracy">100 hits the exact spot; lower values scatter with the distance.</param>
    public static void Shoot(string bullet, Vector3 muzzle, Vector3 aim, float distance, float accuracy, float damage)
    {
        float scatter = Math.Max(100 - accuracy, 0) / 100 * distance / ScatterDistance;
        var direction = (aim + new Vector3(Stray(), Stray(), Stray()) * scatter - muzzle).Normalized;
        if (PrefabResources.Get(bullet) is not { } template || GunBulletBase.Take(template, muzzle) is not { } shot) return;
        shot.baseDmg = damage;
        shot.basePower = Rng.Gameplay.Range(1f, 2f);
        if (Physics.Raycast(muzzle, direction, BulletRange, All) is { } hit) shot.SetTarget(hit);
        else shot.SetTarget(muzzle + direction * MissRange);
    }

    static float Stray() => Rng.Gameplay.Range(-1f, 1f);
}
