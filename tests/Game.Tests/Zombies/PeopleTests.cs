using static Linxi.Game.Tests.Script;

namespace Linxi.Game.Tests;

public sealed class PeopleTests
{
    const string Pistol = "ZombieTargetPersonPistol", Porter = "ZombieTargetPersonPorter", Wounded = "ZombieTargetPersonWounded";

    static List<ZombieAbs> Living => Fight.Zombies;

    static T Person<T>() where T : Component => Scene.All<T>().Single();

    static string Walker(string name, string behaviour, string from, string to, string then = "10,0,0") =>
        Event(31, $"<P>{from}</P><A>0,90,0</A><T>{to}</T><T2>{then}</T2><N>{name}</N><B>{behaviour}</B>", blocks: false);

    static MissionRun Mission(string events, string weapons = "M629", bool tutorial = false) =>
        new(events + LongWait, weapons: weapons, beforeLoading: () => Constants.isTutorial = tutorial);

    [Fact]
    public void A_bad_field_keeps_the_defaults_from_there_on()
    {
        using var run = Mission(
            Item(Pistol, "300,2,4,50", "10,0,2") + Item(Pistol, "300,2,0,50", "10,0,-2") + Item(Pistol, "-5,2", "14,0,2")
            + Walker(Porter, "80,2,Piano,2", "14,0,-2", "14,0,-2"));
        run.Play(0.1f);
        Assert.Equal([(300, 2, 50), (300, 2, -100), (200, 5, -100)],
            Scene.All<ZombieTargetPersonPistol>().Select(person => (person.maxBlood, person.shootDmg, person.accuracy)));
        var porter = Person<ZombieTargetPersonPorter>();
        Assert.Equal((80, 2, "WoodenBox", 2), (porter.maxBlood, porter.desireSpeed, porter.itemName, porter.targetItemCount));
    }

    [Fact]
    public void Armed_people_shoot_the_nearest_zombie_in_sight_and_the_kill_is_the_heros()
    {
        using var run = Mission(Item(Pistol, "200,60,3,100", "4,0,0") + Zombies(Wave("20,0,0") + Wave("30,0,0"), blocks: false));
        run.Until(() => Living.Count == 2);
        var person = Person<ZombieTargetPersonPistol>();
        run.Until(() => person.targetZombie != null);
        Assert.Same(Living.MinBy(zombie => zombie.Owner.Position.X), person.targetZombie);
        run.Until(() => Living.Count == 0);
        Assert.Equal(2, StgZombieBornDealer.normalKillCount);
        run.Until(() => person.anim.State == "IDLE");
    }

    [Fact]
    public void Half_dead_she_goes_on_in_a_stoop_and_dead_she_fails_the_mission()
    {
        using var run = Mission(Item(Pistol, "100", "6,0,0") + Zombies(Wave("20,0,0"), blocks: false));
        run.Until(() => Living.Count == 1);
        var person = Person<ZombieTargetPersonPistol>();
        person.Hit(60);
        run.Until(() => person.anim.State == "HURT_SHOOT", within: 8);
        person.Hit(60);
        Assert.False(run.PlayToEnd(within: 1));
        Assert.Equal("DIE", person.anim.State);
    }

    [Fact]
    public void In_the_tutorial_the_pistol_person_survives()
    {
        using var run = Mission(Item(Pistol, "100", "6,0,0"), tutorial: true);
        var person = Person<ZombieTargetPersonPistol>();
        person.Hit(500);
        run.Play(0.1f);
        Assert.Equal((1, false, false), (person.blood, person.isDead, run.Hero.isLoaded));
    }

    [Fact]
    public void The_machine_gun_fires_its_belt_and_is_silent_for_three_seconds()
    {
        using var run =
            Mission(Item("ZombieTargetPersonMachineGun", "200,0.01,10", "6,0,0") + Zombies(Wave("30,0,0"), blocks: false));
        var gunner = Person<ZombieTargetPersonMachineGun>();
        run.Until(() => gunner.state == ZombieTargetPersonMachineGun.STATE_RELOAD, within: 10);
        Assert.Equal(0, gunner.currentBullet);
        Assert.Equal(3, run.Until(() => gunner.currentBullet == 40), 0.05);
    }

