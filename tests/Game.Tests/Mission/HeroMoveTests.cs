namespace Linxi.Game.Tests;

/// <summary>Moves of the hero that no script event asks for: through a boss's arena, and off a height.</summary>
public sealed class HeroMoveTests
{
    const string Arena = """
        <Object template="Item/CustomHeroMove">
          <ZombiePath pathTag="customHeroMove"/>
          <Point id="a" kind="Start" at="10 0 0" to="b"/> <Point id="b" at="30 0 0|30 0 3" pointTag="0:1" to="c"/>
          <Point id="c" kind="Dest" at="40 0 0" pointTag="1:0"/>
        </Object>
        """;

    static ControlGate Controls => GameMenu.INSTANCE!.gameController.canControl;
    static ControlGate Items => GameMenu.INSTANCE!.gameController.canControlItem;

    static MissionRun InArena(out CustomHeroMove move)
    {
        var run = new MissionRun(weapons: "AK47", files: ("Prefabs/Test/Arena.xml", Arena));
        run.Play(1);
        move = PrefabResources.Spawn("Test/Arena")!.Require<CustomHeroMove>();
        run.Step(3);
        return run;
    }

    static void KnockDown(MissionRun run, Vector3 landing)
    {
        PrefabResources.Spawn("Item/HeroFall", landing);
        var brick = SetPieces.Throw("BossBrick");
        run.Until(() => brick.isExploded, within: 3);
    }

    [Fact]
    public void He_runs_from_point_to_point_and_walks_backwards_where_the_path_says_so()
    {
        using var run = InArena(out var move);
        Assert.Equal(10, run.Hero.Owner.Position.X, 0.1);
        run.Until(() => run.Weapon.isRunning, within: 2);
        Assert.False(Items.IsOpen);
        bool ended = false;
        move.moveEndAction = () => ended = true;
        run.Until(() => ended, within: 4);
        Assert.Equal((false, CustomHeroMove.STATE.HeroArrived), (run.Weapon.isRunning, move.state));

        move.StartCoroutine(move.Run());
        run.Until(() => move.state == CustomHeroMove.STATE.HeroMove, within: 11);
        Assert.Equal((false, 180f), (run.Weapon.isRunning, MathF.Round(run.Rig.mainCameraTrans.LocalEuler.Y)));
        run.Until(() => move.state == CustomHeroMove.STATE.HeroArrived, within: 4);
        Assert.Equal(40, run.Hero.Owner.Position.X, 0.6);
        Assert.True(Items.IsOpen);
    }

    [Fact]
    public void Who_gives_up_before_he_sets_out_stays_where_he_is()
    {
        using var run = InArena(out _);
        run.Hero.PlayHeroDieNoSlomo();
        run.Play(3);
        Assert.Equal((false, 10f), (run.Hero.agent.On, MathF.Round(run.Hero.Owner.Position.X, 1)));
    }

    [Theory]
    [InlineData(10, false)]
    [InlineData(-10, true)]
    public void A_fall_in_mid_run_gives_everything_back_and_the_view_is_level_again(float bossAhead, bool isForward)
    {
        using var run = InArena(out var move);
        run.Until(() => run.Weapon.isRunning, within: 2);
        run.Play(0.5f);
        var eye = run.Rig.mainCameraTrans;
        move.boss = new SceneObject("boss") { Position = eye.Position + eye.Forward * bossAhead };
        move.DoFall();
        run.Step();
        move.DoFall();
        run.Play(0.45f);
        Assert.Equal(isForward, eye.LocalPosition.Z > 0);
        Assert.InRange(eye.LocalPosition.Y, -3, -1.5f);
        run.Until(() => move.state == CustomHeroMove.STATE.HeroArrived, within: 1);
        run.Play(1.5f);
        Assert.Near(Vector3.Zero, eye.LocalPosition, 0.05f);
        Assert.Near(Vector3.UnitY, eye.Up, 0.1f);
        Assert.Equal((false, true, true), (run.Weapon.isRunning, Controls.IsOpen, Items.IsOpen));
    }

    [Fact]
    public void A_brick_knocks_him_off_his_height_and_he_gets_up_and_runs_on()
    {
        using var run = new MissionRun(Script.Move("60,0,0", "<R>1</R>") + Script.LongWait, weapons: "AK47");
        run.Until(() => run.Hero.Owner.Position.X > 5);
        KnockDown(run, new(20, 0, 2));
        run.Play(0.4f);
        Assert.InRange(run.Hero.Owner.Position.Y, 3, 40);
        Assert.Equal((false, false), (Controls.IsOpen, run.Weapon.isRunning));
        run.Until(() => !HeroFall.IsFalling, within: 7);
        Assert.Near(new(20, 0, 2), run.Hero.Owner.Position, 0.3f);
        Assert.Near(Vector3.UnitY, run.Rig.mainCameraTrans.Up, 0.02f);
        run.Play(0.5f);
        Assert.True(run.Weapon.isRunning);
        run.Until(() => run.Hero.Owner.Position.X > 59, within: 6);
        run.Play(1);
        Assert.Equal((true, true), (Controls.IsOpen, Items.IsOpen));
    }

    [Fact]
    public void The_dead_are_not_thrown_and_who_dies_in_the_air_still_gets_his_result()
    {
        using var run = new MissionRun();
        run.Hero.hp = 0.5f;
        KnockDown(run, new(20, 0, 2));
        Assert.Equal((true, false), (run.Hero.isDead, HeroFall.IsFalling));

        using var second = new MissionRun();
        KnockDown(second, new(20, 0, 2));
        second.Play(0.5f);
        second.Hero.Hit(9999, isRight: true);
        Assert.False(second.PlayToEnd(within: 10));
    }
}
