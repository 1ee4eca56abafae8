/*
 * Checks how a Grid places its children and how a DraggablePanel scrolls by drag, wheel and keys.
 * The tests build a screen from a layout, post input and play time, then compare the panel's
 * Offset, which is 0 at the top and grows toward the end. The names in run.Heard tell which button
 * a key press reached. y runs upward from the middle, so a window 100 high spans 50 to -50.
 */
namespace Linxi.Host.Tests;

public sealed class ListTests
{
    // Twenty rows of 50 behind a window 200 high: the list can scroll by 800.
    static ScreenRun List(int snap = 0, int rows = 20) => new($"""
        <Panel name="list" clip="0 0 100 200">
          <DraggablePanel snap="{snap}"/>
          <Grid name="rows" position="0 75" cell="0 50" columns="1">
            {string.Concat(Enumerable.Range(10, rows).Select(row => $"<Button name='{row}' size='100 50' click='Note'/>"))}
          </Grid>
        </Panel>
        """);

    /// <summary>
    /// Names sort as text, so "10" comes before "3" and "9". The inactive "2" takes no cell, so "9"
    /// is third and begins the second row, 20 lower.
    /// </summary>
    [Fact]
    public void Grids_order_by_name_and_skip_what_is_off()
    {
        using var run = new ScreenRun("""
            <Grid name="grid" cell="10 20" columns="2">
              <Object name="9"/> <Object name="10"/> <Object name="2" active="false"/> <Object name="3"/>
            </Grid>
            """);
        Assert.Equal(
            [new(0, 0, 0), new(10, 0, 0), new Vector3(0, -20, 0)],
            new[] { "10", "3", "9" }.Select(name => run.Root.Owner.Find(name)!.LocalPosition));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(50)]
    public void A_drag_on_a_button_flings_the_list_behind_its_window(int snap)
    {
        using var run = List(snap);
        var list = run.Find<DraggablePanel>("list");
        run.PressAt(0, -60);
        for (int y = -50; y <= 0; y += 10)
        {
            ScreenRun.PointAt(y, y);
            run.Step();
        }
        run.ReleaseAt(0, 10);
        run.Play(3);

        Assert.Empty(run.Heard);
        Assert.Equal(Vector2.Zero, list.Momentum);
        // The mouse travels only 70, from -60 to 10, so 120 or more shows that the list ran on
        // after the release.
        Assert.InRange(list.Offset.Y, 120, 250);
        Assert.Equal(0, Vector2.Distance(-list.Offset, list.Rect.Center), 0.01f);
        // IEEERemainder measures to the nearest multiple: 199.995 gives -0.005, where % would give
        // 49.995 and fail.
        if (snap > 0) Assert.Equal(0, Math.IEEERemainder(list.Offset.Y, snap), 0.01f);
    }

    [Theory]
    [InlineData(20, 3, 0)]
    [InlineData(20, -40, 800)]
    [InlineData(2, -3, 0)]
    public void A_list_scrolled_past_its_ends_springs_back(int rows, float notches, float restsAt)
    {
        using var run = List(rows: rows);
        ScreenRun.PointAt(0, -90);
        Input.Post(InputEvent.Wheel(notches));
        run.Play(0.1f);
        // Without this check, a wheel that did nothing would pass the cases that rest at 0.
        Assert.NotEqual(restsAt, run.Find<DraggablePanel>("list").Offset.Y, 5f);
        run.Play(3);
        Assert.Equal(restsAt, run.Find<DraggablePanel>("list").Offset.Y, 0.01f);
    }

    [Fact]
    public void What_a_row_clips_away_leaves_no_gap_at_the_end()
    {
        using var run = new ScreenRun("""
            <Panel name="list" clip="0 0 100 100">
              <DraggablePanel/>
              <Panel name="row" position="0 -25" clip="0 0 100 150"> <Sprite name="glint" position="0 300" size="50 50"/> </Panel>
            </Panel>
            """);
        var list = run.Find<DraggablePanel>("list");
        // The row's clip ends at 50, the window's top, while the glint lies at 250 to 300. Were
        // the glint counted, -70 would be a valid offset and the list would stay there.
        list.Offset = new(0, -70);
        list.Settle();
        run.Play(3);
        Assert.Equal(0, list.Offset.Y, 0.01f);
    }

    [Fact]
    public void The_keyboard_scrolls_to_rows_behind_the_window_and_back()
    {
        var rows = Enumerable.Range(0, 8)
            .Select(row => $"""<Button name="{row}" position="0 {25 - 50 * row}" size="100 50" click="Note"/>""");
        using var run = new ScreenRun($"""
            <Panel name="list" clip="0 0 100 100"><DraggablePanel/>{string.Concat(rows)}</Panel>
            """);
        // The first Down lands on row 0, so six reach row 5, whose lower edge at -250 meets the
        // window's at -50 with an offset of 200. Four Ups lead to row 1, whose upper edge at 0
        // needs 50.
        foreach (var (key, times, offset) in new[] { (Key.Down, 6, 200), (Key.Up, 4, 50) })
        {
            for (int i = 0; i < times; i++)
                run.Tap(key);
            run.Tap(Key.Enter);
            run.Play(1);
            Assert.Equal(offset, run.Find<DraggablePanel>("list").Offset.Y, 0.01f);
        }
        Assert.Equal(["5", "1"], run.Heard);
    }

    [Fact]
    public void Page_keys_scroll_by_the_view_and_keep_the_focus_in_its_place()
    {
        using var run = List();
        run.Tap(Key.Down);
        // A page is 200, or four rows, so 10 becomes 14. Three more pages reach the end at 800,
        // the other six change nothing, and the focus is on 10 + 800 / 50 = 26.
        foreach (var (key, times, offset) in new[] { (Key.PageDown, 1, 200), (Key.PageDown, 9, 800), (Key.PageUp, 1, 600) })
        {
            for (int i = 0; i < times; i++)
                run.Tap(key);
            run.Tap(Key.Enter);
            Assert.Equal(offset, run.Find<DraggablePanel>("list").Offset.Y, 0.01f);
        }
        Assert.Equal(["14", "26", "22"], run.Heard);
    }

    [Fact]
    public void Page_keys_go_on_over_pages_without_a_control()
    {
        // The content is 400 high, so the end is three pages down, and the picture alone fills the
        // two windows between the buttons.
        using var run = new ScreenRun("""
            <Panel name="list" clip="0 0 100 100">
              <DraggablePanel/>
              <Button name="first" position="0 25" size="100 50" click="Note"/>
              <Sprite name="picture" position="0 -150" size="100 300"/>
              <Button name="last" position="0 -325" size="100 50" click="Note"/>
            </Panel>
            """);
        run.Tap(Key.Down);
        foreach (var key in new[] { Key.PageDown, Key.PageDown, Key.PageDown, Key.Enter, Key.PageUp, Key.PageUp, Key.PageUp,
            Key.Enter })
            run.Tap(key);
        Assert.Equal(["last", "first"], run.Heard);
    }
}