    [Fact]
    public void The_caller_calls_after_ten_seconds_loses_his_door_and_then_his_life()
    {
        using var run = Mission(Item("ZombieTargetPersonCallInCar", "100", "10,0,0"));
        var caller = Person<ZombieTargetPersonCallInCar>();
        Assert.Equal(10, run.Until(() => caller.anim.State == "CALL"), 0.5);
        caller.Hit(50);
        Assert.Equal((false, true), (caller.door1Obj.Active, caller.door2Obj.Active));
        run.Play(0.2f);
        Assert.NotEqual(0, caller.shakeRot.Owner.LocalEuler.Z);
        caller.Hit(50);
        Assert.False(run.PlayToEnd(within: 1));
    }

    [Fact]
    public void The_porter_fetches_each_load_drops_it_at_the_second_place_and_wins()
    {
        using var run = Mission(Walker(Porter, "200,1.5,MedicineCase,2", "6,0,0", "9,0,0", "14,0,0") + Item("CountLoads"));
        var porter = Person<ZombieTargetPersonPorter>();
        run.Until(() => porter.state == ZombieTargetPersonPorter.STATE_MOVE_CARRY);
        var load = Assert.Single(porter.itemParentTrans.Children);
        Assert.InRange(load.Position.Y, 1, 2.5f);
        run.Until(() => porter.alreadyFinished == 1);
        run.Step();
        Assert.Equal("1/2", GameMenu.INSTANCE!.gameInfomation.descLabel.Text);
        Assert.Null(load.Parent);
        Assert.InRange(load.Position.Y, 0, 0.6f);
        Assert.InRange(load.Position.X, 13, 16);
        Assert.True(run.PlayToEnd());
        Assert.Equal(2, porter.alreadyFinished);
        Assert.All(Scene.All<RigidBody>(), load => Assert.True(Vector3.Distance(load.Owner.Position, porter.Owner.Position) > 0.9f));
    }

    [Fact]
    public void The_porters_last_loads_are_those_of_the_pile()
    {
        using var run = Mission(
            Item("Carry/MedicineCase", at: "8,0.4,1") + Walker(Porter, "200,1.5,MedicineCase,2", "6,0,0", "9,0,0", "14,0,0"));
        Assert.True(run.PlayToEnd());
        Assert.Equal(2, Scene.All<RigidBody>().Count(body => body.Owner.Position.X > 12));
        Assert.DoesNotContain(Scene.All<RigidBody>(), body => body.Owner.Position.X is > 7 and < 10);
    }

    [Fact]
    public void The_porter_minds_no_blow_while_he_lifts_a_load()
    {
        using var run = Mission(Walker(Porter, "200,1.5", "6,0,0", "9,0,0", "14,0,0"));
        var porter = Person<ZombieTargetPersonPorter>();
        run.Until(() => porter.state == ZombieTargetPersonPorter.STATE_PICKUP);
        porter.Hit(150);
        Assert.Equal((50, false), (porter.blood, porter.isHurt));
        run.Until(() => porter.state == ZombieTargetPersonPorter.STATE_MOVE_CARRY);
        porter.Hit(1);
        Assert.True(porter.isHurt);
    }

    [Fact]
    public void The_heros_shot_scares_the_wounded_who_then_goes_on_and_wins()
    {
        using var run = Mission(Walker(Wounded, "200,3", "8,0,0", "12,0,0"));
        var person = Person<ZombieTargetPersonWounded>();
        run.Until(() =>
        {
            if (run.PointAt(person.Owner.Position + new Vector3(0, 2, 0)) < 0.3f) run.Tap(Key.MouseLeft);
            return person.state == WoundedWalker.STATE_SCARED;
        }, within: 3);
        Assert.Equal((200, "SCARED"), (person.blood, person.anim.State));
        var bubble = Assert.Single(Scene.All<SpeechBubble>());
        Assert.Equal(WordResources.GetWord("person_dontshoot"), bubble.words.Shown);
        run.Play(0.5f);
        Assert.Equal(1, bubble.Owner.Require<Panel>().Alpha);
        Assert.Equal(4.5, run.Until(() => person.state == WoundedWalker.STATE_MOVE), 0.1);
        person.HitByHero();
        Assert.Equal(WoundedWalker.STATE_MOVE, person.state);
        Assert.True(run.PlayToEnd());
        Assert.InRange(person.Owner.Position.X, 11, 13);
    }

