using System.Collections;
using System.Reflection;
using static Linxi.Game.Tests.Fight;

namespace Linxi.Game.Tests;

public sealed class SpecialZombieTests
{
    static readonly Vector2 Sac = new(2, 0);

    [Theory]
    [InlineData("Zombie/msdog_skinny", Dog, "Bip01 Head")]
    [InlineData("Zombie/mspolluter_crystal", Polluter, "Sac")]
    [InlineData("Zombie/msironman_plate", IronMan, "Bip001 L Hand")]
    [InlineData("Zombie/msjumper_long", Jumper, "Bip001 R Hand")]
    [InlineData("Zombie/fsscreamer_pale", Screamer, "Bip001 R Hand")]
    [InlineData("Zombie/mfspoiler_bloat", Spoiler, "Bip001 Spine")]
    [InlineData("Zombie/msreborn_shirt", Reborn, "TongueNode")]
    [InlineData("Zombie/msspanner_overall", Spanner, "WeaponNode")]
    [InlineData("Zombie/msthrower_saw", Thrower, "RightHandNode")]
    [InlineData("Item/ZombieHunter", 0, "Bip001 R Hand")]
    [InlineData("Item/ZombieSodierSniper", 0, "Muzzle")]
    public void Each_has_its_nodes_and_mask_and_its_clips_call_every_event_that_it_waits_for(string template, int behaviour,
        string node)
    {
        using var run = new MissionRun();
        ZombieTypeManager.LoadAll();
        var body = PrefabResources.Get(template)!.Copy();
        var zombie = body.Get<ZombieAbs>() ?? body.Add(ZombieBornPool.Sample(0, behaviour)!);
        zombie.typeName = template.Split('/')[1];
        body.Active = true;
        zombie.SetUp();
        Assert.NotNull(body.Find(node));
        if (behaviour > 0) Assert.NotNull(Assets.Get<Texture>($"Texture/{zombie.typeName.Split('_')[0]}/head"));

        var called = zombie.anim.StateMachine!.States.Values.SelectMany(state => state.EventsByClip).SelectMany(events => events)
            .Select(clipEvent => clipEvent.Call).Distinct().ToList();
        Assert.All(called, name => Assert.True(Messages.Understands(body, name), name));
        var awaited = zombie.GetType().GetMethods().Where(method => method.DeclaringType != typeof(ZombieAbs))
            .Select(method => method.Name).Where(name => name.StartsWith("Animat") || name.StartsWith("BoomBody"));
        Assert.Subset(called.ToHashSet(), awaited.ToHashSet());
    }

    [Theory]
    [InlineData(Dog, 21, 20, "DIE")]
    [InlineData(Screamer, 24, 14, "DIE")]
    [InlineData(IronMan, 22, 10, "DIE")]
    [InlineData(Spanner, 27, 14, "DIE_")]
    [InlineData(Thrower, 28, 12, "DIE")]
    [InlineData(Jumper, 23, 24, "DIE")]
    [InlineData(Reborn, 26, 14, "DIE_")]
    public void Each_reaches_the_hero_hurts_him_and_dies(int behaviour, int type, int distance, string death)
    {
        using var run = Against(behaviour, out var zombie, $"{distance},0,0", type, seed: behaviour);
        run.Until(() => run.Hero.hp < 100, within: 40);
        zombie.Shoot(Trunk, zombie.hp);
        run.Play(0.2f);
        Assert.StartsWith(death, zombie.anim.State);
        Assert.Empty(Zombies);
        run.Until(() => zombie.IsDestroyed, within: 8);
    }

