/*
 * Opens the game's dialogs, toasts and payment boxes and works them by keys, clicks and typed
 * text. After each input the run plays on for a moment, as boxes open, answer and close over
 * several frames. The tests check that a box answers once, keeps its input from the game behind it
 * and lets the next in line follow.
 */
using Linxi.Bot;

namespace Linxi.Game.Tests;

public sealed class BoxTests
{
    /// <summary>
    /// Each entry opens one kind of box and turns its outcomes into text for a single callback, so
    /// that one test can count the answers of them all.
    /// </summary>
    static readonly Dictionary<string, Action<Action<string>>> Kinds = new()
    {
        ["text"] = answer => InputBox.Show("Code", "", answer, () => answer("cancelled"), current: "abc"),
        ["till"] = answer => Till.Order("1,200 gems", 30, paid => answer($"{paid}")),
        ["closed till"] = answer =>
        {
            ChinaConfigure.data.till = false;
            Till.Order("1,200 gems", 30, paid => answer($"{paid}"));
        },
        ["language"] = answer => AndroidLanguageSelectBox.Show(() => answer(Profile.Language)),
    };

    static GameRun Start(TestPlatform? platform = null)
    {
        var run = new GameRun();
        IPlatform.Current = platform;
        run.LoadScene("_services");
        // The services need a moment to start before a box can be opened.
        run.Play(0.1f);
        return run;
    }

    /// <summary>
    /// An empty button name stands for the Escape key. A closed till has already failed when its
    /// box appears, so every way out gives "Failed".
    /// </summary>
    [Theory]
    [InlineData("text", "okButton", "abc")]
    [InlineData("text", "cancelButton", "cancelled")]
    [InlineData("text", "", "cancelled")]
    [InlineData("till", "okButton", "Done")]
    [InlineData("till", "cancelButton", "Cancelled")]
    [InlineData("till", "", "Cancelled")]
    [InlineData("closed till", "okButton", "Failed")]
    [InlineData("closed till", "", "Failed")]
    [InlineData("language", "okButton", "English")]
    [InlineData("language", "cancelButton", "Chinese")]
    public void Each_box_answers_once_and_goes(string box, string button, string expected)
    {
        using var run = new HeadlessRun(HeadlessGame.Options() with { SystemLanguage = "zh" });
        run.LoadScene("_services");
        List<string> answers = [];
        Kinds[box](answers.Add);
        run.Play(0.5f);
        // The presses after the first must not answer again. A button that has gone is skipped,
        // but Escape is pressed all three times.
        for (int press = 0; press < 3; press++)
        {
            if (button == "") run.Tap(Key.Escape);
            else if (Scene.Find(button) != null) run.Click(button);
        }
        run.Play(0.5f);
        Assert.Equal([expected], answers);
        Assert.Null(Scene.Find("okButton"));
        // The game's speed must be back to normal once the box has closed.
        Assert.Equal(1, Time.Speed);
    }

    [Fact]
    public void Keys_and_clicks_belong_to_the_box_and_the_fight_waits()
    {
        using var run = new MissionRun(Script.Zombies(Script.Wave("25,0,8")), weapons: "AK47");
        run.Play(2);
        string name = "";
        AndroidInputNameBox.Show("Li", "Name", "", text => name = text);
        run.Play(0.3f);
        // If time passed or an input got through to the fight, the zombie's place or the rounds in
        // the clip would change.
        var before = (StgZombieBornDealer.zombies[0].Owner.Position, run.Weapon.currentClipBullet);
        // The line break at the end must not confirm the box, which is still open for the click
        // and Enter below.
        run.Send(InputEvent.Typed("小明, a name that is far too long\n"));
        run.Tap(Key.R);
        run.Click("veil");
        run.Play(1);
        Assert.Equal((before, false),
            ((StgZombieBornDealer.zombies[0].Owner.Position, run.Weapon.currentClipBullet), Input.MouseCaptured));

        run.Click("inputBox");
        run.Tap(Key.Enter);
        run.Play(1);
        // The typed text follows the given "Li" and is cut at 16 characters in all, each Chinese
        // one counting as one.
        Assert.Equal("Li小明, a name tha", name);
        Assert.Equal((true, false), (Input.MouseCaptured, GameMenu.INSTANCE!.pauseMenu.IsOpen));

        Box.Tell("box_age");
        run.Play(0.3f);
        run.Tap(Key.Escape);
        run.Play(0.3f);
        // The Escape that closes the box must not also open the pause menu.
        Assert.False(GameMenu.INSTANCE!.pauseMenu.IsOpen);
    }

