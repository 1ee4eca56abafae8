namespace Linxi.Game.Tests;

/// <summary>Weapons on the stage of the menu, and the first page before it.</summary>
public sealed class StageTests
{
    const string Poses = "1,0,1.610291,0,50.00001,0,1,1,1 2.2,0,1.5,350.0001,320.0001,5.000011,1,1,1 1.6,0,1.5,30,0,0,1,1,1 "
        + "1.675789,0,1.610291,0,0,0,1,1,1 1.675789,0,1.5,300,350.0001,10.00002,1,1,1 "
        + "1.9,0,1.6,40.00044,350.0001,358.0002,1,1,1 ";

    static int References(string bundle) =>
        Bundles.Loaded.Count(loaded => loaded.Name.Equals(bundle, StringComparison.OrdinalIgnoreCase));

    static GameRun Open(string gun1, string gun2, string item1 = "", params (string, string)[] files)
    {
        var run = new GameRun(files);
        Profile.LoadAll();
        Profile.Grant("AK47,AK47;grenade,2");
        (Profile.Gun1Name, Profile.Gun2Name, Profile.Item1Name) = (gun1, gun2, item1);
        run.LoadScene(MenuLoader.SceneName);
        run.Play(0.5f);
        Menu.INSTANCE!.Go("loadout");
        run.Play(1);
        return run;
    }

    static MenuTurntable Stage => MenuTurntable.Current!;

    [Fact]
    public void Every_weapon_can_be_shown_and_has_its_three_skins_and_six_parts()
    {
        using var run = Open("M629", "");
        foreach (string weapon in ProfileGunConfigs.allArray.Where(ProfileGunConfigs.IsAvailable))
        {
            Stage.Show(weapon);
            run.Play(0.2f);
            var loader = Stage.loader!;
            Assert.Equal("", loader.failedError);
            Assert.Equal(GunLevels.LEVEL_NUM, loader.accPoses.Length);
            Assert.NotNull(loader.PartMask);
            for (int skin = 1; skin <= ProfileGunData.BestSkin; skin++)
                Assert.NotNull(loader.Skin(skin));
            Assert.NotNull(loader.weaponInstance!.Find("LightPosition"));
        }
        Assert.InRange(Bundles.Loaded.Count, 1, 2);
    }

    [Fact]
    public void Each_loader_holds_one_reference_and_ends_alone()
    {
        using var run = Open("M629", "");
        int ended = 0;
        MenuWeaponLoader Begin()
        {
            var loader = MenuWeaponLoader.GetLoader("AK47");
            loader.loadEndDelegate = _ => ended++;
            loader.Load();
            return loader;
        }
        var (first, second) = (Begin(), Begin());
        first.DestroyWeapon();
        run.Play(0.2f);
        Assert.Equal((1, 1), (ended, References("AK47")));
        Begin().DestroyWeapon();
        second.DestroyWeapon();
        run.Play(0.2f);
        Assert.Equal((1, 0), (ended, References("AK47")));
    }

    [Theory]
    [InlineData("AK47_Acc.txt", "1,0,1.6,0,50,0,1,1,1 2,0")]
    [InlineData("AK47_Shop.xml", "<Object/>")]
    public void A_weapon_that_lacks_something_is_a_failure_and_can_be_tried_again(string file, string text)
    {
        using var run = Open("M629", "", files: ($"bundles/AK47/{file}", text));
        int settled = 0;
        Stage.Settled += () => settled++;
        Stage.Show("AK47");
        run.Play(0.2f);
        Assert.Equal((1, false), (settled, Stage.IsLoading));
        Assert.NotEqual("", Stage.loader!.failedError);
        Stage.Retry();
        Assert.True(Stage.IsLoading);
        run.Play(0.2f);
        Assert.Equal(2, settled);
        Stage.Show("M629");
        run.Play(0.2f);
        Assert.Equal("", Stage.loader.failedError);
    }

