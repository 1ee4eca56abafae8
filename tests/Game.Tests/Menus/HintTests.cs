/*
 * Plays the hints that the tutorial lays over the menu when the player comes back from the first
 * mission. Start can put a test's own hints into the tutorial's layout, so that a case needs one
 * to three of them instead of the whole list. The tests then read Constants.isTutorial for whether
 * hints are still running and Constants.tutorialStep for the hint that is reached, which counts
 * from 0.
 */
namespace Linxi.Game.Tests;

/// <summary>The hints after the first mission, by mouse and keys.</summary>
public sealed class HintTests
{
    const string Layout = "Prefabs/Menu/Tutorial.xml";

    /// <summary>
    /// Without hints the layout is used as it is. isFromGame has to be set before the scene is
    /// loaded, because the menu then starts as after a mission.
    /// </summary>
    static HeadlessRun Start(string? hints = null)
    {
        string layout = File.ReadAllText(Path.Combine(GameSetup.Options().ContentFolders[0], Layout));
        int begin = layout.IndexOf("<Object name=\"objList\">", StringComparison.Ordinal);
        // The first closing tag after the list's beginning is taken for the end of the list, so
        // the hints in the layout must not contain an Object with a closing tag of its own. Both
        // places are searched for even without hints, so a layout that lacks the list fails here.
        int end = layout.IndexOf("</Object>", begin, StringComparison.Ordinal);
        if (hints != null) layout = layout[..begin] + "<Object name=\"objList\">" + hints + layout[end..];
        var run = new GameRun((Layout, layout));
        Profile.LoadAll();
        MissionReturn.isFromGame = true;
        run.LoadScene(MenuLoader.SceneName);
        run.Play(1);
        return run;
    }

    /// <summary>
    /// Plays a full second after the key, so that a page or a box has time to change before the
    /// test looks.
    /// </summary>
    static void Press(HeadlessRun run, Key key)
    {
        run.Tap(key);
        run.Play(1);
    }

    [Fact]
    public void Enter_alone_leads_through_the_first_upgrade_into_the_next_mission()
    {
        using var run = Start();
        Assert.True(Constants.isTutorial);
        // Each Enter must move on by exactly one step, so a hint that is skipped or stuck fails at
        // its own number. The tenth leads into the mission.
        for (int hint = 0; hint < 10; hint++)
        {
            Assert.Equal(hint, Constants.tutorialStep);
            run.Tap(Key.Enter);
            run.Play(2);
        }
        run.Until(() => HeroController.INSTANCE != null);
        Assert.Contains(GunPart.Of(Profile.FirstGun), part => part.Status == PartStatus.Running);
        Assert.False(Constants.isTutorial);
    }

    [Fact]
    public void Only_the_lit_control_takes_clicks_and_Escape_offers_to_skip()
    {
        using var run = Start("""<TutorialButton name="hint1" target="mTopbar/backBtn"/>""");
        var page = Menu.INSTANCE!.Top;
        // The hint lights the back button, so a click on the purse and an arrow key must leave the
        // page as it is.
        run.Click("purse");
        run.Tap(Key.Right);
        run.Play(1);
        Assert.Same(page, Menu.INSTANCE.Top);
        // The first Escape opens the question and the second closes it with the tutorial still
        // running. The third opens it again, and Enter agrees to skip. After that Escape goes back
        // through the pages as usual.
        Press(run, Key.Escape);
        Press(run, Key.Escape);
        Assert.Equal((true, 0), (Constants.isTutorial, Boxes.Open.Count));
        Press(run, Key.Escape);
        Press(run, Key.Enter);
        Assert.Equal((false, 0), (Constants.isTutorial, Boxes.Open.Count));
        Assert.Same(page, Menu.INSTANCE.Top);
        Press(run, Key.Escape);
        Assert.IsType<MenuFirstpage>(Menu.INSTANCE.Top);
    }

