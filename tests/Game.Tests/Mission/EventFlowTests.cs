using static Linxi.Game.Tests.Script;

namespace Linxi.Game.Tests;

/// <summary>The order of a script's events, and regressions in which a mission never ended.</summary>
public sealed class EventFlowTests
{
    static void KillAll() => StgZombieBornDealer.zombies.ForEach(zombie => zombie.Kill());

    static float HealthFactor => StgZombieBornDealer.hpMul;

    static string SetFactor(int factor, bool blocks = true, float delay = 0) =>
        Item("DmgReduceSetter", $"{factor}", blocks: blocks, delay: delay);

    [Fact]
    public void Events_that_do_not_block_start_together_and_a_blocking_one_holds_the_rest()
    {
        string together = SetFactor(4, blocks: false, delay: 6) + SetFactor(2, blocks: false, delay: 2);
        using var run = new MissionRun(together + Item("EventDelay", "4") + SetFactor(3) + LongWait);
        Assert.Equal(1, HealthFactor);
        run.Until(() => HealthFactor == 2);
        Assert.Equal(2, run.Until(() => HealthFactor == 3), 0.1);
        Assert.Equal(2, run.Until(() => HealthFactor == 4), 0.1);
    }

    [Fact]
    public void A_blocking_event_of_two_waves_goes_on_at_the_last_death()
    {
        string waves = Wave("60,0,0", count: 3, range: 2) + Wave("70,0,0", count: 4, range: 2);
        using var run = new MissionRun(Zombies(waves) + SetFactor(2) + LongWait);
        run.Until(() => StgZombieBornDealer.zombies.Count == 7);
        StgZombieBornDealer.zombies[1..].ForEach(zombie => zombie.Kill());
        run.Play(3);
        Assert.Equal((1, 1), (HealthFactor, StgZombieBornDealer.WaveZombieRemain()));
        KillAll();
        run.Until(() => HealthFactor == 2, within: 3);
    }

    public static TheoryData<string> EventsThatMustNotHang =>
    [
        Zombies(""),
        Zombies(Wave("20,0,0", count: 0), delay: 1),
        Talk(),
        Talk("Radio|One line"),
        Event(10, "<CS><C>a|b|30</C><C>a|c|30</C></CS>", blocks: false) + Talk("a|d", "a|e"),
        Event(10, "<CS><C>a|z</C></CS>", blocks: false, delay: 2) + Talk("a|b|30", "a|c|30"),
        Event(2, "<CD>1</CD><CT>1</CT>"),
        Event(30, "<P>0,0,0</P><A>0,0,0</A><T>1</T><B>1</B>"),
        Event(31, "<P>0,0,0</P><A>0,0,0</A><T>1,0,0</T><N>OilBox</N><B/>"),
        Event(32, "<DP>0,0,0</DP><SP>0,0,0</SP><IN>box</IN>"),
        Event(50, ""),
        Event(77, ""),
        Item("NoSuchThing"),
        Item("ZombieClean"),
        Trap("NoSuchThing", "", "9,0,0", Wave("20,0,0")),
        Move("5,0,300"),
        Move("5,0,0", "<T>5,0,9</T>") + Move("5,0,0"),
    ];

    [Theory, MemberData(nameof(EventsThatMustNotHang))]
    public void An_event_that_cannot_be_played_does_not_hold_up_the_script(string events)
    {
        using var run = new MissionRun(events);
        Assert.True(run.PlayToEnd(within: 20));
        Assert.NotEqual(0, run.Hero.Owner.Euler.Y);
    }

    [Fact]
    public void The_hero_runs_through_two_moves_and_then_looks_at_his_target_with_his_weapon_up()
    {
        string moves = Move("10,0,0", "<R>1</R>", delay: 2) + Move("25,0,1", "<R>1</R><T>25,0,11</T>");
        using var run = new MissionRun(moves + SetFactor(2) + LongWait);
        var weapon = run.Weapon;
        run.Until(() => weapon.isRunning);
        run.Until(() => !weapon.isRunning);
        Assert.Equal(25, run.Hero.Owner.Position.X, 0.6);
        run.Until(() => HealthFactor == 2, within: 0.6f);
        run.Play(1);
        Assert.True(run.Rig.mainCameraTrans.Forward.AngleTo(Vector3.UnitZ) < 1);
        run.Tap(Key.MouseLeft);
        run.Step(2);
        Assert.Equal(5, weapon.currentClipBullet);
    }

    [Fact]
    public void A_move_that_another_has_replaced_does_not_stop_the_hero_on_his_way()
    {
        string moves = Move("-6,0,0", blocks: false, delay: 1) + Move("60,0,0", delay: 1.2f);
        using var run = new MissionRun(moves + SetFactor(2) + LongWait);
        run.Until(() => HealthFactor == 2);
        Assert.Equal(60, run.Hero.Owner.Position.X, 0.6);
        Assert.Empty(run.Warnings);
    }

