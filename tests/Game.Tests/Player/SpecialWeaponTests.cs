/*
 * Covers weapons and bullets with rules of their own: paired pistols, bow, grenade launcher,
 * special bullets and baton, as well as the scoring of kills. Most tests fire a carried weapon in
 * a `ShootingRange` at dummies or plates. Those about damage and kills skip the gun and launch a
 * bullet template through `Shoot`, so that force and shooter are fixed. Bullets return to a pool,
 * so several tests fire twice to see that a reused one starts fresh. Kill counts are read from
 * static members of `StgZombieBornDealer`.
 */
namespace Linxi.Game.Tests;

public sealed class SpecialWeaponTests
{
    /// <summary>
    /// `Single` also demands that there is exactly one such bullet in the scene.
    /// </summary>
    static SceneObject Bullet<T>() where T : Component => Scene.All<T>().Single().Owner;

    /// <summary>
    /// Launches a bullet from the eye along +X with a force of 5. The ray must meet something
    /// within 100, since its hit is the target; place the dummy first.
    /// </summary>
    static void Shoot(SceneObject template)
    {
        var bullet = GunBulletBase.Take(template, ShootingRange.Eye)!;
        bullet.baseDmg = 5;
        bullet.SetTarget(Physics.Raycast(ShootingRange.Eye, Vector3.UnitX, 100, LayerMask.All)!.Value);
    }

    [Fact]
    public void Dual_guns_fire_in_turn_also_across_a_reload_and_only_the_right_one_lights_the_walls()
    {
        using var range = new ShootingRange("M92F");
        // Keyed by tag, which throws on a duplicate, so each hand must have its own muzzle.
        var muzzles = range.Gun.Owner.Tree().Where(node => node.Name == "muzzle").ToDictionary(node => node.Tag);
        string Next()
        {
            range.Tap(Key.MouseLeft);
            // The right muzzle's light has to run for both sides, even when the left gun fires.
            Assert.True(muzzles["RightGun"].GetBelow<Light>()!.IsRunning);
            // Fails if both flames burn or neither does. The 1.5 s that follow let this flame die
            // before the next shot is judged.
            string side = muzzles.Values.Single(muzzle => muzzle.GetBelow<MuzzleFlashParticles>()!.particles[0].IsAlive).Tag;
            range.Play(1.5f);
            return side;
        }

        string[] sides = [Next(), Next(), Next()];
        range.Tap(Key.R);
        range.Until(() => range.Gun.state == GameWeaponGun.State.IDLE);
        // Three shots end on the right, so the one after the reload comes from the left: reloading
        // does not restart the turn.
        Assert.Equal(["RightGun", "LeftGun", "RightGun", "LeftGun"], [.. sides, Next()]);
    }

    [Fact]
    public void A_pair_without_tagged_muzzles_fires_and_scatters_though_its_crosshair_knows_no_spread()
    {
        const string Hand = """<Object active="false"> <Model path="M92F_Hand"/> <ClipPlayer clips="M92F_Hand"/> </Object>""";
        using var range = new ShootingRange("M92F", files:
            [("bundles/M92F/M92F_Hand.xml", Hand),
                ("bundles/M92F/M92F_AimPoint.xml", """<Object template="UI/AimPointNormal2"/>""")]);
        ShootingRange.Plate(100, "none");
        float Spread()
        {
            range.Play(1.5f);
            return range.Scatter(100);
        }

        // A single shot may land near the centre by chance, so the widest of twelve is judged. The
        // lower bound proves there is scatter, the upper one that it stays limited.
        Assert.InRange(Enumerable.Range(0, 12).Max(_ => Spread()), 0.006f, 0.01001f);
    }

    [Theory]
    [InlineData("SceneColliderMetal", 3)]
    [InlineData("none", 3)]
    [InlineData("SceneColliderNormalMove", 0)]
    [InlineData("EnemyBody", 0)]
    [InlineData("InteractiveMetal", 0)]
    public void An_arrow_sticks_only_in_what_cannot_move(string tag, float seconds)
    {
        using var range = new ShootingRange("Swift");
        ShootingRange.Plate(50, tag);
        range.Tap(Key.MouseLeft);
        var arrow = Bullet<GunBulletBow>();
        // 50 units in half a second, so the arrow flies at about 100 units a second. 49.9 is just
        // short of the plate.
        Assert.Equal(0.5f, range.Until(() => arrow.Position.X > 49.9f), 0.06f);
        // Stuck in something fixed, the arrow stays for 3 s; on anything that can move or be hurt
        // it vanishes at once.
        Assert.Equal(seconds, range.Until(() => !arrow.Active), 0.04f);

        // An arrow from the pool is whole again.
        range.Play(1);
        range.Tap(Key.MouseLeft);
        // The same object must come back, otherwise the glow below would only prove that a new
        // arrow has one.
        Assert.Same(arrow, Bullet<GunBulletBow>());
        Assert.True(Scene.Find("ArrowGlow") is { ActiveInScene: true });
    }

