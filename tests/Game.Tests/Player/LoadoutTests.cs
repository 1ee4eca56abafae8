namespace Linxi.Game.Tests;

public sealed class LoadoutTests
{
    // The prototype is in the catalogue but has no bundle.
    static readonly (string, string) Catalogue =
        ("GameData/Configs/GunConfigs.txt", "M629,Prototype\nAK47\nXmas1300\nM21\nTommy\n1,1\n1\n1\n1\n1\n");

    [Theory]
    [InlineData("Prototype,M21", "M21")]
    [InlineData("M21,Prototype", "M21")]
    [InlineData("Prototype", "M629")]
    [InlineData("../anicontrol,Prototype", "M629")]
    [InlineData(",M21", "M21")]
    [InlineData(",", "M629")]
    public void A_weapon_that_cannot_be_loaded_never_leaves_the_hands_empty(string asked, string inHand)
    {
        using var range = new ShootingRange(asked, files: Catalogue);
        range.Tap(Key.Q);
        range.Shoot();
        Assert.Equal((inHand, 1, 1), (range.Gun.weaponName, range.Weapons.totalCount, range.Shots.Count));
    }

    [Fact]
    public void A_name_from_the_save_that_is_no_weapon_opens_no_bundle()
    {
        using var range = new ShootingRange("Secret", files: ("bundles/Secret/Secret_Hand.txt", "0,0,0,0,0,0"));
        Assert.DoesNotContain(Bundles.Loaded, bundle => bundle.Name.Equals("Secret", StringComparison.OrdinalIgnoreCase));
    }

    [Fact]
    public void A_bundle_without_a_model_gives_the_revolver()
    {
        using var range = new ShootingRange("Prototype",
            files: [Catalogue, ("bundles/Prototype/Prototype_Hand.txt", "0,0,0,0,0,0")]);
        range.Shoot();
        Assert.Equal(("M629", 1), (range.Gun.weaponName, range.Shots.Count));
    }

    [Theory]
    [InlineData("AK47_Hand.glb")]
    [InlineData("AK47_Hand.xml")]
    public void A_damaged_model_is_reported_and_gives_the_revolver(string file)
    {
        using var range = new ShootingRange(files: ("bundles/AK47/" + file, "cut off")) { ExpectsErrors = true };
        var first = range.Hero;
        MissionRun.Choice().Start(["AK47"]);
        range.Until(() => HeroController.INSTANCE is { weaponController.nowWeapon.IsShown: true } hero && hero != first);
        Assert.Equal("M629", range.Gun.weaponName);
        Assert.Contains(range.TakeErrors(), error => error.Contains(file));
    }

    [Fact]
    public void The_weapon_played_last_is_in_hand_first()
    {
        using var range = new ShootingRange("M629,AK47", before: () => GameWeaponController.lastPlayedWeaponName = "AK47");
        Assert.Equal(["AK47"], Scene.All<GameWeapon>().Select(weapon => weapon.weaponName));
    }

    [Fact]
    public void Every_shipped_sheet_is_usable_at_every_level()
    {
        using var run = new GameRun();
        foreach (string weapon in ProfileGunConfigs.allArray.Where(Bundles.IsCached))
        {
            for (int level = 0; level <= GunLevels.MaxLevel; level++)
            {
                Array.Fill(ProfileGunData.GetGunData(weapon).levels, level);
                WeaponStats.Of(weapon, damageDivisor: 1);
            }
        }
        Assert.Empty(run.Warnings);
    }

    [Fact]
    public void Impossible_numbers_in_a_sheet_give_way_to_the_defaults()
    {
        const string Nothing = "M21\t-\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\n";
        string sheet = "header\nM21\t-\t50\t0\t0\t1\t30.9\t0\t60\t0\t0\t0\t2\t20\n"
            + string.Concat(Enumerable.Repeat(Nothing, 30));
        using var run = new GameRun(("bundles/M21/M21_Data.tsv", sheet));

        var expected = new WeaponStats { baseDmg = 25, maxBullet = 60, clipCapacity = 30, basePower = 2, accuracy = 20 };
        Assert.Equal(expected, WeaponStats.Of("M21", damageDivisor: 2));
        Assert.Equal(4, run.Warnings.Count);
    }

    [Theory]
    [InlineData(CMissionName.MainLine, 0, 1)]
    [InlineData(CMissionName.MainLine, GunLevels.MaxLevel, 3.36f)]
    [InlineData(CMissionName.WeaponLearn, 0, 3.36f)]
    public void A_weapon_has_the_players_upgrades_and_every_one_in_a_mission_that_teaches_it(
        CMissionName kind, int level, float factor)
    {
        using var run = new GameRun(FixedBalance.Files);
        GameStgLoader.missionName = kind;
        Array.Fill(ProfileGunData.GetGunData("M629").levels, level);
        Assert.Equal(25 * factor, WeaponStats.Of("M629", damageDivisor: 1).baseDmg, 0.01f);
    }