    [Theory]
    [InlineData(Polluter, 20, "Bip001 L Foot")]
    [InlineData(Dog, 21, "Bip01 L Foot")]
    [InlineData(IronMan, 22, "Bip001 L Foot")]
    [InlineData(Jumper, 23, "Bip001 L Foot")]
    [InlineData(Screamer, 24, "Bip001 L Foot")]
    [InlineData(Spoiler, 25, "Bip001 L Foot")]
    [InlineData(Reborn, 26, "Bip001 L Foot")]
    [InlineData(Spanner, 27, "Bip001 L Foot")]
    [InlineData(Thrower, 28, "Bip001 L Foot")]
    [InlineData(Polluter, 20, "Bip001 L Foot", 0.3f, 4)]
    [InlineData(IronMan, 22, "Bip001 L Foot", 0.6f, 5)]
    [InlineData(Screamer, 24, "Bip001 L Foot", 0.6f, 6)]
    [InlineData(Reborn, 26, "Bip001 L Foot", 0.8f, 12)]
    public void Planted_feet_do_not_slide(int behaviour, int type, string foot, float wound = 0, float after = 3)
    {
        using var run = Against(behaviour, out var zombie, "78,0,0", type);
        run.Play(0.1f);
        if (wound > 0) zombie.Shoot(behaviour == Polluter ? Sac : Trunk, wound * zombie.hp);
        run.Play(after);
        float from = zombie.Owner.Position.X;
        float slip = run.Slip(zombie.Owner.Find(foot)!, ahead: -Vector3.UnitX);
        float speed = (from - zombie.Owner.Position.X) / 3;
        Assert.InRange(speed, 0.8f, 12);
        Assert.InRange(slip / speed, -0.2f, 0.2f);
    }

    [Theory]
    [InlineData(Jumper, 23)]
    [InlineData(Screamer, 24)]
    [InlineData(Spoiler, 25)]
    public void Who_stands_after_a_flinch_does_not_walk_on_the_spot(int behaviour, int type)
    {
        using var run = Against(behaviour, out var zombie, "60,0,0", type);
        run.Play(2);
        for (int shots = 0; shots < 9 && zombie.anim.State != "ATTACKED"; shots++)
            zombie.Shoot(Trunk, 1);
        run.Play(1.2f);
        var (foot, body) = (zombie.Owner.Find("Bip001 L Foot")!, zombie.Owner.Position);
        var steps = Enumerable.Range(0, 40).Select(_ =>
        {
            run.Step();
            return foot.Position.X;
        }).ToList();
        Assert.Equal((body, "IDLE"), (zombie.Owner.Position, zombie.anim.State));
        Assert.InRange(steps.Max() - steps.Min(), 0, 0.1f);
    }

    [Fact]
    public void A_polluter_left_alone_spits_for_ever_and_its_spit_can_be_shot_down()
    {
        using var run = Against(Polluter, out var zombie, "26,0,0", type: 20);
        run.Until(() => run.Hero.hp < 100);
        Assert.Equal(92, run.Hero.hp, 0.1);
        var spit = SpitInFlight(run);
        spit.Hit(99, 0, Vector3.Zero, spit.Owner.Position, isHitByBullet: true);
        run.Play(1.5f);
        Assert.Equal(92, run.Hero.hp, 0.1);

        run.Until(() => { run.Hero.hp = 100; return Time.Now > 95; }, within: 95);
        Assert.Equal([zombie], Zombies);
    }

    [Fact]
    public void Its_sac_bursts_after_a_quarter_of_its_health_and_it_comes_to_strike()
    {
        using var run = Against(Polluter, out var zombie, "26,0,0", type: 20);
        zombie.Shoot(Trunk, 500);
        zombie.Shoot(Sac, 224);
        Assert.False(((ZombieCrystalPolluter)zombie).isFrenzyd);
        zombie.Shoot(Sac, 1);
        var sac = zombie.Owner.Find("Sac")!.Get<Collider>()!;
        Assert.Equal((ZombieCrystalPolluter.STATE_FRENZY, false), (zombie.state, sac.On));
        run.Until(() => zombie.lastAttackTime > 0, within: 12);
        Assert.InRange(zombie.DistanceToGoal, 3, 6);
    }