    [Fact]
    public void The_launcher_hits_a_crowd_at_its_first_contact_and_marks_the_hit()
    {
        using var range = new ShootingRange("MGL-140");
        var aimedAt = Dummy.Ahead(40, "EnemyHead");
        // One dummy stands 3 units from the point of impact, inside the blast, and the other 12
        // units away, outside it.
        var beside = Dummy.At(new(40, 0, 3));
        var away = Dummy.At(new(40, 0, 12));
        var mark = range.Gun.aimPoint!.Owner.Find("upLeft")!.Get<Image>()!;
        range.Aim();
        range.Tap(Key.MouseLeft);
        // Right after the click the grenade is still in flight, so nothing may be hurt yet.
        Assert.Empty(aimedAt.Hits);
        range.Until(() => aimedAt.Hits.Count > 0);

        Assert.Equal((1, 1, 0), (aimedAt.Hits.Count, beside.Hits.Count, away.Hits.Count));
        // Damage falls with distance from the burst: the neighbour gets 50 to 90 percent of what
        // the aimed dummy gets, which itself gets at least 90 percent of the full strength.
        Assert.InRange(beside.Damage, aimedAt.Damage * 0.5f, aimedAt.Damage * 0.9f);
        float full = GunBulletGrenade.Strength * range.Gun.Stats.baseDmg;
        Assert.InRange(aimedAt.Damage, full * 0.9f, full);
        Assert.Equal(1, mark.Alpha);
    }

    [Theory]
    [InlineData("EnemyHead", 2)]
    [InlineData("EnemyBody", 0)]
    public void A_grenade_that_bursts_on_a_head_makes_all_its_kills_head_shots(string part, int headshots)
    {
        using var range = new ShootingRange("MGL-140");
        var aimedAt = Dummy.Ahead(40, part, hp: 1);
        Dummy.At(new(40, 0, 3), hp: 1);
        range.Aim();
        range.Tap(Key.MouseLeft);
        range.Until(() => aimedAt.Hits.Count > 0);
        // Both dummies die in either case. The part that the grenade touched decides for the whole
        // blast, so a head gives two head shots and a body none.
        Assert.Equal((2, headshots), (StgZombieBornDealer.normalKillCount, StgZombieBornDealer.normalHeadshotCount));
    }

    [Theory]
    [InlineData("SELVA", 2)]
    [InlineData("Shark", 2.5f)]
    public void A_special_bullet_shows_its_own_effect_in_place_of_blood_and_fades(string weapon, float seconds)
    {
        using var range = new ShootingRange(weapon);
        Dummy.Ahead(20);
        range.Tap(Key.MouseLeft);
        var bullet = Scene.All<GunBulletTec>().Single();
        range.Until(() => bullet.hitEffectObj.Active);
        // On impact the flying part gives way to the hit effect, and no blood is drawn.
        Assert.False(bullet.flightObj.Active);
        Assert.Null(Scene.Find("BloodUIGrain"));
        Assert.Equal(seconds, range.Until(() => !bullet.Owner.Active), 0.05f);

        range.Tap(Key.MouseLeft);
        var again = Scene.All<GunBulletTec>().Single();
        // The pooled bullet is taken again and must have its two parts switched back.
        Assert.Equal((bullet, true, false), (again, again.flightObj.Active, again.hitEffectObj.Active));
        // Fading changes the trail's colour, so its end alpha has to be restored: 180 / 255, about
        // 0.71.
        if (again is GunBulletTrail { trail: var trail }) Assert.Equal(180 / 255f, trail.EndColor.A, 0.01f);
    }

    [Theory]
    [InlineData("Weapon/Bullet/BulletNormal")]
    [InlineData("Weapon/Bullet/BulletNormalOther")]
    [InlineData("bundles/Death/Death_Bullet")]
    public void An_enemy_that_cannot_be_hurt_is_not_counted_until_it_really_dies(string template)
    {
        using var range = new ShootingRange();
        var dummy = Dummy.Ahead(20, hp: 1);
        dummy.MakeUnhurt();
        // Templates come from two places: the prefab resources are asked first, then the assets.
        Shoot(PrefabResources.Get(template) ?? Assets.Get<Template>(template)!.Root);
        range.Until(() => dummy.Hits.Count > 0);
        // The force of 5 exceeds the single hit point, yet a dummy that takes no harm must not be
        // booked as killed.
        Assert.False(dummy.isLogicKilled);
    }

