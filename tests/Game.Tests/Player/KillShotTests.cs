using static Linxi.Game.Tests.Script;

namespace Linxi.Game.Tests;

/// <summary>The last shot of a fight, which a camera follows.</summary>
public sealed class KillShotTests
{
    static SniperBulletAdvance? Camera => Scene.All<SniperBulletAdvance>().SingleOrDefault(bullet => bullet.Owner.Active);

    static bool HasView(ShootingRange range) => range.Rig.sceneCamera.On && range.Gun.On && range.Controls.panel.Alpha == 1
        && range.Controls.canControl.IsOpen && range.Rig.canMove.IsOpen && RealTimeScale.timeScale == 1 && Time.Speed == 1;

    [Theory]
    [InlineData(60, 3)]
    [InlineData(120, 6)]
    public void It_arrives_after_its_flight_counts_one_head_shot_and_gives_the_view_back(float distance, float seconds)
    {
        using var range = new ShootingRange("M21");
        int heads = 0;
        StgZombieBornDealer.zombieHeadShotAct += () => heads++;
        var dummy = Dummy.Ahead(distance, "EnemyHead", hp: range.Gun.Stats.baseDmg * 2);
        range.Aim();
        range.Tap(Key.MouseLeft);
        Assert.NotNull(Camera);
        Assert.False(HasView(range));

        range.Send(InputEvent.MouseMoved(new(900, 100)));
        var forward = range.Rig.mainCameraTrans.Forward;
        float flight = range.Until(() => dummy.Hits.Count > 0);
        Assert.Equal(seconds * 7.15f / 9.25f, flight, 0.05f);
        Assert.Equal((1, 1, forward), (heads, StgZombieBornDealer.normalHeadshotCount, range.Rig.mainCameraTrans.Forward));

        range.Until(() => Camera == null);
        range.Step();
        Assert.True(HasView(range));
        Assert.False(range.Gun.isAimed);
        int shots = range.Shots.Count;
        range.Shoot();
        Assert.Equal(shots + 1, range.Shots.Count);
    }

    [Fact]
    public void A_pause_brings_back_what_it_looked_like()
    {
        using var range = new ShootingRange("M21");
        Dummy.Ahead(120, "EnemyHead", hp: 1);
        range.Aim();
        range.Tap(Key.MouseLeft);
        range.Until(() => Camera!.currentState == SniperBulletState.Camera_Slow_Stop_3);
        var before = ScreenEffect.INSTANCE!.currentEffect.type;
        range.Tap(Key.Escape);
        range.Play(1);
        range.Tap(Key.Escape);
        range.Play(0.3f);
        Assert.Equal((CEffect.ScreenNoise0, CEffect.ScreenNoise0), (before, ScreenEffect.INSTANCE.currentEffect.type));
    }

    [Fact]
    public void It_ends_the_slow_motion_in_which_it_was_fired()
    {
        using var range = new ShootingRange("M21");
        Dummy.Ahead(40, hp: 1);
        range.Aim();
        GameSlowMotion.INSTANCE.Slow(GameSlowMotion.Inject, 0.05f, 100, 0.01f);
        range.Play(0.1f);
        range.Tap(Key.MouseLeft);
        Assert.NotNull(Camera);
        range.Until(() => Camera == null);
        range.Step();
        Assert.True(HasView(range));
    }

    [Theory]
    [InlineData("body not killed")]
    [InlineData("unhurt")]
    [InlineData("boss")]
    [InlineData("two")]
    [InlineData("won")]
    public void Nobody_follows_a_shot_that_may_not_end_the_fight(string why)
    {
        using var range = new ShootingRange("M21");
        var dummy = Dummy.Ahead(40, hp: range.Gun.Stats.baseDmg * (why == "body not killed" ? 1.5f : 0.5f));
        if (why == "unhurt") dummy.MakeUnhurt();
        if (why == "boss") dummy.dangerLevel = 1000;
        if (why == "two") Dummy.At(new(40, 0, 20));
        range.Aim();
        if (why == "won") range.Hero.MissionCompleted();
        range.Shoot();
        Assert.Null(Camera);
        Assert.Single(dummy.Hits);
    }

    [Fact]
    public void A_wave_still_to_come_keeps_the_view_with_the_hero()
    {
        using var range = new ShootingRange("M21", LongWait + Zombies(Wave("80,0,0")));
        Dummy.Ahead(40, hp: 1);
        range.Aim();
        range.Shoot();
        Assert.Null(Camera);
    }

    [Fact]
    public void Once_the_fight_is_won_its_last_picture_stays_until_the_result()
    {
        using var range = new ShootingRange("M21");
        var dummy = Dummy.Ahead(40, hp: 1);
        range.Aim();
        range.Tap(Key.MouseLeft);
        range.Until(() => dummy.Hits.Count > 0);
        range.Hero.MissionCompleted();
        Assert.Equal(1, range.Until(() => range.Hero.isLoaded), 0.05f);
        range.Play(2);
        Assert.Equal((true, false, 1), (Camera != null, range.Rig.sceneCamera.On, Time.Speed));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Its_last_picture_shows_the_victim_even_through_a_gap_in_a_wall(bool hasWall)
    {
        using var range = new ShootingRange("M21");
        var dummy = Dummy.Ahead(40, hp: 1);
        foreach (int side in hasWall ? new[] { -1, 1 } : [])
        {
            var wall = new SceneObject("wall") { Layer = Layers.Named("Scene"), Position = new(36, 5, side * 5.2f) };
            wall.Add(new BoxCollider { Size = new(1, 10, 10) });
        }
        range.Aim();
        range.Tap(Key.MouseLeft);
        range.Until(() => dummy.Hits.Count > 0);
        range.Hero.MissionCompleted();
        range.Play(6);

        Vector3 eye = Camera!.eye.Position, victim = dummy.Owner.Children[0].Position;
        Assert.InRange(Vector3.Distance(eye, victim), 4.5f, 7);
        Assert.Null(Physics.Raycast(eye, victim - eye, Vector3.Distance(eye, victim), LayerMask.Of("Scene")));
        Assert.InRange(Camera.eye.Forward.AngleTo(victim - eye), 0, 6);
    }

    [Fact]
    public void A_pause_stops_its_flight_and_quitting_ends_the_mission()
    {
        using var range = new ShootingRange("M21");
        var dummy = Dummy.Ahead(40, hp: 1);
        range.Aim();
        range.Tap(Key.MouseLeft);
        range.Play(1);
        range.Tap(Key.Escape);
        var place = Camera!.Owner.Position;
        range.Play(5);
        Assert.Equal((true, place, 0), (Time.Stopped, Camera!.Owner.Position, dummy.Hits.Count));

        GameMenu.INSTANCE!.pauseMenu.QuitClick();
        Assert.False(range.PlayToEnd());
        range.Step(2);
        Assert.Equal(1, Time.Speed);
    }
}