    [Fact]
    public void A_part_is_held_up_and_a_new_skin_stays()
    {
        using var run = Open("AK47", "");
        var loader = Stage.loader!;
        Stage.SelectPart((int)GunAccessType.Scope);
        run.Play(3);
        Assert.Equal(loader.accPoses[(int)GunAccessType.Scope].Position, loader.weaponInstance!.LocalPosition);
        Stage.SelectPart(-1);
        Stage.ShowSkin(2);
        run.Play(0.2f);
        Stage.ShowSkin(3);
        run.Play(3);
        Assert.Equal(Vector3.Zero, loader.weaponInstance.LocalPosition);
        Assert.Same(loader.Skin(3), loader.normalMat!.GetTexture(Material.MainTexture));
        Assert.Null(loader.normalMat.GetTexture("_CombTex"));
        Stage.Rest();
        run.Play(1);
        Assert.Same(loader.Skin(1), loader.normalMat.GetTexture(Material.MainTexture));
    }

    [Theory]
    [InlineData(960)]
    [InlineData(1280)]
    [InlineData(1680)]
    public void A_long_weapon_lies_between_the_panels_of_the_workbench(int width)
    {
        using var run = Open("AK47", "");
        Screen.Resize(width, 720);
        Menu.INSTANCE!.Go("upgrade:AK47");
        run.Play(3);
        var camera = Scene.Find("stageCamera")!.Get<Camera>()!;
        var model = Stage.loader!.weaponInstance!;
        float half = model.Get<BoxCollider>()!.Size.X / 2;
        float muzzle = UICamera.Project(camera, model.ToWorld(new(-half, 0, 0))).X;
        float stock = UICamera.Project(camera, model.ToWorld(new(half, 0, 0))).X;
        Assert.InRange(muzzle, Edge("weaponProps", 274), stock);
        Assert.InRange(stock, muzzle, Edge("skin1", -55));

        static float Edge(string panel, float offset) =>
            Menu.INSTANCE!.uiCamera.Owner.ToLocal(Scene.Find(panel)!.ToWorld(new(offset, 0, 0))).X;
    }

    [Fact]
    public void The_glow_of_the_best_skin_hides_behind_the_weapon()
    {
        using var run = Open("AK47", "");
        Stage.ShowSkin(ProfileGunData.BestSkin);
        run.Play(1);
        var place = Stage.loader!.weaponInstance!.Find("LightPosition")!;
        Assert.True(place.Children[0].Active);
        Stage.loader.weaponInstance.LocalEuler = new(0, 180, 0);
        run.Play(0.3f);
        Assert.False(place.Children[0].Active);
        Stage.ShowSkin(1);
        Assert.False(place.Active);
    }

    [Fact]
    public void Arcs_leave_a_new_weapon_alone_and_end_with_it()
    {
        using var run = Open("AK47", "");
        Stage.ShowSkin(ProfileGunData.BestSkin);
        var arc = Scene.Find("Bake")!.Get<SkinnedRenderer>()!;
        int Flashes(float seconds) => Enumerable.Range(0, (int)(seconds / 0.05f)).Count(_ =>
        {
            run.Play(0.05f);
            return arc.On;
        });
        Assert.Equal(0, Flashes(3.9f));
        Assert.InRange(Flashes(8), 2, 60);
        Stage.Show("");
        run.Play(0.1f);
        Assert.Equal(0, Flashes(8));
    }

    [Fact]
    public void The_poses_of_the_parts_are_read_whole_or_not_at_all()
    {
        var poses = GunAccPosition.LoadFull(Poses)!;
        Assert.Equal(new GunPose(new(1.6f, 0, 1.5f), new(30, 0, 0), Vector3.One), poses[2]);
        Assert.Null(GunAccPosition.LoadFull(Poses[..^40]));
    }

