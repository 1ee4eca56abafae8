using Linxi.Bot;
using static Linxi.Game.Tests.Script;

namespace Linxi.Game.Tests;

public sealed class LoadingTests
{
    [Theory]
    [InlineData(0, "Missing", "")]
    [InlineData(1, "Test", "")]
    [InlineData(0, "Test", "<ROOT><H>")]
    [InlineData(0, "Test", "<ROOT><H><T>0</T><E>0</E><C>0</C></H><ES/></ROOT>")]
    [InlineData(0, "Test", "<ROOT><H><T>0</T><E>0</E><C>0</C><M>Nowhere</M></H><ES/></ROOT>")]
    [InlineData(0, "Test", "<ROOT><H><T>0</T><E>0</E><C>0</C><M>Hollow</M></H><ES/></ROOT>")]
    public void A_load_that_fails_ends_in_the_menu_with_a_message_and_running_clocks(int map, string name, string script)
    {
        using var run = new GameRun((MissionRun.ScriptFile, script), ("bundles/_SceneHollow/Other.txt", ""));
        Profile.LoadAll();
        (MissionRun.Choice(name) with { Map = map }).Start(["M629"]);
        run.Step();
        run.Until(() => Trial.IsInMenu, within: 10);

        Assert.DoesNotContain(Bundles.Loaded, bundle => bundle.Name.StartsWith('_'));
        run.Until(() => Scene.Find("okButton") != null);
        run.Play(0.3f);
        run.Click("okButton");
        run.Play(0.3f);
        Assert.Equal(1, Time.Speed);
        run.Click("startButton");
        run.Until(() => HeroController.INSTANCE != null);
    }

    [Fact]
    public void An_error_in_the_middle_of_a_load_ends_it_as_well()
    {
        using var run = new GameRun((MissionRun.ScriptFile, Whole(""))) { ExpectsErrors = true };
        Profile.LoadAll();
        MissionRun.Choice().Start(["M629"]);
        run.Until(() => Scene.All<GameStgLoader>().Count > 0);
        Scene.All<GameStgLoader>().Single().CanBlockFrame = () => throw new InvalidOperationException("Out of order");
        run.Until(() => Trial.IsInMenu && Boxes.TakeKeys);
        Assert.Contains("Out of order", Assert.Single(run.TakeErrors()));
    }

    [Fact]
    public void Time_stands_still_behind_the_loading_screen_whatever_the_script_does()
    {
        using var run = new GameRun((MissionRun.ScriptFile, Whole(Move("20,0,0") + LongWait)));
        Profile.LoadAll();
        MissionRun.Choice().Start(["M629"]);
        run.Until(() => HeroController.INSTANCE != null);
        double began = Time.Now;
        run.Play(2.5f);
        Assert.Equal((began, false), (Time.Now, Input.MouseCaptured));
        run.Until(() => HeroController.INSTANCE!.Owner.Position.X > 19);
        Assert.True(Input.MouseCaptured);
    }

    [Fact]
    public void Whoever_a_graph_places_later_is_read_before_the_fight()
    {
        const string Graph = """
            <LogicRoot>
              <PrefabBornNode name="leaper" isStartHere="true" delayTime="99" prefabName="Item/Laboratory/Jumper"/>
            </LogicRoot>
            """;
        using var run = new MissionRun(Item("Later") + LongWait, files: ("Prefabs/Item/Later.xml", Graph));
        var states = Assets.Files.Where(file => file.Name == "sp.jumper");
        Assert.Contains(states, file => file.Holds<AnimationStateMachine>());
    }

    [Fact]
    public void A_level_may_add_something_to_all_its_missions()
    {
        using var run = new MissionRun(files: ("Prefabs/Effect/AdditionEffectCity01Night.xml", """<Object name="snow"/>"""));
        Assert.NotNull(Scene.Find("snow"));
    }

    [Theory]
    [InlineData(true, 0, CMissionName.ACTIVITY, "_StgDatas_Sniper")]
    [InlineData(false, 1, CMissionName.WeaponLearn, "ACT/chicken_try")]
    [InlineData(false, 0, CMissionName.WeaponLearn, "_StgDatas_0")]
    [InlineData(false, 0, CMissionName.Boss, "_StgDatas_3")]
    public void Each_kind_of_mission_has_its_bundle_of_scripts(bool isSniper, int isCapMission, CMissionName kind, string bundle)
    {
        using var run = new GameRun();
        GameStgLoader.isSniper = isSniper;
        GameStgLoader.isCapMission = isCapMission;
        GameStgLoader.missionName = kind;
        GameStgLoader.mapIndex = 3;
        GameStgLoader.InitState();
        Assert.Equal(bundle, GameStgLoader.stgDataBundleName);
    }

    [Theory]
    [InlineData("duel")]
    [InlineData("ACT/Winter/Duel")]
    public void A_script_outside_the_catalogue_is_started_by_its_file(string name)
    {
        using var run = new GameRun(("bundles/ACT/Winter/Duel.xml", Whole("")));
        Profile.LoadAll();
        Assert.Throws<StartFailure>(() => MissionChoice.Named("Nowhere"));
        MissionChoice.Named(name).Start(["M629"]);
        run.Until(() => HeroController.INSTANCE is { isLoaded: true });
    }

    [Theory]
    [InlineData("Main/Hero")]
    [InlineData("UI/GameUIRoot")]
    public void A_hero_or_display_that_is_none_fails_the_load(string template)
    {
        using var run = new GameRun((MissionRun.ScriptFile, Whole("")), ($"Prefabs/{template}.xml", "<Object/>"));
        Profile.LoadAll();
        MissionRun.Choice().Start(["M629"]);
        run.Until(() => Boxes.TakeKeys);
    }
}
