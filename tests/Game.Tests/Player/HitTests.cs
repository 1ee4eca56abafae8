namespace Linxi.Game.Tests;

public sealed class HitTests
{
    // The revolver's power is 1.2, and it is aimed, so that the shot runs straight along x.
    [Theory]
    [InlineData("EnemyHead", -90, 2, 0, 1, 0, 1.2f)]
    [InlineData("ENEMYBODY", -90, 1, 0, 0, 0, 0.84f)]
    [InlineData("EnemyLeftArm", -90, 1, -1, 1, -0.075f, 0.6f)]
    [InlineData("EnemyRightLeg", 90, 1, 1, -1, 0, -0.6f)]
    [InlineData("EnemySpecial", -90, 1, 2, 0, 0, 0.6f)]
    [InlineData("Enemy", -5, 1, 0, 0, 0.996f, 0.3f)]
    public void Each_body_part_takes_a_shot_in_its_own_way(
        string part, float yaw, float times, float blendX, float blendY, float side, float back)
    {
        using var range = new ShootingRange();
        var dummy = Dummy.Ahead(40, part, yaw: yaw);
        range.Aim();
        range.Shoot();

        var (dmg, blend, force) = dummy.Hits.Single();
        Assert.Equal(25 / GameWeaponController.dmgReduce * times, dmg, 0.01f);
        Assert.Equal(new Vector2(blendX, blendY), blend);
        Assert.Equal(side, force.X, 0.01f);
        Assert.Equal(back, force.Y, 0.01f);
    }

    [Theory]
    [InlineData("SceneColliderMetal", "BulletBoomMetal")]
    [InlineData("SceneColliderGlass", "BulletBoomMetal")]
    [InlineData("SceneColliderMetalMove", "BulletBoomMetalNoHole")]
    [InlineData("SceneColliderNormalMove", "BulletBoomSandNoHole")]
    [InlineData("scenecollidermetal", "BulletBoomSand")]
    public void Scenery_shows_the_impact_of_its_material(string tag, string impact)
    {
        using var range = new ShootingRange();
        ShootingRange.Plate(10, tag);
        range.Tap(Key.MouseLeft);
        var shown = Scene.Find(impact)!;
        Assert.Equal(9.975f, shown.Position.X, 0.001f);
        Assert.Equal(-1, shown.Forward.X, 0.001f);
    }

    [Theory]
    [InlineData(0.12f, 30)]
    [InlineData(30, 0.12f)]
    public void A_rail_or_a_post_is_too_thin_for_a_bullet_hole(float height, float width)
    {
        using var range = new ShootingRange();
        ShootingRange.Plate(10, "SceneColliderMetal").Get<BoxCollider>()!.Size = new(1, height, width);
        range.Aim();
        range.Tap(Key.MouseLeft);
        Assert.NotNull(Scene.Find("BulletBoomMetalNoHole"));
        Assert.Null(Scene.Find("BulletBoomMetal"));
    }

    [Fact]
    public void A_shot_at_a_wall_that_touches_the_muzzle_arrives()
    {
        using var range = new ShootingRange();
        var dummy = Dummy.Ahead(5);
        var hit = Physics.Raycast(ShootingRange.Eye, Vector3.UnitX, 10, LayerMask.All)!.Value;
        PrefabResources.Spawn("Weapon/Bullet/BulletNormal", hit.Point)!.Get<GunBullet>()!.SetTarget(hit);
        Assert.True(float.IsFinite(dummy.Hits.Single().Force.Length()));
    }

    [Fact]
    public void A_bullet_whose_target_has_gone_arrives_silently()
    {
        using var range = new ShootingRange();
        var dummy = Dummy.Ahead(150);
        range.Tap(Key.MouseLeft);
        dummy.Owner.DestroyNow();
        range.Play(1);
        Assert.Empty(dummy.Hits);
        Assert.Empty(Scene.All<GunBullet>());
    }

    [Fact]
    public void A_pooled_bullet_flies_as_long_as_a_new_one_and_forgets_its_target()
    {
        using var range = new ShootingRange();
        var dummy = Dummy.Ahead(60);
        for (int shot = 1; shot <= 2; shot++)
        {
            range.Tap(Key.MouseLeft);
            Assert.Equal(3 * Time.RealDelta, range.Until(() => dummy.Hits.Count == shot), 0.001f);
            range.Play(1);
        }

        range.Send(InputEvent.MouseMoved(new Vector2(0, 50) / range.Rig.DegreesPerCount));
        range.Shoot();
        Assert.Equal((3, 2), (range.Shots.Count, dummy.Hits.Count));
        Assert.Single(Scene.Roots, root => root.Get<GunBullet>() != null);
    }

    [Fact]
    public void Bullet_holes_are_limited_and_fade()
    {
        using var range = new ShootingRange("AK47") { Rounds = (80, 80) };
        ShootingRange.Plate(10, "SceneColliderMetal");
        range.Press(Key.MouseLeft);
        range.Until(() => range.Shots.Count == 80);
        Assert.Equal(EffectPools.Limit, Scene.All<Decal>().Count);
        range.Play(30);
        Assert.Empty(Scene.All<Decal>());
    }

    [Fact]
    public void Bosses_and_the_unhurt_are_hit_but_never_counted()
    {
        using var range = new ShootingRange();
        var dummy = Dummy.Ahead(10, "EnemyHead", hp: 1);
        dummy.dangerLevel = 1000;
        range.Shoot();
        dummy.hp = 1;
        dummy.dangerLevel = 6;
        dummy.MakeUnhurt();
        range.Shoot();
        Assert.Equal((2, false, 0), (dummy.Hits.Count, dummy.isLogicKilled, StgZombieBornDealer.specialKillCount));
    }

    [Fact]
    public void A_streak_begins_anew_after_ten_kills_and_after_five_quiet_seconds()
    {
        using var range = new ShootingRange();
        int Kill()
        {
            var dummy = Dummy.Ahead(10, hp: 1);
            range.Rounds = (6, 50);
            range.Shoot();
            StgZombieBornDealer.lastDieTime = (float)Time.Real;
            dummy.Owner.DestroyNow();
            return StgZombieBornDealer.continuousKillCount;
        }

        Assert.Equal([1, 2, 3, 4, 5, 6, 7, 8, 9, 0, 1, 2], Enumerable.Range(0, 12).Select(_ => Kill()).ToList());
        range.Play(5.1f);
        Assert.Equal(1, Kill());
    }

    [Fact]
    public void A_real_walker_falls_to_a_shot_that_the_mouse_has_put_on_its_head()
    {
        using var range = new ShootingRange(events: Script.Zombies(Script.Wave("14,0,3"), blocks: false));
        range.Aim();
        var walker = StgZombieBornDealer.zombies.Single();
        range.PointAt(walker.zombieHeadCollider!.Bounds.Center);
        range.Shoot();
        Assert.Equal((true, 1), (walker.isDead, StgZombieBornDealer.normalHeadshotCount));
    }
}