    [Fact]
    public void Every_weapon_glows_in_the_hand_with_its_best_skin_alone()
    {
        using var run = new GameRun();
        foreach (string gun in Enumerable.Range(0, 5).SelectMany(ProfileGunConfigs.GetGunArray))
        {
            Bundles.Load(gun);
            var hand = Assets.Get<Template>(ProfileGunConfigs.AssetPath(gun, "Hand"))!.Copy();
            bool Glows(int skin)
            {
                GameWeaponLoader.SetGunLight(hand, skin);
                return hand.Tree().Any(part => part.Active && (part.Tag == "GunEffect" || part.Get<ParticleSystem>() != null));
            }

            Assert.Equal((gun, false, true), (gun, Glows(ProfileGunData.BestSkin - 1), Glows(ProfileGunData.BestSkin)));
            hand.DestroyNow();
        }
    }

    [Fact]
    public void A_scope_does_not_switch_on_what_a_plain_skin_keeps_off()
    {
        const string Hand = """
            <Object active="false">
              <Model path="M21_Hand"/> <ClipPlayer clips="M21_Hand"/> <Object name="glow" tag="GunEffect"/>
            </Object>
            """;
        using var range = new ShootingRange("M21", files: ("bundles/M21/M21_Hand.xml", Hand));
        range.Aim();
        range.Aim();
        Assert.False(range.Gun.Owner.Find("glow")!.Active);
    }

    [Fact]
    public void A_bundle_can_bring_its_own_crosshair_scope_and_flash()
    {
        const string Crosshair = """
            <Object>
              <GameAimPointNormal3 spriteTrans="arm" tweenAlphaColor="mark"/>
              <Sprite name="arm"/>
              <Sprite name="mark"> <TweenAlpha from="1" to="0" on="false"/> </Sprite>
            </Object>
            """;
        const string Scope = """
            <Object> <Panel/> <TweenUIPanel to="1"/> <GameScopeImage panelTweener="." offsetTrans="."/> </Object>
            """;
        using var range = new ShootingRange(files:
        [
            ("bundles/M629/M629_AimPoint.xml", Crosshair), ("bundles/M629/M629_Scope.xml", Scope),
            ("bundles/M629/M629_Muzzle.xml", """<Object> <ParticleSystem/> <MuzzleFlashParticles particles="."/> </Object>"""),
        ]);
        var crosshair = range.Gun.aimPoint!;
        var mark = crosshair.Owner.Find("mark")!.Get<Sprite>()!;
        Assert.Equal((-20, 0), (crosshair.Owner.Find("arm")!.LocalPosition.X, mark.Alpha));
        crosshair.ShowHit();
        Assert.Equal(0.8f, range.Until(() => mark.Alpha == 0), 0.05f);

        GameSlowMotion.INSTANCE.Slow("test", 0.5f, 100, 0.01f);
        range.Shoot();
        Assert.Equal(0.5f, range.Gun.Owner.GetBelow<MuzzleFlashParticles>()!.particles.Single().LifetimeFactor);

        range.Aim();
        Assert.Equal((true, false), (range.Gun.scope!.IsRunning, range.Gun.Owner.Find("gun")!.ActiveInScene));
    }

    [Fact]
    public void Triple_damage_starts_anew_when_used_again_and_lasts_longer_in_slow_motion()
    {
        using var range = new ShootingRange(before: () => ShootingRange.Carry("bullet"));
        var dummy = Dummy.Ahead(10);
        range.Tap(Key.Digit1);
        range.Shoot();
        Assert.Equal(3 * range.Gun.Stats.baseDmg, dummy.Damage, 0.01f);

        range.Weapons.DoubleDmgClick();
        GameSlowMotion.INSTANCE.Slow("test", 0.5f, 100, 0.01f);
        Assert.Equal(30, range.Until(() => !GameWeaponController.isDoubleDmgOn, within: 40), 0.1f);
        Assert.Equal(CEffect.NoEffect, ScreenEffect.INSTANCE!.PeekEffect);
    }

    [Theory]
    [InlineData("AK47")]
    [InlineData("Xmas1300")]
    public void Free_ammunition_fires_an_empty_gun_but_not_in_the_next_mission(string weapon)
    {
        using var range = new ShootingRange(weapon, before: () => ShootingRange.Carry("ammobox")) { Rounds = (0, 0) };
        range.Tap(Key.Digit1);
        range.Press(Key.MouseLeft);
        range.Play(4);
        Assert.True(range.Shots.Count > 2);
        Assert.Equal((0, 0), range.Rounds);

        var first = range.Hero;
        MissionRun.Choice().Start([weapon]);
        range.Until(() => HeroController.INSTANCE is { weaponController.nowWeapon: not null } hero && hero != first);
        Assert.False(GameWeaponController.isAmmoBoxOn);
    }
}
