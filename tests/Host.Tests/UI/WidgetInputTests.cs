/*
 * Sends mouse, touch and key events to small layouts and compares what the widgets report, in
 * order. ScreenRun puts an InputLog at the root, and Note writes there the name of the object it
 * is given, or else the value itself. An InputLog on a widget hears that widget's own presses,
 * drags and clicks, and passes them to the same log. Events posted in a row before one Step are
 * handled in that step, in their order.
 */
namespace Linxi.Host.Tests;

public sealed class WidgetInputTests
{
    const string Pad = """<TouchArea name="pad" size="100 100"><InputLog/></TouchArea>""";

    /// <summary>
    /// The second click comes 0.5 after the first and counts as single. The third follows at once,
    /// and its "double" comes after its own "click", not in place of it.
    /// </summary>
    [Fact]
    public void A_click_within_one_step_counts_and_a_second_soon_after_is_double()
    {
        using var run = new ScreenRun(Pad);
        run.Click(0, 0);
        run.Play(0.5f);
        run.Click(0, 0);
        run.Click(0, 0);
        Assert.Equal("down up click down up click down up click double", string.Join(' ', run.Heard));
    }

    [Fact]
    public void Who_took_the_press_gets_drag_and_release_anywhere_but_no_click()
    {
        using var run = new ScreenRun(Pad);
        Screen.Resize(2560, 1080);
        run.PressAt(0, 0);
        run.Root.TakesInput = false;
        // The pad reaches only to 50, so this release lies outside it. It still arrives, in UI
        // units whatever the shape of the screen, while the next click finds a screen that takes
        // no input.
        run.ReleaseAt(200, -30);
        run.Click(0, 0);
        Assert.Equal(["down", "drag 200 -30", "up"], run.Heard);
    }

    [Fact]
    public void Losing_the_focus_lets_go_without_clicking()
    {
        using var run = new ScreenRun(Pad);
        run.PressAt(0, 0);
        Input.Post(new InputEvent(InputKind.FocusLost));
        run.Step();
        Assert.Equal(["down", "up"], run.Heard);
    }

    [Fact]
    public void Fingers_work_side_by_side_also_while_the_mouse_is_captured()
    {
        using var run = new ScreenRun(Pad + """<Button name="fire" position="200 0" press="Note"/>""");
        // The mouse click on "fire" must leave no entry while the mouse is captured, so the one
        // "fire" heard is finger 2's. Finger 1 keeps its own drag on the pad although finger 2
        // came down later.
        Input.MouseCaptured = true;
        run.Click(200, 0);
        Input.Post(InputEvent.Touch(InputKind.TouchDown, 1, UICamera.ToPixels(new(0, 0))));
        Input.Post(InputEvent.Touch(InputKind.TouchDown, 2, UICamera.ToPixels(new(200, 0))));
        Input.Post(InputEvent.Touch(InputKind.TouchMoved, 1, UICamera.ToPixels(new(5, 8))));
        run.Step();
        Assert.Equal(["down", "fire", "drag 5 8"], run.Heard);
    }

    /// <summary>
    /// At equal depth the later element is on top, and otherwise the greater depth. A panel's
    /// content beats a button outside it even at depth 9, and alpha 0 does not let input through. A
    /// clip of 50 around x = 99 spans 74 to 124, so "b" is cut away at 0 and "a" gets the click. An
    /// unusable button and a touchable sprite swallow the click and report nothing.
    /// </summary>
    [Theory]
    [InlineData("""<Button name="a" click="Note"/> <Button name="b" click="Note"/>""", "b")]
    [InlineData("""<Button name="a" click="Note" depth="1"/> <Button name="b" click="Note"/>""", "a")]
    [InlineData("""
        <Panel name="p" alpha="0"><Button name="a" click="Note"/></Panel> <Button name="b" click="Note" depth="9"/>
        """, "a")]
    [InlineData("""
        <Button name="a" click="Note"/> <Panel name="p" clip="99 0 50 0"><Button name="b" click="Note"/></Panel>
        """, "a")]
    [InlineData("""<Button name="a" click="Note"/> <Button name="b" click="Note" usable="false"/>""", "")]
    [InlineData("""<Button name="a" click="Note"/> <Sprite name="veil" anchor="fill" touchable="true"/>""", "")]
    public void Only_the_topmost_element_gets_input(string layout, string clicked)
    {
        using var run = new ScreenRun(layout);
        run.Click(0, 0);
        Assert.Equal(clicked, string.Concat(run.Heard));
    }

    [Fact]
    public void A_button_that_its_click_makes_unusable_is_not_clicked_again_by_a_second_finger()
    {
        using var run = new ScreenRun("""<Button name="buy" click="Note"/>""");
        var buy = run.Find<Button>("buy");
        // Both fingers are down before the first one lifts, all in one step, so the button has to
        // look at Usable again at the second release.
        buy.Clicked += () => buy.Usable = false;
        foreach (var kind in (InputKind[])[InputKind.TouchDown, InputKind.TouchUp])
        {
            Input.Post(InputEvent.Touch(kind, 1, UICamera.ToPixels(Vector2.Zero)));
            Input.Post(InputEvent.Touch(kind, 2, UICamera.ToPixels(Vector2.Zero)));
        }
        run.Step();
        Assert.Single(run.Heard);
    }

