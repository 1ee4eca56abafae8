namespace Linxi.Game.Tests;

/// <summary>A player who presses anything at any time, while the script walks, runs and turns him.</summary>
public sealed class MeddlingTests
{
    const int SecondsOfMeddling = 30;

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
        var chance = new Rng(seed);
        using var range = new ShootingRange(weapons, Route(chance), before: () =>
        {
            ShootingRange.Carry("inject");
            Profile.Grant((Profile.Item2Name = chance.Pick(["bullet", "ammobox", "grenade"])) + ",9");
            Profile.soundEnable = seed % 2 == 0;
        });
        for (int step = 0; step < SecondsOfMeddling * Time.StepsPerSecond; step++)
        {
            while (chance.Value < 0.12f)
                Meddle(chance);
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
        (range.Rounds, int shots) = ((5, 50), range.Shots.Count);
        range.Shoot();
        Assert.Equal(shots + 1, range.Shots.Count);
    }

    static string Route(Rng chance) => string.Concat(Enumerable.Range(1, 10).Select(stop => chance.Range(0, 4) == 0
        ? Script.Item("HeroLook", delay: chance.Range(1f, 2f))
        : Script.Move($"{stop % 2 * 6},0,0", $"<R>{chance.Range(0, 2)}</R>", delay: stop == 1 ? 2 : chance.Range(0f, 3f))));

    static void Meddle(Rng chance)
    {
        if (chance.Value < 0.1f)
        {
            Input.Post(InputEvent.Wheel(chance.Range(0, 2) * 2 - 1));
        }
        else if (chance.Value < 0.3f)
        {
            int finger = chance.Range(0, 2);
            var place = ShootingRange.PlaceOf(chance.Pick(Buttons));
            Input.Post(InputEvent.Touch(InputKind.TouchDown, finger, place));
            if (chance.Value < 0.8f) Input.Post(InputEvent.Touch(InputKind.TouchUp, finger, place));
        }
        else
        {
            var key = chance.Pick(Keys);
            Input.Post(InputEvent.Down(key));
            if (chance.Value < 0.7f) Input.Post(InputEvent.Up(key));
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
        Assert.False(range.Controls.canControl && (gun.isRunning || !range.Weapons.isWeaponAvailable), "armed while busy");
        Assert.False(range.Controls.canControl && !range.Rig.canMove, "armed during a scripted look");
    }
}