    [Theory]
    [InlineData(Polluter, 20, ZombieCrystalPolluter.STATE_FRENZY_WALK)]
    [InlineData(Reborn, 26, ZombieReborn.STATE_REBORN_RUN)]
    public void A_lure_reaches_neither_who_roars_nor_who_rises_and_later_they_return_to_their_run(int behaviour, int type,
        int run2)
    {
        using var run = Against(behaviour, out var zombie, "30,0,0", type);
        zombie.Shoot(Sac, 0.8f * zombie.hp);
        int busy = zombie.state;
        zombie.AttackToWalk();
        Assert.Equal(busy, zombie.state);
        run.Until(() => zombie.state == run2, within: 12);
        zombie.AttackToWalk();
        Assert.Equal(run2, zombie.state);
        run.Until(() => run.Hero.hp < 100, within: 30);
    }

    [Fact]
    public void A_jumper_called_off_in_the_air_lands_and_shot_there_it_takes_double_and_falls_to_the_ground()
    {
        using var run = Against(Jumper, out var zombie, "26,0,0", type: 23);
        run.Until(() => zombie.state == ZombieLeaper.STATE_JUMP, within: 8);
        run.Play(0.4f);
        zombie.AttackToWalk();
        Assert.Equal(ZombieLeaper.STATE_JUMP, zombie.state);
        zombie.Shoot(Trunk, 10);
        Assert.Equal(330, zombie.hp);
        Assert.True(zombie.Owner.Position.Y > 2);

        zombie.hp = 150;
        GameGrenadeNormal.Throw(zombie.Owner.Position, Vector3.UnitX, 0, "Add/GrenadeNormal")!.Boom(); // Of 100 damage.
        Assert.Equal(1, StgZombieBornDealer.specialKillCount);
        run.Play(2);
        Assert.Equal("JUMP_DIE", zombie.anim.State);
        Assert.Equal(0, zombie.Owner.Position.Y, 0.1);
    }

    [Fact]
    public void A_jumper_that_has_landed_reaches_only_so_far()
    {
        using var run = Against(Jumper, out var zombie, "26,0,0", type: 23);
        run.Until(() => zombie.state == ZombieAbs.STATE_ATTACK, within: 10);
        Assert.InRange(zombie.DistanceToGoal, 3.5f, 4.5f);
        Assert.Equal(0, zombie.Owner.Position.Y, 0.05);
        run.Hero.agent.On = false;
        run.Hero.Owner.Position -= new Vector3(8, 0, 0);
        run.Play(12);
        Assert.Equal(100, run.Hero.hp);
    }

    [Fact]
    public void A_screamer_stopped_in_time_stays_silent_and_one_that_screams_frees_the_hero_however_she_ends()
    {
        foreach (string end in new[] { "silenced", "killed", "removed", "screamed" })
        {
            using var run = Against(Screamer, out var zombie, "30,0,0", type: 24);
            run.Play(0.5f);
            zombie.Shoot(Trunk, 260);
            Assert.Equal(ZombieScreamer.STATE_ROAR, zombie.state);
            if (end == "silenced") zombie.Kill();
            run.Play(1.5f);
            Assert.Equal(end == "silenced", CanAct(run));
            if (end == "killed") zombie.Kill();
            if (end == "removed") zombie.Owner.Destroy();
            run.Play(end == "screamed" ? 2.1f : 0.1f);
            Assert.True(CanAct(run), end);
            run.Until(run.IsQuiet, within: 0.6f);
        }
    }

    [Fact]
    public void Of_two_screamers_the_last_one_frees_the_hero_and_neither_slow_motion_nor_a_pause_changes_her_time()
    {
        using var run = new MissionRun(Script.Zombies(Script.Wave("30,0,0", 2, 24, Screamer, range: 3)) + Script.LongWait);
        run.Until(() => Zombies.Count == 2);
        run.Play(1);
        var (first, second) = (Zombies[0], Zombies[1]);
        first.Shoot(Trunk, 260);
        run.Play(1);
        second.Shoot(Trunk, 260);
        run.Play(1.4f);
        first.Kill();
        run.Play(0.1f);
        Assert.False(CanAct(run));

        GameMenu.INSTANCE!.ShowPauseMenu();
        run.Play(5);
        GameMenu.INSTANCE.pauseMenu.Hide();
        run.Step();
        Assert.False(CanAct(run));
        GameSlowMotion.INSTANCE.Slow(GameSlowMotion.Inject, 0.1f, 20);
        run.Play(2.2f);
        Assert.True(CanAct(run));
    }