    [Fact]
    public void The_keyboard_reaches_controls_that_are_not_covered()
    {
        using var run = new ScreenRun("""
            <Button name="covered" click="Note" position="0 200"/>
            <Sprite name="veil" anchor="fill" touchable="true"/>
            <Button name="first" click="Note" default="true"/>
            <Button name="right" click="Note" position="100 -20"/>
            <Button name="below" click="Note" position="0 -150"/>
            """);
        // "covered" lies straight above "first" but under the veil, so Tab and Up must end on
        // "first" instead. The buttons after the veil in the layout lie over it and can be
        // reached.
        foreach (var key in new[] { Key.Enter, Key.Down, Key.Space, Key.Tab, Key.Up, Key.Enter, Key.Right, Key.Enter })
            run.Tap(key);
        Assert.Equal(["first", "below", "first", "right"], run.Heard);
    }

    [Fact]
    public void Back_goes_to_the_screen_opened_last()
    {
        using var run = new ScreenRun("""
            <BackKey name="page" back="Back"><InputLog/></BackKey>
            <BackKey name="dialog" back="Back"><InputLog/></BackKey>
            """);
        run.Tap(Key.Escape);
        run.Find<BackKey>("dialog").Owner.Active = false;
        run.Tap(Key.MouseBack);
        Assert.Equal(["back from dialog", "back from page"], run.Heard);
    }

    [Fact]
    public void A_key_that_is_held_goes_back_once()
    {
        using var run = new ScreenRun("""<BackKey name="page" back="Back"><InputLog/></BackKey>""");
        // No release is posted, so these are the repeats of one held key.
        for (int repeat = 0; repeat < 5; repeat++)
        {
            Input.Post(InputEvent.Down(Key.Escape));
            run.Step();
        }
        Assert.Equal(["back from page"], run.Heard);
    }

    [Fact]
    public void A_text_box_keeps_its_limit_and_never_splits_a_character()
    {
        using var run = new ScreenRun("""<TextBox name="box" size="200 40" limit="4" submit="Note"/>""");
        run.Click(0, 0);
        Assert.True(Input.WantsText);
        Input.Post(new InputEvent(InputKind.Composition, Text: "lin"));
        // This Enter belongs to the composition: the box shows "lin" but submits nothing.
        run.Tap(Key.Enter);
        Assert.Equal("lin", run.Find<Label>("label").Text);

        // The line break is dropped and the limit cuts the "b", since the emoji counts as one
        // character despite its two UTF-16 units. Two Lefts put the caret behind the emoji, and
        // one Backspace removes it whole.
        Input.Post(InputEvent.Typed("林\n😀溪ab"));
        foreach (var key in new[] { Key.Left, Key.Left, Key.Backspace, Key.Enter })
            run.Tap(key);
        Assert.Equal(["林溪a"], run.Heard);
        run.Click(300, 0);
        Assert.False(Input.WantsText);
    }

    [Fact]
    public void Typing_goes_on_in_the_step_in_which_the_game_has_emptied_the_box()
    {
        using var run = new ScreenRun("""<TextBox name="box" size="200 40" submit="Empty"/>""");
        run.Click(0, 0);
        // The submit handler has to run between the two texts. Run after both, it would leave the
        // box empty.
        foreach (var input in (InputEvent[])[InputEvent.Typed("first"), InputEvent.Down(Key.Enter), InputEvent.Typed("second")])
            Input.Post(input);
        run.Step();
        Assert.Equal("second", run.Find<TextBox>("box").Text);
    }

    [Fact]
    public void Sliders_and_check_boxes_report_what_the_player_chose()
    {
        using var run = new ScreenRun("""
            <Slider name="slider" size="200 30" change="Note" release="Note"/>
            <CheckBox name="check" position="0 100" change="Note"/>
            """);
        Screen.Resize(1280, 640);
        // The slider spans -100 to 100, so -50 is 50 / 200 = 0.25. The release at 500 is held to 1
        // and reported twice, as a change and as the release.
        run.PressAt(-50, 0);
        run.ReleaseAt(500, 0);
        run.Click(0, 100);
        Assert.Equal(["0.25", "1", "1", "True"], run.Heard);
    }

    [Fact]
    public void Enter_presses_releases_and_clicks_like_a_finger()
    {
        using var run = new ScreenRun("""<Button name="only" default="true"><InputLog/></Button>""");
        run.Tap(Key.Enter);
        Assert.Equal(["down", "up", "click"], run.Heard);
    }

    [Fact]
    public void A_click_puts_the_caret_and_the_input_method_follows_it()
    {
        using var run = new ScreenRun("""<TextBox name="box" position="100 50" size="200 40" text="end"/>""");
        Screen.Resize(2560, 1280);
        run.Click(5, 50);
        // At two pixels a unit around (1280, 640), the box's 30 to 70 become 700 to 780, and 1304
        // is 12 units inside its left edge at 0. The caret thus stands before "end".
        Assert.Equal(new Rect(new(1304, 700), new(1304, 780)), Input.Caret);

        Input.Post(InputEvent.Typed("the "));
        run.Step();
        Assert.Equal("the end", run.Find<TextBox>("box").Text);
        Assert.InRange(Input.Caret.Min.X, 1340, 1420);
    }

    [Fact]
    public void Only_one_button_is_lit_by_whichever_of_mouse_and_keys_was_used_last()
    {
        using var run = new ScreenRun("""<Button name="left" default="true"/> <Button name="right" position="100 0"/>""");
        // Joining the names also catches two lit buttons at once, as "leftright".
        string Lit() => string.Concat(run.Root.Owner.GetAllBelow<Button>().Where(one => one.IsLit).Select(one => one.Owner.Name));
        ScreenRun.PointAt(0, 0);
        run.Tap(Key.Right);
        Assert.Equal("right", Lit());
        ScreenRun.PointAt(1, 0);
        run.Step();
        Assert.Equal("left", Lit());
    }
}
