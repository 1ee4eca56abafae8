namespace Linxi.Host.Tests;

public sealed class LayoutTests
{
    [Theory]
    [InlineData(1024, 768, 406.67f)]
    [InlineData(2520, 1080, 726.67f)]
    public void Anchored_widgets_and_their_copies_follow_the_window(int width, int height, float x)
    {
        using var run = new ScreenRun("""<Sprite name="badge" anchor="top right" position="-$margin -$margin"/>""");
        var badge = run.Find<Sprite>("badge").Owner;
        var copy = badge.Copy(badge.Parent);
        Screen.Resize(width, height);
        run.Step();
        Assert.All([badge, copy], one => Assert.Near(new(x, 300, 0), one.LocalPosition, 0.01f));
    }

    [Fact]
    public void Classes_inherit_from_each_other_and_are_overridden_by_the_layout()
    {
        using var run = new ScreenRun("""<Label name="text" size="30" class="smallWide"/>""");
        var label = run.Find<Label>("text");
        Assert.Equal((30, 300, new Color(1, 0, 0)), (label.Size, label.Width, label.Color));
    }

    [Fact]
    public void Mistakes_name_their_line_and_the_nearest_right_name()
    {
        using var run = new ScreenRun("""
            <Label name="a" class="smal"/>
            <Label name="b" width="$margn"/>
            <Button name="c" class="smallWide"/>
            <Sprite name="d" image="fram"/>
            """, expectsErrors: true);
        string errors = string.Join('\n', run.TakeErrors());
        Assert.Matches("Screen.xml:1: .*nearest: \"small\"", errors);
        Assert.Matches("Screen.xml:2: .*nearest: \"margin\"", errors);
        Assert.Matches("Screen.xml:3: Button has no \"width\"", errors);
        Assert.Matches("Screen.xml:4: .*nearest: \"frame\"", errors);
    }

    [Theory]
    [InlineData("one two three", 4.5f, "one two |three")]
    [InlineData("[ff0000]one[-] [two]", 0, "one [two]")]
    [InlineData("林溪镇，晚上好", 3.2f, "林溪|镇，晚|上好")]
    [InlineData("金币和宝石。", 4.2f, "金币和|宝石。")]
    [InlineData("剩余20次\n好的，走。", 3.3f, "剩余|20次|好的，|走。")]
    [InlineData("mmmmm", 2, "mm|mm|m")]
    [InlineData("a\n\nb", 0, "a||b")]
    public void Lines_wrap_where_a_reader_expects(string text, float ems, string lines)
    {
        using var run = new ScreenRun($"""<Label name="text" size="10" width="{ems * 10}"/>""");
        var label = run.Find<Label>("text");
        label.Text = text;
        Assert.Equal(lines, label.Wrapped().Replace('\n', '|'));
    }

    [Theory]
    [InlineData("""<Sprite name="s" image="frame"/>""", 20 * 20)]
    [InlineData("""<Sprite name="s" image="frame" size="100 40" fillAmount="0.5"/>""", 50 * 40)]
    [InlineData("""<Sprite name="s" size="40 40" fill="Round" fillAmount="0.625"/>""", 1000)]
    [InlineData("""<Panel name="p" clip="50 0 100 0"><Sprite name="s" size="40 40" rotation="0 0 30"/></Panel>""", 800)]
    [InlineData("""<Panel name="p" alpha="0"><Panel name="q"><Sprite name="s"/></Panel></Panel>""", 0)]
    public void Fills_and_clipping_draw_the_right_area_of_a_sprite(string layout, float area)
    {
        using var run = new ScreenRun(layout);
        Screen.Resize(1280, 640);
        float drawn = run.Draw().Vertices.ToArray().Chunk(4)
            .Sum(quad => Vector3.Cross(quad[2].Position - quad[0].Position, quad[3].Position - quad[1].Position).Length() / 2);
        Assert.Equal(area, drawn, 0.5f);
    }

    [Fact]
    public void Buttons_are_batched_into_two_draw_calls_unless_a_sprite_overlaps_them()
    {
        var buttons = Enumerable.Range(0, 8).Select(i => $"<Button name='b' position='{i * 70} 0' image='frame' text='OK'/>");
        using var run = new ScreenRun(string.Concat(buttons) + """<Sprite name="cover" size="50 50" active="false"/>""");
        Assert.Equal(2, run.Draw().DrawCalls.Length);
        run.Find<Sprite>("cover").Owner.Active = true;
        Assert.Equal(3, run.Draw().DrawCalls.Length);
    }

    [Fact]
    public void The_glyph_atlas_grows_page_by_page()
    {
        using var run = new ScreenRun("""<Label name="text" size="60" width="900"/>""");
        run.Find<Label>("text").Text = string.Concat(Enumerable.Range(0x4e00, 300).Select(char.ConvertFromUtf32));
        var batch = run.Draw();
        Assert.Equal(300, batch.Count);
        Assert.True(batch.DrawCalls.Length > 1);
        Assert.All(batch.Vertices.ToArray(), vertex => Assert.True(new Rect(Vector2.Zero, Vector2.One).Contains(vertex.Uv)));
    }
}