    [Fact]
    public void Who_cannot_reach_the_destination_arrives_at_the_nearest_place()
    {
        // The destination is in a house, behind which there is a yard.
        using var run = Mission(Walker(Wounded, "200,6", "8,0,0", "8,6,40"));
        Assert.True(run.PlayToEnd());
        Assert.Contains(run.Warnings, warning => warning.Contains("cannot reach"));
    }

    [Fact]
    public void A_bystanders_death_is_no_defeat_and_he_is_gone_after_four_seconds()
    {
        using var run = Mission(Walker("ZombieTargetPersonWoundedNPC", "20", "8,0,0", "30,0,0"));
        var bystander = Person<ZombieTargetPersonWoundedNPC>();
        bystander.Hit(20);
        Assert.Equal(4, run.Until(() => bystander.IsDestroyed), 0.1);
        Assert.False(run.Hero.isLoaded);
    }

    [Fact]
    public void A_bystander_who_has_got_through_is_gone_once_the_hero_looks_away()
    {
        using var run = Mission(Walker("ZombieTargetPersonWoundedNPC", "20,6", "8,0,0", "12,0,0"));
        var bystander = Person<ZombieTargetPersonWoundedNPC>();
        run.Until(() => bystander.state == WoundedWalker.STATE_ARRIVED);
        run.Play(2);
        Assert.False(bystander.IsDestroyed);
        var behind = run.Hero.Owner.Position * 2 - bystander.Owner.Position;
        run.Until(() => run.PointAt(behind + new Vector3(0, 3, 0)) < 5);
        run.Play(0.1f);
        Assert.True(bystander.IsDestroyed);
    }

    [Fact]
    public void Allies_take_the_heros_weapon_and_their_kills_are_their_own()
    {
        using var run = Mission(
            Item("GamePersonAR", at: "4,0,2") + Item("GamePersonSR", at: "4,0,-2")
                + Zombies(Wave("24,0,0", count: 3), blocks: false),
            weapons: "AK47");
        Scene.All<GamePersonAR>().ForEach(ally => ally.accuracy = 100);
        run.Until(() => Living.Count == 3);
        run.Until(() => Living.Count == 0);
        var rifleman = Scene.All<GamePersonAR>()[0];
        var sheet = GunDataResources.GetGun("AK47")!.GetTotalAccessory(GunLevels.Full)!;
        Assert.Equal((sheet.dmg / GameWeaponController.dmgReduce, 1 / sheet.frate), (rifleman.shootDmg, rifleman.shootInterval));
        Assert.Equal((0, 15), (StgZombieBornDealer.normalKillCount, StgZombieBornDealer.actScoreOther));
    }

    [Fact]
    public void Allies_go_for_danger_and_never_for_the_dead()
    {
        using var run = Mission(Zombies(Wave("14,0,0") + Wave("18,0,0") + Wave("22,0,0"), blocks: false));
        run.Until(() => Living.Count == 3);
        var (dead, weak, strong) = (Living[0], Living[1], Living[2]);
        (dead.hp, weak.hp, weak.dangerLevel, strong.hp, strong.dangerLevel) = (0, 10, 5, 40, 10);
        Assert.Same(weak, Marksmanship.DetectZombie(new(4, 3, 0), static (zombie, _) => zombie.dangerLevel / zombie.hp));
    }

    [Theory]
    [InlineData(1000, new[] { 5, 5, 5, 5, 5, 5 })]
    [InlineData(790, new[] { 4, 4, 4, 4, 3, 3 })]
    [InlineData(655, new[] { 4, 3, 3, 4, 3, 3 })]
    [InlineData(2000, new[] { 5, 5, 5, 5, 5, 5 })]
    public void The_power_of_an_ally_stands_for_the_levels_of_his_weapon(int power, int[] levels) =>
        Assert.Equal(levels, GamePersonAR.LevelsFor(power));

    [Fact]
    public void Looking_for_a_zombie_makes_no_garbage()
    {
        using var run = Mission(Zombies(Wave("24,0,0", count: 8, range: 4), blocks: false));
        run.Until(() => Living.Count == 8);
        Look();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++) Look();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        static ZombieAbs? Look() => Marksmanship.DetectZombie(new(4, 3, 0), static (_, distance) => -distance);
    }
}