    /// <summary>
    /// The columns are the hints, the clicks they need and the seconds after which the tutorial
    /// should end. Hints whose target can't be found must pass by themselves.
    /// </summary>
    [Theory]
    [InlineData("""<TutorialButton name="hint2" target="purse" clickTimes="2" lastTime="2"/>""", 2, 2f)]
    [InlineData("""<TutorialPress name="hint3" target="purse"/>""", 1, 1f)]
    [InlineData("""<TutorialButton name="hint4" target="purse"/> <TutorialButton name="hint5" target="nowhere"/>""", 1, 1f)]
    [InlineData("""<TutorialButton name="hint6" target="nowhere"/> <TutorialButton name="hint7" target="MenuMain"/>""", 0, 2f)]
    public void A_hint_ends_after_its_clicks_and_its_time_or_without_its_target(string hints, int clicks, float seconds)
    {
        using var run = Start(hints);
        for (int i = 0; i < clicks; i++)
        {
            Assert.True(Constants.isTutorial);
            run.Tap(Key.Enter);
            run.Play(0.3f);
        }
        // Up to 1.6 seconds have gone by before the measuring starts: one in Start and 0.3 for
        // each of two clicks. A hint of 2 seconds may therefore end after 0.4 to 2.1 more.
        Assert.InRange(run.Until(() => !Constants.isTutorial, within: 5), seconds - 1.6f, seconds + 0.1f);
    }

    [Fact]
    public void What_is_only_to_be_read_takes_a_click_anywhere()
    {
        using var run = Start("""<TutorialPress name="hint13" target="purse"/>""");
        // The middle of the window lies away from the purse, so the click doesn't hit the target.
        run.Send(InputEvent.MouseAt(UICamera.ToPixels(Vector2.Zero)));
        run.Tap(Key.MouseLeft);
        run.Play(1);
        Assert.False(Constants.isTutorial);
    }

    [Fact]
    public void A_hint_whose_target_goes_away_lets_the_player_go()
    {
        using var run = Start("""<TutorialButton name="hint8" target="purse"/>""");
        Assert.True(Constants.isTutorial);
        // The target vanishes while its hint is shown. The tutorial must end within a tenth of a
        // second, or the player would be held by a control that is gone.
        Scene.Find("purse")!.Active = false;
        run.Play(0.1f);
        Assert.False(Constants.isTutorial);
    }

    [Fact]
    public void A_drag_turns_the_weapon_and_needs_its_way_and_its_time()
    {
        // The drag stands between two other hints, so step 1 means that it is still open and step
        // 2 that it is done.
        using var run = Start("""
            <TutorialButton name="hint9" target="mTopbar/backBtn"/>
            <TutorialDrag name="hint10" target="MenuFirstpage/touchPad" lit="100 20 620 260" lastTime="1"/>
            <TutorialButton name="hint11" target="MenuFirstpage/missions"/>
            """);
        Press(run, Key.Enter);
        Assert.Equal(1, Constants.tutorialStep);
        var place = UICamera.ToPixels(new(100, 20));
        run.Send(InputEvent.MouseAt(place));
        run.Press(Key.MouseLeft);
        run.Send(InputEvent.MouseAt(place + new Vector2(200, 0)));
        // After 200 pixels and a whole second the hint is still open, so time alone doesn't end
        // it. Moving to 200 pixels left of the start adds 400 more, and then it ends.
        run.Play(1);
        Assert.Equal(1, Constants.tutorialStep);
        run.Send(InputEvent.MouseAt(place - new Vector2(200, 0)));
        run.Release(Key.MouseLeft);
        run.Play(1);
        Assert.Equal(2, Constants.tutorialStep);
    }

    [Fact]
    public void The_tutorial_ends_when_a_mission_starts_and_begins_after_the_first_only()
    {
        using var run = Start("""<TutorialButton name="hint12" target="mTopbar/backBtn"/>""");
        Assert.True(Constants.isTutorial);
        // The mission is started directly and not through the hint, which is still open at that
        // moment.
        MissionRun.Choice("Town_00_03").Start(["M629"]);
        run.Until(() => HeroController.INSTANCE != null);
        Assert.False(Constants.isTutorial);
        run.LoadScene(MenuLoader.SceneName);
        run.Play(1);
        Assert.Null(Tutorial.INSTANCE);
    }
}
