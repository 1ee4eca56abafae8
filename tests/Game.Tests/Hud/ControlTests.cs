using static Linxi.Game.Tests.OnScreen;

namespace Linxi.Game.Tests;

public sealed class ControlTests
{
    static MissionRun Armed(string weapons, string events = Script.LongWait)
    {
        var run = new MissionRun(events, weapons: weapons);
        run.Play(1.5f);
        return run;
    }

    [Fact]
    public void Keys_fire_reload_and_change_and_the_display_follows()
    {
        using var run = Armed("M629,AK47");
        var display = Hud.Owner.GetBelow<GameMenuTopbarGun>()!.bulletCountLabel;
        var (clip, spare) = (run.Weapon.currentClipBullet, run.Weapon.currentBullet - run.Weapon.currentClipBullet);
        run.Tap(Key.MouseLeft);
        run.Play(1);
        Assert.Equal($"{clip - 1}/{spare}", display.Text);
        run.Tap(Key.R);
        run.Until(() => display.Text == $"{clip}/{spare - 1}", within: 5);

        run.Play(1);
        for (int notch = 0; notch < 4; notch++)
            run.Send(InputEvent.Wheel(1));
        run.Play(2);
        Assert.Equal("AK47", run.Weapon.weaponName);
        run.Tap(Key.Q);
        run.Until(() => run.Weapon.weaponName == "M629", within: 2);
    }

    [Fact]
    public void Closed_controls_let_go_of_the_trigger_until_the_last_holder_is_gone()
    {
        using var run = Armed("AK47");
        var gate = Hud.gameController.canControl;
        Component scream = new SceneObject("zombie").Add<DestroySelf>(), shot = new SceneObject("camera").Add<DestroySelf>();
        run.Press(Key.MouseLeft);
        Assert.True(run.Weapon.isFiring);

        gate.Hold(scream);
        gate.Hold(shot);
        gate.Hold(shot);
        run.Step();
        Assert.False(run.Weapon.isFiring);
        gate.Release(shot);
        run.Step();
        Assert.False(run.Weapon.isFiring);
        scream.Owner.DestroyNow();
        run.Step();
        Assert.True(run.Weapon.isFiring);

        gate.Hold(shot);
        run.Release(Key.MouseLeft);
        gate.Release(shot);
        run.Step();
        Assert.False(run.Weapon.isFiring);
    }

    [Theory]
    [InlineData(0.1f, true)]
    [InlineData(1, false)]
    public void A_click_keeps_the_aim_and_a_long_press_gives_it_up(float held, bool staysAimed)
    {
        using var run = Armed("AK47");
        run.Press(Key.MouseRight);
        run.Play(held);
        run.Release(Key.MouseRight);
        run.Play(1);
        Assert.Equal(staysAimed, run.Weapon.isAimed);
    }

    [Fact]
    public void Fingers_and_the_freed_mouse_work_the_buttons()
    {
        using var run = Armed("M629");
        int full = run.Weapon.currentClipBullet;
        run.Send(InputEvent.Touch(InputKind.TouchDown, 0, Screen.Size / 2));
        var trigger = UICamera.ToPixels(Hud.Owner.Find("buttonFireObj")!.Position.AsVector2());
        run.Send(InputEvent.Touch(InputKind.TouchDown, 1, trigger));
        run.Send(InputEvent.Touch(InputKind.TouchUp, 1, trigger));
        run.Play(1);

        run.Press(Key.Alt);
        run.Click("buttonPauseObj");
        Assert.Equal((full - 1, true), (run.Weapon.currentClipBullet, Hud.pauseMenu.IsOpen));
    }

    [Theory]
    [InlineData("8,0,0", false, false)]
    [InlineData("-4,0,0", true, true)]
    [InlineData("0,0,-4", true, true)]
    [InlineData("0,0,4", true, true)]
    [InlineData("3,0,6", true, false)]
    [InlineData("3,0,-6", true, true)]
    [InlineData("8,0,0", false, false, -60)]
    [InlineData("-4,0,0", true, true, -60)]
    public void An_arrow_points_to_an_enemy_out_of_view_and_the_turn_key_faces_him(
        string position, bool hasArrow, bool turns, float pitch = 0)
    {
        using var run = Armed("M629", Script.Zombies(Script.Wave(position)));
        var eye = run.Rig.mainCameraTrans;
        eye.LocalEuler = new(pitch, 0, 0);
        run.Step();
        var arrows = Hud.Owner.GetAllBelow<GameMenuEnemyDirectionView>().Where(arrow => arrow.IsRunning).ToArray();
        var toZombie = (StgZombieBornDealer.zombies[0].Owner.Position - eye.Position).Flat.Normalized;
        Assert.Equal(hasArrow ? 1 : 0, arrows.Length);
        Assert.All(arrows, arrow => Assert.Equal(Vector3.Dot(toZombie, eye.Right), arrow.rootTrans.Up.X, 0.1f));

        var faced = turns ? toZombie : eye.Forward.Flat;
        run.Tap(Key.F);
        Assert.Equal(turns, run.Rig.IsTurning);
        run.Play(0.6f);
        Assert.InRange(eye.Forward.Flat.AngleTo(faced), 0, 12);
        if (pitch == 0) Assert.Equal(0, eye.Forward.Pitch, 0.1f);
    }

    [Theory]
    [InlineData(-6, false)]
    [InlineData(6, true)]
    public void The_turn_key_looks_up_to_a_gallery_but_not_through_the_floor(int height, bool turns)
    {
        using var run = Armed("M629", Script.Zombies(Script.Wave("-6,0,0")));
        var zombie = Fight.Zombies[0];
        zombie.agent.On = false;
        zombie.Owner.Position = new(-6, height, 0);
        run.Step(2);
        run.Tap(Key.F);
        run.Play(0.6f);
        var eye = run.Rig.mainCameraTrans;
        Assert.Equal(turns, eye.Forward.AngleTo(zombie.zombieHeadCollider!.Bounds.Center - eye.Position) < 18);
    }

    [Fact]
    public void The_turn_key_faces_the_nearest_of_those_behind()
    {
        string[] positions = ["5,0,0", "-12,0,-2", "3,0,-6", "-3,0,-10"];
        using var run = Armed("M629", Script.Zombies(string.Concat(positions.Select(position => Script.Wave(position)))));
        var toNearest = (Fight.Zombies[2].Owner.Position - run.Hero.Owner.Position).Flat;
        run.Tap(Key.F);
        run.Play(0.6f);
        Assert.InRange(run.Rig.mainCameraTrans.Forward.Flat.AngleTo(toNearest), 0, 15);
    }
}
