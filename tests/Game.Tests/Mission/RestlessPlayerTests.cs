using Linxi.Bot;

namespace Linxi.Game.Tests;

/// <summary>A player who hammers on everything, in whole missions: whatever he does, he gets his hands back.</summary>
public sealed class RestlessPlayerTests
{
    const float FitSeconds = 6, CalmSeconds = 15;

    static readonly Key[] Keys =
    [
        Key.MouseLeft, Key.MouseLeft, Key.MouseRight, Key.MouseRight, Key.R, Key.Q, Key.F, Key.Digit1, Key.Digit2, Key.Alt,
        Key.Escape,
    ];

    [Theory]
    [InlineData("Town_00_03", "M21,Xmas1300", "grenade", "inject", 1)]
    [InlineData("Town_00_08", "AK47,M629", "bullet", "ammobox", 2)]
    public void After_every_fit_the_game_runs_and_the_gun_fires(
        string mission, string weapons, string item1, string item2, int seed)
    {
        using var run = new GameRun();
        Rng.Seed(seed);
        Profile.LoadAll();
        Profile.Grant($"{item1},50;{item2},50");
        (Profile.Item1Name, Profile.Item2Name, Constants.isTutorial) = (item1, item2, false);
        MissionChoice.All.Single(choice => choice.Name == mission).Start(weapons.Split(','));
        run.Until(() => Input.MouseCaptured);

        var (hero, whim, player) = (HeroController.INSTANCE!, new Rng(seed), new Player(seed));
        hero.heroHPScale = 10;
        while (hero.IsPlaying)
        {
            Assert.True(Time.Now < 600, "the mission does not end");
            hero.weaponController.AddBullet(30);
            HaveAFit(run, whim);
            CalmDown(run);
            ClickUntilItFires(run, hero);
            for (int step = 0; step < FitSeconds * Time.StepsPerSecond; step++)
            {
                player.Act();
                run.Step();
            }
        }
        HaveAFit(run, whim);
        CalmDown(run);
        run.Until(() => Scene.Name == MenuLoader.SceneName || GameMenu.INSTANCE?.endMenu.Rewards != null);
        Assert.Empty(run.Warnings);
    }

    static void HaveAFit(GameRun run, Rng whim)
    {
        for (double end = Time.Real + FitSeconds; Time.Real < end; run.Step(whim.Range(0, 12)))
        {
            var key = whim.Pick(Keys);
            Input.Post(whim.Range(0, 40) switch
            {
                0 => new(InputKind.FocusLost),
                1 or 2 => new(InputKind.FocusGained),
                3 or 4 or 5 => InputEvent.Wheel(whim.Range(-2, 3)),
                < 12 => InputEvent.MouseMoved(new(whim.Range(-900f, 900f), whim.Range(-300f, 300f))),
                _ => Input.IsDown(key) ? InputEvent.Up(key) : InputEvent.Down(key),
            });
            if (GameWeapon.Current is { } weapon)
                Assert.InRange(weapon.currentClipBullet, 0, Math.Min(weapon.clipCapacity, weapon.currentBullet));
        }
    }

    static void CalmDown(GameRun run)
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
        }, CalmSeconds, "a shot");
    }
}
