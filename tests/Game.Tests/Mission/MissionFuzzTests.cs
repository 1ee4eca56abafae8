using Linxi.Bot;

namespace Linxi.Game.Tests;

/// <summary>Whole missions under random input: whatever the player presses, he never loses control for good.</summary>
public sealed class MissionFuzzTests
{
    const float RandomInputSeconds = 6, RecoverySeconds = 15;

    static readonly Key[] Keys =
    [
        Key.MouseLeft, Key.MouseLeft, Key.MouseRight, Key.MouseRight, Key.R, Key.Q, Key.F, Key.Digit1, Key.Digit2, Key.Alt,
        Key.Escape,
    ];

    [Theory]
    [InlineData("Town_00_03", "M21,Xmas1300", "grenade", "inject", 1)]
    [InlineData("Town_00_08", "AK47,M629", "bullet", "ammobox", 2)]
    public void After_random_input_the_game_still_runs_and_the_weapon_fires(
        string mission, string weapons, string item1, string item2, int seed)
    {
        using var run = new GameRun();
        Rng.Seed(seed);
        Profile.LoadAll();
        Profile.Grant($"{item1},50;{item2},50");
        (Profile.Item1Name, Profile.Item2Name, Constants.isTutorial) = (item1, item2, false);
        MissionChoice.Named(mission).Start(weapons.Split(','));
        run.Until(() => Input.MouseCaptured);

        var (hero, random, player) = (HeroController.INSTANCE!, new Rng(seed), new Player(seed, Skill.Practised));
        hero.heroHPScale = 10;
        while (hero.IsPlaying)
        {
            Assert.True(Time.Now < 600, "the mission does not end");
            hero.weaponController.AddBullet(30);
            SendRandomInput(run, random);
            ReleaseInput(run);
            ClickUntilItFires(run, hero);
            for (int step = 0; step < RandomInputSeconds * Time.StepsPerSecond; step++)
            {
                player.Act();
                run.Step();
            }
        }
        SendRandomInput(run, random);
        ReleaseInput(run);
        run.Until(() => Scene.Name == MenuLoader.SceneName || GameMenu.INSTANCE?.endMenu.Rewards != null);
        Assert.Empty(run.Warnings);
    }

    static void SendRandomInput(GameRun run, Rng random)
    {
        for (double end = Time.Real + RandomInputSeconds; Time.Real < end; run.Step(random.Range(0, 12)))
        {
            var key = random.Pick(Keys);
            Input.Post(random.Range(0, 40) switch
            {
                0 => new(InputKind.FocusLost),
                1 or 2 => new(InputKind.FocusGained),
                3 or 4 or 5 => InputEvent.Wheel(random.Range(-2, 3)),
                < 12 => InputEvent.MouseMoved(new(random.Range(-900f, 900f), random.Range(-300f, 300f))),
                _ => Input.IsDown(key) ? InputEvent.Up(key) : InputEvent.Down(key),
            });
            if (GameWeapon.Current is { } weapon)
                Assert.InRange(weapon.currentClipBullet, 0, Math.Min(weapon.clipCapacity, weapon.currentBullet));
        }
    }

    static void ReleaseInput(GameRun run)
    {
        foreach (var key in Keys)
            Input.Post(InputEvent.Up(key));
        Input.Post(new(InputKind.FocusGained));
        run.Step();
        if (GameMenu.INSTANCE is { pauseMenu.IsOpen: true }) run.Tap(Key.Escape);
    }

    static void ClickUntilItFires(GameRun run, HeroController hero)
    {
        bool hasFired = false;
        foreach (var gun in hero.weaponController.weapons.OfType<GameWeaponGun>())
            gun.Fired += () => hasFired = true;
        run.Until(() =>
        {
            run.Tap(Key.MouseLeft);
            return hasFired || !hero.IsPlaying;
        }, RecoverySeconds, "a shot");
    }
}