    [Fact]
    public void The_turn_at_the_end_of_a_move_waits_in_a_pause_and_ends_though_the_view_is_turned_anew()
    {
        using var run = new MissionRun(Move("5,0,0", "<T>5,0,9</T>", delay: 1) + SetFactor(2) + LongWait);
        var rig = run.Rig;
        run.Until(() => rig.IsTurning);
        run.Tap(Key.Escape);
        var view = rig.mainCameraTrans.Forward;
        run.Play(2);
        Assert.Equal((view, 1), (rig.mainCameraTrans.Forward, HealthFactor));

        run.Tap(Key.Escape);
        rig.TurnTo(Vector3.Zero, seconds: 100);
        run.Until(() => HealthFactor == 2, within: 0.6f);
    }

    [Fact]
    public void After_a_scripted_look_the_player_has_view_and_weapon_back()
    {
        using var run = new MissionRun(Item("HeroLook", delay: 2) + SetFactor(2) + LongWait);
        var rig = run.Rig;
        run.Until(() => rig.mainCameraTrans.Forward.X < -0.9f);
        Assert.False(rig.canMove.IsOpen);
        run.Until(() => HealthFactor == 2);
        run.Play(1);
        run.Tap(Key.MouseLeft);
        run.Step(2);
        Assert.Equal((true, 5), (rig.canMove.IsOpen, run.Weapon.currentClipBullet));
    }

    [Fact]
    public void A_hero_who_dies_while_he_looks_back_does_not_get_his_view_again()
    {
        using var run = new MissionRun(Item("HeroLook", delay: 2) + LongWait);
        run.Until(() => Scene.Find("HeroLook") != null);
        run.Play(3);
        run.Hero.Hit(1000, isRight: true);
        run.Play(6);
        Assert.False(run.Rig.canMove.IsOpen);
    }

    [Fact]
    public void A_luring_car_calls_the_next_wave_early_but_does_not_win_over_a_living_one()
    {
        string far = Zombies(Wave("90,0,0")), farther = Zombies(Wave("100,0,0"));
        using var run = new MissionRun(Item("CarInteractive", "5", "14,0,0") + far + farther + SetFactor(2));
        var first = Assert.Single(StgZombieBornDealer.zombies);
        var car = Assert.Single(Scene.All<GameItemCarInteractive>());
        car.Hit(1, 0, Vector3.UnitX, car.Owner.Position, isHitByBullet: false);
        Assert.NotSame(car.Owner, first.target);
        car.Hit(1, 0, Vector3.UnitX, car.Owner.Position, isHitByBullet: true);
        Assert.Same(car.Owner, first.target);

        run.Until(() => StgZombieBornDealer.zombies.Count == 2, within: 1);
        StgZombieBornDealer.zombies[1].Kill();
        run.Play(8);
        Assert.Equal((2, false), (HealthFactor, run.Hero.isLoaded));
        Assert.Same(run.Hero.Owner, first.target);
        KillAll();
        Assert.True(run.PlayToEnd(within: 5));
    }

    [Fact]
    public void Only_dogs_nearby_hear_of_the_death_of_another()
    {
        const int Pack = 8;
        string Dogs(string at) => Wave(at, Pack, type: 21, Fight.Dog, range: 1);
        using var run = new MissionRun(Zombies(Dogs("60,0,0") + Dogs("80,0,0")));
        run.Until(() => StgZombieBornDealer.zombies.Count == 2 * Pack);
        StgZombieBornDealer.NotifyAllDogsDie(new(60, 0, 5));
        var threatened = StgZombieBornDealer.zombies.FindAll(dog => dog.state == ZombieDogWeak.STATE_THREATENED);
        Assert.NotEmpty(threatened);
        Assert.All(threatened, dog => Assert.InRange(dog.Owner.Position.X, 50, 70));
    }

    [Fact]
    public void The_console_names_what_a_mission_waits_for_and_after_an_idle_minute_the_log_does()
    {
        using var run = new MissionRun(Item("EventDelay", "200"));
        DevConsole.Show();
        run.Play(1);
        const string Waits = "event 2 PrefabBorn Item/EventDelay 200";
        Assert.Contains("Waits for " + Waits, Scene.Find("logLabel")!.Get<Label>()!.Text);
        Assert.DoesNotContain(Log.Recent, line => line.Text.Contains(Waits));
        run.Play(121);
        Assert.Single(Log.Recent, line => line.Text.Contains(Waits));
    }

    [Fact]
    public void A_death_that_is_reported_twice_counts_once()
    {
        using var run = new MissionRun(Zombies(Wave("60,0,0", count: 2, range: 2)));
        var (dealer, zombie) = (StgZombieBornDealer.zombieDealers[0], StgZombieBornDealer.zombies[0]);
        dealer.HandleZombieDie(zombie);
        dealer.HandleZombieDie(zombie);
        Assert.Equal(1, StgZombieBornDealer.WaveZombieRemain());
    }

    [Fact]
    public void A_zombie_whose_position_is_NaN_returns_to_its_spawn_point()
    {
        using var run = new MissionRun(Zombies(Wave("60,0,0")));
        var zombie = Assert.Single(StgZombieBornDealer.zombies);
        zombie.Owner.Position = new Vector3(float.NaN);
        run.Play(1.1f);
        Assert.InRange(zombie.Owner.Position.X, 50, 62);
    }
}