    [Fact]
    public void The_scream_lets_go_of_the_trigger_and_the_mouse_turns_nothing()
    {
        using var run = Against(Screamer, out var zombie, "30,0,0", type: 24);
        run.Press(Key.MouseLeft);
        zombie.Shoot(Trunk, 260);
        run.Play(2);
        var view = run.Rig.mainCameraTrans.LocalEuler;
        run.Send(InputEvent.MouseMoved(new Vector2(300, 80)));
        Assert.Equal((view, false), (run.Rig.mainCameraTrans.LocalEuler, run.Weapon.isFiring));
    }

    [Theory]
    [InlineData("10,0,0", false, 65)]
    [InlineData("20,0,0", true, 100)]
    public void A_spoiler_bursts_once_near_the_hero_or_harmlessly_where_it_is_shot(string at, bool isShot, int left)
    {
        using var run = Against(Spoiler, out var zombie, at, type: 25);
        if (isShot) zombie.Kill();
        run.Until(() => zombie.isDead, within: 10);
        run.Play(1.5f);
        zombie.Owner.Send("BoomBodyNear");
        Assert.Equal(left, run.Hero.hp, 0.1);
        var standing = zombie.Owner.GetAllBelow<Collider>().Where(collider => collider.On);
        Assert.All(standing, collider => Assert.EndsWith("Leg", collider.Owner.Tag));
        Assert.Equal(isShot, Scene.Find("GameKillSpecialEffect") != null);
    }

    [Fact]
    public void No_hat_hangs_in_the_air_where_a_spoiler_has_burst()
    {
        using var run = new MissionRun(Script.Zombies(Script.Wave("20,0,0", 1, 25, Spoiler), delay: 1) + Script.LongWait,
            beforeLoading: () => ChinaConfigure.data.DecorateType = Constants.DecType_Christmas);
        run.Until(() => Zombies.Count > 0);
        var hat = Zombies[0].Owner.Find("christmas_hat")!.GetBelow<Renderer>()!;
        Assert.True(hat.Owner.ActiveInScene);
        Zombies[0].Kill();
        run.Play(1.5f);
        Assert.False(hat.Owner.ActiveInScene);
    }

    [Fact]
    public void When_a_dog_dies_the_pack_may_flee_which_ends_the_wave_and_is_no_kill()
    {
        using var run = new MissionRun(Script.Zombies(Script.Wave("40,0,0", 12, 21, Dog, range: 3)) + Script.LongWait, seed: 4);
        run.Until(() => Zombies.Count == 12);
        run.Play(0.5f);
        var pack = Zombies.ToList();
        pack[0].Kill();
        run.Step();
        Assert.Contains(pack, dog => dog.state == ZombieDogWeak.STATE_THREATENED);
        ZombieAbs? fled = null;
        run.Until(() =>
        {
            run.Hero.hp = 100;
            fled = pack.Find(dog => dog is { isDead: true, hp: > 0 });
            return fled != null;
        }, within: 20);
        Assert.DoesNotContain(fled, Zombies);
        Assert.True(fled!.noHurt);
    }