    [Theory]
    [InlineData("Weapon/Bullet/BulletNormal")]
    [InlineData("Weapon/Bullet/BulletNormalOther")]
    public void A_shot_is_a_kill_by_what_it_takes_from_the_enemy_and_not_by_its_force(string template)
    {
        using var range = new ShootingRange();
        var dummy = Dummy.Ahead(20, hp: 2);
        dummy.Armour = 1;
        Shoot(PrefabResources.Get(template)!);
        range.Until(() => dummy.Hits.Count > 0);
        // Each shot takes only 1 because of the armour: 2 to 1, then 1 to 0. Judged by its force
        // of 5, the first would wrongly count as a kill.
        Assert.Equal((1, false), (dummy.hp, dummy.isLogicKilled));
        Shoot(PrefabResources.Get(template)!);
        range.Until(() => dummy.Hits.Count > 1);
        Assert.Equal((0, true), (dummy.hp, dummy.isLogicKilled));
    }

    [Fact]
    public void An_allys_kill_scores_for_him_alone()
    {
        using var range = new ShootingRange();
        var dummy = Dummy.Ahead(20, hp: 1);
        Shoot(PrefabResources.Get("Weapon/Bullet/BulletNormalOther")!);
        range.Until(() => dummy.Hits.Count > 0);
        // The points go to the ally's score, and the player's kill count stays at 0.
        Assert.Equal((true, dummy.dangerLevel, 0),
            (dummy.isLogicKilled, StgZombieBornDealer.actScoreOther, StgZombieBornDealer.normalKillCount));
    }

    [Fact]
    public void The_baton_chains_its_attacks_while_the_trigger_is_held_and_makes_way_for_an_injection()
    {
        using var range = new ShootingRange("M629", before: () => ShootingRange.Carry("inject"));
        range.Weapons.Take(GameWeaponBaton.Bundle);
        range.Until(() => range.Gun is GameWeaponBaton { state: GameWeaponGun.State.IDLE });
        List<string> played = [];
        string[] attacks = ["ATTACK1", "ATTACK2", "ATTACK3"];
        // Notes which attack clip plays at each blow; `Single` fails if none or several do.
        range.Gun.Fired += () => played.Add(attacks.Single(range.Gun.Owner.Get<ClipPlayer>()!.IsPlaying));
        range.Press(Key.MouseLeft);
        range.Play(2.2f);
        range.Release(Key.MouseLeft);
        // Held for 2.2 s, the trigger runs through the three attacks and wraps round to the first.
        Assert.Equal(["ATTACK1", "ATTACK2", "ATTACK3", "ATTACK1"], played);

        range.Play(4);
        range.Tap(Key.MouseLeft);
        // After a rest of 4 s the chain begins anew. Had it continued, this would be ATTACK2.
        Assert.Equal("ATTACK1", played[^1]);
        range.Play(1);
        range.Tap(Key.Digit1);
        range.Until(() => range.Weapons.injection!.isPlaying);
        // After the injection the baton has to be usable and the controls open again.
        range.Until(() => range.Gun.canFire && range.Controls.canControl.IsOpen);
    }

    [Fact]
    public void In_the_range_keys_try_every_weapon_the_grenade_and_both_bullet_cameras()
    {
        using var run = new GameRun();
        Profile.LoadAll();
        run.LoadScene("_range");
        // Keys count only once a weapon is shown and the loading screen is gone.
        run.Until(() => GameWeapon.Current is { IsShown: true } && Scene.All<LoadingScreen>().Count == 0);
        run.Play(1);
        run.Tap(Key.Left);
        run.Until(() => GameWeapon.Current is GameWeaponBaton);

        run.Tap(Key.G);
        run.Until(() => Scene.Find("GrenadeBoom2") != null, within: 6);
        foreach (var key in new[] { Key.B, Key.N })
        {
            run.Tap(key);
            // The bullet camera takes over within the key press, and the scene camera must return
            // when it is done.
            Assert.False(GameCameraController.INSTANCE!.sceneCamera.On);
            run.Until(() => GameCameraController.INSTANCE!.sceneCamera.On, within: 10);
        }
    }

    [Fact]
    public void An_outline_shows_the_zombies_of_its_moment()
    {
        // The zombie has to be there before the effect is spawned. Its outline is a second
        // material on the body renderer.
        using var range = new ShootingRange(events: Script.Zombies(Script.Wave("40,0,0")));
        range.Until(() => StgZombieBornDealer.zombies.Count > 0);
        var zombie = StgZombieBornDealer.zombies[0].zombieBodyRenderer!;
        Assert.Single(zombie.SharedMaterials);
        PrefabResources.Spawn("Item/IFEffect");
        Assert.Equal(2, zombie.SharedMaterials.Count);
    }
}