    [Theory]
    [InlineData(3, true)]
    [InlineData(7, false)]
    public void A_click_may_tremble_but_a_short_drag_only_turns_the_weapon(float distance, bool isCloser)
    {
        using var run = Open("M629", "");
        var place = UICamera.ToPixels(Scene.Find("touchPad")!.Position.AsVector2());
        run.Send(InputEvent.MouseAt(place));
        run.Press(Key.MouseLeft);
        run.Send(InputEvent.MouseAt(place + new Vector2(distance * UICamera.PixelsPerUnit, 0)));
        run.Release(Key.MouseLeft);
        run.Play(0.5f);
        Assert.Equal(isCloser, Scene.Find("missions") == null);
    }

    [Fact]
    public void A_weapon_that_is_not_on_the_device_stays_equipped_behind_an_empty_slot()
    {
        using var run = Open("AK47", "Unshipped");
        var page = (MenuFirstpage)Menu.INSTANCE!.Top!;
        Assert.Equal((true, false, "Unshipped"), (page.gun1.isEquiped, page.gun2.isEquiped, Profile.Gun2Name));
        run.Click("swapGuns");
        run.Play(0.5f);
        Assert.Equal(("Unshipped", "AK47", "AK47"), (Profile.Gun1Name, Profile.Gun2Name, Stage.loader!.weaponName));
    }

    [Fact]
    public void An_empty_slot_asks_for_the_weapon_left_at_home_and_leads_to_it()
    {
        using var run = Open("M629", "");
        var page = (MenuFirstpage)Menu.INSTANCE!.Top!;
        Assert.True(page.gunTipsObj.Active);
        run.Click("gun2");
        run.Play(1);
        Assert.Equal("AK47", ((MenuArsenalWeapon)Menu.INSTANCE.Top!).Detail);
        Profile.Gun2Name = "AK47";
        Menu.INSTANCE.Go("loadout");
        run.Play(1);
        Assert.False(page.gunTipsObj.Active);
    }

    [Fact]
    public void Swapped_weapons_keep_the_selection_and_what_is_used_up_leaves_its_slot()
    {
        using var run = Open("M629", "AK47", item1: "inject");
        var page = (MenuFirstpage)Menu.INSTANCE!.Top!;
        Assert.Equal(("M629", ""), (Stage.loader!.weaponName, Profile.Item1Name));
        Assert.True(page.itemTipsObj.Active);
        run.Click("swapGuns");
        Assert.Equal(("AK47", "M629", "M629"), (Profile.Gun1Name, Profile.Gun2Name, Stage.loader!.weaponName));
        Profile.Item2Name = "grenade";
        Menu.INSTANCE.RefreshAll();
        run.Play(0.2f);
        Assert.Null(Stage.loader);
        Assert.Equal(WordResources.GetWord(ProfileItemConfigs.GetItemData("grenade")!.desc), page.titleLabel.Text);
    }

    [Fact]
    public void Rations_and_chests_cannot_be_taken_along()
    {
        using var run = Open("M629", "");
        var page = (MenuFirstpage)Menu.INSTANCE!.Top!;
        Assert.True(page.itemTipsObj.Active);
        ProfileItemConfigs.GetItemData("grenade")!.countSafe = 0;
        Profile.Grant("energypackS,2;boxsilver,1");
        Menu.INSTANCE.RefreshAll();
        Assert.False(page.itemTipsObj.Active);
    }

    [Fact]
    public void A_damaged_view_leaves_the_pages_before_it()
    {
        using var run = new GameRun(("Prefabs/Menu/Views/Town.xml", "<Object"), ("Prefabs/Menu/Views/Picture.xml", "<Object"));
        run.ExpectsErrors = true;
        run.LoadScene(MenuLoader.SceneName);
        run.Play(0.5f);
        Assert.IsType<MenuMain>(Menu.INSTANCE!.Top);
        Menu.INSTANCE.Go("missions");
        run.Play(0.5f);
        Assert.IsType<MenuMission>(Menu.INSTANCE.Top);
        Menu.INSTANCE.Go("loadout");
        run.Play(0.5f);
        Assert.NotNull(Menu.INSTANCE.mViews.Current);
        Assert.NotEmpty(run.TakeErrors());
    }
}