    [Fact]
    public void A_dog_that_backs_off_goes_on_after_a_flinch()
    {
        using var run = new MissionRun(Script.Zombies(Script.Wave("40,0,0", 12, 21, Dog, range: 3)) + Script.LongWait, seed: 4);
        run.Until(() => Zombies.Count == 12);
        run.Play(0.5f);
        var pack = Zombies.OfType<ZombieDogWeak>().ToList();
        pack[0].Kill();
        run.Step();
        var dog = pack.Find(dog => dog is { state: ZombieDogWeak.STATE_THREATENED, currentSpeed: < 0 })!;
        run.Until(() =>
        {
            dog.Hit(0, Vector2.Zero, Vector2.Zero, 0);
            run.Step();
            return dog.currentSpeed == 0;
        }, within: 1);
        run.Play(1.1f);
        Assert.Equal((ZombieDogWeak.STATE_THREATENED, -1f), (dog.state, dog.currentSpeed));
    }

    [Fact]
    public void The_iron_man_staggers_once_and_only_when_head_or_trunk_is_hit()
    {
        using var run = Against(IronMan, out var zombie, "40,0,0", type: 22);
        run.Play(1);
        zombie.Shoot(new Vector2(1, -1), 800);
        Assert.NotEqual("ATTACKED", zombie.anim.State);
        zombie.Shoot(Trunk, 1);
        Assert.Equal("ATTACKED", zombie.anim.State);
        run.Play(4);
        zombie.Shoot(Trunk, 1);
        Assert.Equal("IDLE", zombie.anim.State);
    }

    [Theory]
    [InlineData(false, ZombieReborn.STATE_REBORN)]
    [InlineData(true, ZombieAbs.STATE_MOVE)]
    public void Shot_down_from_afar_a_zombie_rises_again_but_not_from_a_script_in_the_toned_down_mode(bool tonedDown, int state)
    {
        using var run = new MissionRun(Script.Zombies(Script.Wave("30,0,0", 1, 26, Reborn), delay: 1) + Script.LongWait,
            beforeLoading: () => Profile.isRiverCrab = tonedDown);
        Profile.isRiverCrab = tonedDown;
        run.Until(() => Zombies.Count > 0);
        run.Step(2);
        var zombie = Zombies[0];
        zombie.Shoot(Trunk, 125);
        Assert.Equal(state, zombie.state);
        Assert.Equal(!tonedDown, zombie.Owner.Find("tongue") != null);
    }

    [Fact]
    public void A_spanner_flies_off_when_its_owner_dies()
    {
        using var run = Against(Spanner, out var zombie, "20,0,0", type: 27);
        var spanner = zombie.Owner.Find("Spanner")!;
        zombie.Kill();
        run.Play(0.5f);
        Assert.Null(spanner.Parent);
        Assert.True(spanner.Position.Y > 3);
        run.Play(5);
        Assert.True(spanner.IsDestroyed);
    }

    [Fact]
    public void A_thrower_answers_shots_with_three_grenades_at_most()
    {
        using var run = Against(Thrower, out var zombie, "40,0,0", type: 28);
        run.Until(() =>
        {
            run.Hero.hp = zombie.hp = 100;
            if (zombie.DistanceToGoal < 20) zombie.Owner.Position = new Vector3(40, 0, 0);
            zombie.Shoot(Trunk, 1);
            return Time.Now > 60;
        }, within: 60);
        Assert.Equal(3, zombie.specialAttacks);
    }

    [Fact]
    public void A_hunter_leaps_over_the_hero_in_a_slow_motion_that_his_death_ends()
    {
        using var run = new MissionRun(Script.Item("ZombieHunter", at: "24,0,0") + Script.LongWait);
        run.Until(() => Zombies.Count > 0);
        var hunter = Zombies[0];
        run.Until(() => Time.Scale < 0.05f, within: 10);
        GameMenu.INSTANCE!.ShowPauseMenu();
        run.Play(1);
        GameMenu.INSTANCE.pauseMenu.Hide();
        run.Step(2);
        Assert.InRange(Time.Scale, 0.005f, 0.05f);
        hunter.Kill();
        run.Step(2);
        Assert.Equal((1, 0), (Time.Scale, Zombies.Count));
        run.Play(2);
        Assert.Equal(0, hunter.Owner.Position.Y, 0.1);
    }