    [Theory]
    [InlineData(Key.MouseLeft)]
    [InlineData(Key.Enter)]
    public void A_double_press_opens_one_box_and_does_not_answer_it(Key key)
    {
        using var run = Start();
        // The second round shows that the button still works after its box was closed.
        for (int time = 0; time < 2; time++)
        {
            var button = Scene.All<Button>().First(button => button.Label?.Text == "Name");
            // The button gets both the focus and the mouse, so the same steps serve for Enter and
            // for the click.
            Focus.Current = button;
            Input.Post(InputEvent.MouseAt(UICamera.ToPixels(button.Owner.Position.AsVector2())));
            // Both presses are posted before the run goes on, so the second arrives before the box
            // has had a frame to open.
            foreach (var press in new[] { InputEvent.Down(key), InputEvent.Up(key), InputEvent.Down(key), InputEvent.Up(key) })
                Input.Post(press);
            run.Play(0.5f);
            Assert.Single(Boxes.Open);
            run.Tap(Key.Escape);
            run.Play(0.5f);
        }
    }

    [Fact]
    public void Boxes_wait_for_each_other_through_a_change_of_scene()
    {
        using var run = Start();
        Box.Tell("box_age");
        // This box has to wait behind the first and must survive the change of scene while it
        // waits.
        ProgressDialog.Show("Second", "");
        run.Play(0.3f);
        run.LoadScene(MenuLoader.SceneName);
        run.Play(0.1f);
        run.Tap(Key.Enter);
        run.Play(0.5f);
        run.Tap(Key.Escape);
        run.Play(0.5f);
        // Enter closed the first box, and the Escape after it did not close this one. Only Hide
        // does.
        Assert.NotNull(Scene.Find("spinner"));
        ProgressDialog.Hide();
        run.Play(0.5f);
        Assert.Null(Scene.Find("spinner"));
    }

    /// <summary>
    /// Null marks an address that is refused: another scheme, or none at all. In an accepted one
    /// the space is escaped.
    /// </summary>
    [Theory]
    [InlineData("https://example.org/a?b=c d", "https://example.org/a?b=c%20d")]
    [InlineData("file:///etc/passwd", null)]
    [InlineData("javascript:alert(1)", null)]
    [InlineData("//example.org", null)]
    public void Only_web_pages_open_and_only_when_the_player_agrees(string address, string? opened)
    {
        var platform = new TestPlatform();
        using var run = Start(platform);
        Assert.Equal(opened != null, PageBox.Show(address));
        run.Play(0.5f);
        // Showing the box must not open the page yet. Only Enter does.
        Assert.Empty(platform.Opened);
        run.Tap(Key.Enter);
        run.Play(0.1f);
        Assert.Equal(opened == null ? [] : [opened], platform.Opened);
    }

    [Fact]
    public void Each_toast_has_its_turn()
    {
        using var run = Start();
        Toast.Show("first", 1);
        Toast.Show("second", 3);
        run.Play(1);
        Assert.Equal("first", Scene.Find("toastLabel")!.Get<Label>()!.Text);
        run.Play(2);
        Assert.Equal("second", Scene.Find("toastLabel")!.Get<Label>()!.Text);
        // The second toast still shows after 3 seconds in all and is gone after 7, so it began
        // only when the first had ended.
        run.Play(4);
        Assert.Null(Scene.Find("toastLabel"));
    }
}
