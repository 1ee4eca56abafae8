namespace Linxi.Game;

/// <summary>
/// The scene "_blast": a blow to the ground, which shakes the view and hurts the zombies around. They are set out within its two
/// ranges, between them and outside, again when all are dead. The hero cannot die there.
/// </summary>
public sealed class TestCube : StgPrefabAbs
{
    const float ShakeSeconds = 0.1f, Power = 100, WoundHeight = 3;
    const int Eater = 11, Looks = 5, CircleLines = 64;

    static readonly Vector3[] places =
        [new(-5, 0, 2), new(3, 0, -3), new(8, 0, 1), new(16, 0, -2.5f), new(17, 0, 2), new(24, 0, -1), new(27, 0, 2)];

    static readonly Color burnColor = new(1, 0.3f, 0.2f, 0.9f), boomColor = new(1, 0.75f, 0.2f, 0.9f);

    public float boomDmg = 20, boomRange = 20;

    /// <summary>The radius within which the damage is full and nobody is pushed.</summary>
    public float burnDistance = 14;

    public Label zombiesLabel;
    public SceneEditorObject gizmos;

    float timer;
    bool isShake;

    static CameraShakeEffect? Shaker => GameCameraController.INSTANCE?.cameraShake;

    public void HitGround()
    {
        Shaker?.StartShake(0.25f, 1, 0.25f, circleTime: 0.05f, acc: 10000);
        timer = 0;
        isShake = true;
        PrefabResources.Spawn("Effect/HitGround", Owner.Position);

        var blast = new Blast(Owner.Position, boomRange);
        foreach (var zombie in StgZombieBornDealer.zombies)
        {
            float distance = DistanceTo(zombie);
            if (distance <= burnDistance) zombie.Hit(boomDmg, Vector2.Zero, Vector2.Zero, Power);
            else if (distance <= boomRange) blast.Strike(zombie, boomDmg * blast.FalloffAt(distance));
        }
    }

    /// <summary>Shows a splash of blood on the nearest zombie, or on the cube.</summary>
    public void Bleed()
    {
        var wounded = StgZombieBornDealer.zombies.MinBy(DistanceTo)?.Owner ?? Owner;
        new SceneObject(nameof(TestBlood)) { Position = wounded.Position + Vector3.UnitY * WoundHeight }.Add(new TestBlood());
    }

    protected override void Started()
    {
        gizmos.DrawGizmos = () =>
        {
            DrawCircle(burnDistance, burnColor);
            DrawCircle(boomRange, boomColor);
        };
        SetOut();
    }

    protected override void Step()
    {
        if (Time.Stopped) return;
        HeroController.INSTANCE?.hp = HeroController.maxHp;
        if (Input.WentDown(Key.H)) HitGround();
        if (Input.WentDown(Key.B)) Bleed();
        zombiesLabel.Text = string.Join('\n', StgZombieBornDealer.zombies.OrderBy(DistanceTo)
            .Select(zombie => $"{DistanceTo(zombie):0.0} away, {Math.Max(zombie.hp, 0):0.#} HP"));
        if (!isShake || (timer += Time.Delta) < ShakeSeconds) return;
        isShake = false;
        Shaker?.StopShake(acc: 0.5f);
    }

    float DistanceTo(ZombieAbs zombie) => (zombie.Owner.Position - Owner.Position).Flat.Length();

    void SetOut()
    {
        var waves = places.Select((place, index) => new StgZombieWave
        {
            type = 1 + index % Looks,
            behaviour = Eater,
            minCount = 1,
            maxCount = 1,
            position = Owner.Position + place,
        });
        StgZombieBornDealer.StartFromGame([.. waves]).deathEnd = SetOut;
    }

    void DrawCircle(float radius, Color color)
    {
        Vector3 At(int line)
        {
            var (z, x) = MathF.SinCos(line * MathF.Tau / CircleLines);
            return Owner.Position + new Vector3(x, 0, z) * radius;
        }

        for (int line = 0; line < CircleLines; line++)
            gizmos.Line(At(line), At(line + 1), color);
    }
}