    [Fact]
    public void An_enemy_that_a_script_places_is_among_those_of_the_waves_and_ends_its_event_with_its_death()
    {
        using var run = new MissionRun(Script.Item("ZombieSodierSniper", at: "30,0,0"));
        run.Until(() => Zombies.Count > 0);
        var sniper = (ZombieSodierSniper)Zombies[0];
        run.Until(() => run.Hero.hp < 100, within: 8);
        run.Until(() => sniper.glint!.Active, within: 3);
        sniper.Kill();
        run.Step(2);
        Assert.False(sniper.glint!.Active);
        Assert.Empty(Zombies);
        Assert.True(run.PlayToEnd());
    }

    [Fact]
    public void An_alarm_does_not_make_a_soldier_shoot_at_those_whom_the_hero_protects()
    {
        using var run = new MissionRun(Script.Item("ZombieTargetPerson", at: "20,0,4") + Script.Item("CarAlarm", "6,1", "50,0,0", blocks: false)
            + Script.Item("ZombieSodierSniper", at: "30,0,0"));
        run.Until(() => Zombies.Count > 0);
        Scene.All<GameItemCarCollider>()[0].Hit(2, 0, Vector3.Zero, Vector3.Zero, isHitByBullet: true);
        run.Until(() => run.Hero.hp < 80, within: 20);
        var person = Scene.All<ZombieTargetPerson>().Single();
        Assert.Equal(person.maxBlood, person.blood);
    }

    [Fact]
    public void The_first_spit_grenade_tongue_scream_and_burst_read_nothing_from_the_disk()
    {
        (int Type, int Behaviour)[] kinds =
            [(20, Polluter), (24, Screamer), (25, Spoiler), (26, Reborn), (28, Thrower), (23, Jumper), (21, Dog)];
        string waves = string.Concat(kinds.Select(kind => Script.Wave("26,0,0", 1, kind.Type, kind.Behaviour, range: 3)));
        using var run = new MissionRun(Script.Zombies(waves, delay: 1) + Script.LongWait);
        var known = FilesInMemory();
        run.Until(() => Zombies.Count == 7);
        run.Play(1);
        foreach (var zombie in Zombies.ToList())
            zombie.Shoot(zombie is ZombieCrystalPolluter ? Sac : Trunk, 0.8f * zombie.hp);
        run.Until(() => { run.Hero.hp = 100; return Time.Now > 30; });
        Zombies.ToList().ForEach(zombie => zombie.Kill());
        run.Play(3);
        Assert.Equal([], FilesInMemory().Except(known).Order());
    }

    static HashSet<string> FilesInMemory()
    {
        var cache = typeof(ContentFile).GetField("assets", BindingFlags.Instance | BindingFlags.NonPublic)!;
        return [.. Assets.Files.Where(file => ((ICollection)cache.GetValue(file)!).Count > 0).Select(file => file.Path)];
    }

    [Fact]
    public void Behind_the_prisons_fences_some_roam_whom_nobody_can_kill()
    {
        using var run =
            new MissionRun(files: (MissionRun.ScriptFile, Script.Whole(Script.LongWait, level: "PrisonOutside01Day")));
        var show = Scene.All<ZombieWanderShow>();
        var posts = show.ConvertAll(zombie => zombie.Owner.Position);
        show.ForEach(zombie => zombie.Kill());
        run.Play(40);
        Assert.Equal(5, show.Count(zombie => zombie is { isDead: false, noHurt: true }));
        var walked = posts.Zip(show, (post, zombie) => Vector3.Distance(post, zombie.Owner.Position)).ToList();
        Assert.InRange(walked.Max(), 0.5f, 8);
    }

    static bool CanAct(MissionRun run) => run.Rig.canMove.IsOpen && GameMenu.INSTANCE!.gameController.canControl.IsOpen;

    static GameItemZombieSpit SpitInFlight(MissionRun run)
    {
        run.Until(() => Scene.All<GameItemZombieSpit>().Count > 0);
        return Scene.All<GameItemZombieSpit>()[0];
    }
}
