namespace Linxi.Game;

/// <summary>The scene "_setpieces": a key for each thing that enemies throw. The hero cannot die there.</summary>
public sealed class SetPieces : StgPrefabAbs
{
    const float Distance = 34, Height = 5;

    /// <summary>Key, template, arc and speed.</summary>
    static readonly (Key Key, string Name, float Arc, float Speed)[] throws =
    [
        (Key.G, "ZombieGrenade", -20, 20), (Key.H, "ZombieSpitBall", -7, 20), (Key.J, "BossBrick", -20, 40),
        (Key.K, "BossFireHose", -20, 40), (Key.L, "BossRock", -20, 20),
    ];

    public Label help;

    static HeroController Hero => HeroController.INSTANCE!;

    /// <summary>From down the street, as its thrower would.</summary>
    public static GameItemZombieThrow Throw(string name)
    {
        var (_, _, arc, speed) = Array.Find(throws, entry => entry.Name == name);
        var eye = GameCameraController.INSTANCE!.mainCameraTrans;
        var from = Hero.Owner.Position + eye.Forward.Flat.Normalized * Distance + Vector3.UnitY * Height;
        var thrown = PrefabResources.Spawn($"Add/{name}", from)!.Require<GameItemZombieThrow>();
        if (thrown is GameItemBossProp) thrown.ThrowTrace(Hero.Owner, from, Hero.Owner, new(0, 3, 0), arc, speed);
        else thrown.Throw(Hero.Owner, from, eye.Position + (from - eye.Position).Normalized, arc, speed);
        return thrown;
    }

    protected override void Started() =>
        help.Text = string.Join("    ", throws.Select(entry => $"{entry.Key}: {entry.Name}"));

    protected override void Step()
    {
        if (Time.Stopped) return;
        Hero.hp = HeroController.maxHp;
        foreach (var (key, name, _, _) in throws)
            if (Input.WentDown(key)) Throw(name);
    }
}
