/*
 * Plays a new player's first session through the real first scene: agreement, tutorial, menu, a
 * second mission and the next start of the game. Start opens a run on the test's own save folder,
 * so a second Start in the same test finds what the first one saved. Agree, WaitForMenu, Continue
 * and CloseMessage are the steps that the tests string together. The later tests damage tables,
 * the tutorial or the animations and check that the menu is still reached, and the last one checks
 * that a seed repeats a mission exactly.
 */
using Linxi.Bot;

namespace Linxi.Game.Tests;

/// <summary>The first session of a new player, by mouse and keyboard from the first screen on.</summary>
public sealed class FirstSessionTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so every case begins with its
    /// own folder, and Dispose removes it afterwards.
    /// </summary>
    readonly TempFolder save = new();

    public void Dispose() => save.Dispose();

    HeadlessRun Start(params (string Name, string Text)[] files)
    {
        var run = new HeadlessRun(HeadlessGame.Options() with { SaveFolder = save.Path }, files);
        run.LoadScene(GameSetup.FirstScene);
        run.Step();
        return run;
    }

    static void Agree(HeadlessRun run)
    {
        run.Click("accept");
        run.Click("playButton");
    }

    static void WaitForMenu(HeadlessRun run) => run.Until(() => Trial.IsInMenu);

    static void CloseMessage(HeadlessRun run)
    {
        // The box has to take clicks before Escape is pressed. Afterwards it must have let go of
        // the keys, and time must run at normal speed again.
        run.Until(() => BoxView.INSTANCE is { TakesClicks: true });
        run.Tap(Key.Escape);
        run.Play(0.3f);
        Assert.Equal((false, 1), (Boxes.TakeKeys, Time.Speed));
    }

    static void Continue(HeadlessRun run)
    {
        run.Play(5);
        run.Tap(Key.Enter);
        WaitForMenu(run);
    }

    [Fact]
    public void From_the_agreement_through_tutorial_and_a_second_mission_to_the_next_start()
    {
        (int Cash, int Exp) before;
        // The block ends the first run before the second one starts, so the second can know the
        // progress only from the save folder.
        using (var run = Start())
        {
            // Refusing must leave the player on the first screen, where he can still agree.
            run.Click("notPlayButton");
            run.Play(5);
            Assert.Equal(GameSetup.FirstScene, Scene.Name);
            Agree(run);
            Assert.Equal(Verdict.Won, Trial.PlayLoading(run, "tutorial", 1, new BotOptions()).Verdict);
            Continue(run);
            Assert.Equal(1, ProfileStgData.GetStgData(0).mainMissionIndex);
            Assert.True(Profile.Cash >= 1100 && Profile.Exp > 0);

            run.Play(1);
            run.Click("skip");
            run.Play(0.5f);
            run.Tap(Key.Enter);
            run.Play(0.5f);
            Assert.False(Constants.isTutorial);
            run.Click("startButton");
            // The captured mouse is the sign that the mission has taken over from the menu.
            run.Until(() => Input.MouseCaptured);
            run.Play(2);
            Assert.Equal("Town_00_01", GameStgLoader.stgConfig!.configureName);
            run.Tap(Key.Escape);
            run.Play(1);
            run.Click("quitButtonObj");
            Continue(run);
            before = (Profile.Cash, Profile.Exp);
        }

        using var again = Start();
        WaitForMenu(again);
        // The index is still 1, because quitting the second mission does not count as finishing
        // it.
        Assert.Equal((before, 1), ((Profile.Cash, Profile.Exp), ProfileStgData.GetStgData(0).mainMissionIndex));
    }

    [Fact]
    public void Who_leaves_at_the_agreement_still_gets_the_tutorial()
    {
        using (var run = Start())
        {
            run.Click("quit");
            Assert.True(Engine.QuitAsked);
        }
        using var again = Start();
        // The agreement must be shown again here, otherwise these clicks would find no buttons.
        Agree(again);
        again.Until(() => HeroController.INSTANCE != null);
        Assert.Equal((true, true), (Constants.isTutorial, Time.Stopped));
    }

    [Fact]
    public void The_tutorial_begins_only_when_the_splash_lets_it_be_seen()
    {
        using var run = Start();
        Agree(run);
        run.Until(() => Trial.HasBegun);
        run.Step(3);
        // Three steps after the beginning the splash must still exist and its tween must have left
        // zero, so the tutorial does not start behind a splash that has not begun to move.
        Assert.True(Scene.All<GameSplash>()[0].panelTweener.tweenFactor > 0);
    }

    /// <summary>
    /// The word with the unclosed brace gives no complaint. In the map, the negative hardness and
    /// the missing name give one each, and as both stand on the text's second line, the same place
    /// is expected twice.
    /// </summary>
    [Theory]
    [InlineData("Localization/word.tsv", "key\tEnglish\nmenu_level\tLevel {0", 0)]
    [InlineData("StageData/DATA_MAP.json", """
        {"dataMap": [{"mapName": "Town", "mainLine": {"datas": [
          {"configureName": "a", "hardness": -5}, {"configureName": null}, {"configureName": "c"}]}}]}
        """, 2)]
    public void A_wrong_value_in_a_table_leaves_the_menu_standing(string table, string text, int complaints)
    {
        using var run = new GameRun(("GameData/" + table, text)) { ExpectsErrors = true };
        run.LoadScene(MenuLoader.SceneName);
        run.Step();
        Menu.INSTANCE!.Go("missions");
        run.Step();
        Assert.NotNull(Scene.Find("pointMainLine"));
        Assert.Equal(Enumerable.Repeat($"content/GameData/{table}:2", complaints), run.TakeErrors().Select(Place));

        // Cuts at the first colon that a space follows, so "word.tsv:2: text" keeps its line
        // number and becomes "word.tsv:2".
        static string Place(string error) => error.Split(": ")[0];
    }

    [Fact]
    public void A_tutorial_that_cannot_be_loaded_leads_to_the_menu()
    {
        // The file is well-formed but holds no stage, so loading fails after the agreement, and
        // the player gets a message in the menu instead of the tutorial.
        using var run = Start(("bundles/_StgDatas_0/Town_00_00.xml", "<ROOT/>"));
        Agree(run);
        WaitForMenu(run);
        CloseMessage(run);
    }

    [Fact]
    public void Without_the_animations_the_start_does_not_wait_for_ever()
    {
        using var content = new TempFolder();
        string real = GameSetup.Options().ContentFolders[0];
        var files = Directory.EnumerateFiles(real, "*", SearchOption.AllDirectories);
        // The copy becomes the run's sole content folder, so the files left out here cannot be
        // found anywhere else.
        foreach (string file in files.Where(file => !file.Contains("anicontrol")))
        {
            string copy = content[Path.GetRelativePath(real, file)];
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
        using var run = new HeadlessRun(HeadlessGame.Options() with { ContentFolders = [content.Path] });
        Trial.AgreeAndEnter(run);
        WaitForMenu(run);
        CloseMessage(run);
    }

    [Fact]
    public void The_same_seed_plays_the_same_mission_and_standing_idle_loses_it()
    {
        var first = Trial.Play("Town_00_03", seed: 5, new BotOptions());
        Assert.True(first.ReachedItsEnd);
        // The whole outcome is compared, not just the verdict, so anything random outside the seed
        // would show up here.
        Assert.Equal(first, Trial.Play("Town_00_03", seed: 5, new BotOptions()));
        Assert.Equal(Verdict.Lost, Trial.Play("Town_00_03", seed: 5, new BotOptions { Idle = true }).Verdict);
    }
}
