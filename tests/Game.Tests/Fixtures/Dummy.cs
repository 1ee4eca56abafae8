namespace Linxi.Game.Tests;

/// <summary>An enemy that stands still, facing the hero, and records its hits.</summary>
sealed class Dummy : ZombieAbs
{
    public List<(float Dmg, Vector2 Blend, Vector2 Force)> Hits { get; } = [];

    /// <summary>The highest damage that one hit can deal.</summary>
    public float Armour { get; set; } = float.PositiveInfinity;

    public float Damage => Hits.Sum(hit => hit.Dmg);

    protected override bool StartsOnGround => false;

    public static Dummy At(Vector3 position, float hp = 100_000, float yaw = -90)
    {
        var body = new SceneObject("dummy") { Position = position, Euler = new(0, yaw, 0) };
        body.Add(new NavAgent { On = false });
        var dummy = body.Add(new Dummy { typeName = "ms_dummy", hp = hp });
        StgZombieBornDealer.zombies.Add(dummy);
        return dummy;
    }

    /// <summary>Makes an enemy ahead, with one body part that no shot can miss.</summary>
    public static Dummy Ahead(float distance, string part = "EnemyBody", float hp = 100_000, float yaw = -90)
    {
        var dummy = At(Vector3.UnitX * distance, hp, yaw);
        ShootingRange.Plate(distance, part, dummy.Owner);
        return dummy;
    }

    public void MakeUnhurt() => noHurt = true;

    public override float LossFrom(float dmg) => Math.Min(base.LossFrom(dmg), Armour);

    protected override void React(Wound wound) => Hits.Add((wound.Loss, wound.Part, wound.Force));

    protected override void SetProp() { }

    protected override void Step() { }
}
