namespace Linxi.Game.Tests;

/// <summary>A fuzz test: random input at any time, while the script moves and turns the hero.</summary>
public sealed class InputFuzzTests
{
    const int Duration = 30;

    static readonly Key[] Keys =
    [
        Key.MouseLeft, Key.MouseLeft, Key.MouseRight, Key.MouseRight, Key.R, Key.Q, Key.Digit1, Key.Digit2, Key.Escape, Key.Alt,
    ];

    static readonly string[] Buttons = ["buttonFireObj", "buttonAimObj", "buttonReloadObj", "buttonChangeObj", "item1View"];

    public static IEnumerable<object[]> Games =>
        from weapons in (string[])["M629,M21", "M21,Xmas1300", "Xmas1300,AK47"]
        from seed in Enumerable.Range(0, 6)
        select new object[] { weapons, seed };

    [Theory]
    [MemberData(nameof(Games))]
    public void The_weapon_never_contradicts_itself_and_is_ready_when_all_is_over(string weapons, int seed)
    {
        var rng = new Rng(seed);
        using var range = new ShootingRange(weapons, Route(rng), before: () =>
        {
            ShootingRange.Carry("inject");
            Profile.Grant((Profile.Item2Name = rng.Pick(["bullet", "ammobox", "grenade"])) + ",9");
            Profile.soundEnable = seed % 2 == 0;
        });
        for (int step = 0; step < Duration * Time.StepsPerSecond; step++)
        {
            while (rng.Value < 0.12f)
                SendRandomInput(rng);
            range.Step();
            AssertConsistent(range);
        }

        range.Send(new InputEvent(InputKind.FocusLost));
        range.Send(new InputEvent(InputKind.FocusGained));
        range.Tap(Key.Escape);
        range.Until(() => range.Hero.GetCurrentEvent() == null, within: 90);
        range.Play(40);
        if (range.Gun.isAimed) range.Aim();
        Assert.Equal((45, 45, 1), (range.Fov, range.Rig.gunCamera.FieldOfView, Time.Speed));
        Assert.Equal((true, CEffect.NoEffect), (range.Gun.aimPoint!.IsRunning, ScreenEffect.INSTANCE!.PeekEffect));
        range.Rounds = (5, 50);
        int shots = range.Shots.Count;
        range.Shoot();
        Assert.Equal(shots + 1, range.Shots.Count);
    }

    static string Route(Rng rng) => string.Concat(Enumerable.Range(1, 10).Select(stop => rng.Range(0, 4) == 0
        ? Script.Item("HeroLook", delay: rng.Range(1f, 2f))
        : Script.Move($"{stop % 2 * 6},0,0", $"<R>{rng.Range(0, 2)}</R>", delay: stop == 1 ? 2 : rng.Range(0f, 3f))));

    static void SendRandomInput(Rng rng)
    {
        if (rng.Value < 0.1f)
        {
            Input.Post(InputEvent.Wheel(rng.Range(0, 2) * 2 - 1));
        }
        else if (rng.Value < 0.3f)
        {
            int finger = rng.Range(0, 2);
            var position = ShootingRange.PositionOf(rng.Pick(Buttons));
            Input.Post(InputEvent.Touch(InputKind.TouchDown, finger, position));
            if (rng.Value < 0.8f) Input.Post(InputEvent.Touch(InputKind.TouchUp, finger, position));
        }
        else
        {
            var key = rng.Pick(Keys);
            Input.Post(InputEvent.Down(key));
            if (rng.Value < 0.7f) Input.Post(InputEvent.Up(key));
        }
    }

    static void AssertConsistent(ShootingRange range)
    {
        var gun = range.Gun;
        Assert.Equal([gun], range.Weapons.weapons.Where(weapon => weapon.IsShown));
        Assert.InRange(gun.currentClipBullet, 0, Math.Min(gun.clipCapacity, gun.currentBullet));
        Assert.All(range.Weapons.weapons, weapon =>
        {
            Assert.False(weapon.aimPoint!.Owner.Active && (weapon != gun || gun.isAimed || gun.isRunning), "a stray crosshair");
            Assert.Equal(weapon.isAimed, weapon.scope?.Owner.Active ?? weapon.isAimed);
        });
        Assert.True(gun.isAimed || gun.Owner.Find("gun")!.ActiveInScene, "empty hands");
        Assert.False(range.Controls.canControl.IsOpen && (gun.isRunning || !range.Weapons.isWeaponAvailable), "armed while busy");
        Assert.False(range.Controls.canControl.IsOpen && !range.Rig.canMove.IsOpen, "armed during a scripted look");
    }
}
