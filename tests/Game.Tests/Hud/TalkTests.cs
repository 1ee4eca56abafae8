using static Linxi.Game.Tests.OnScreen;

namespace Linxi.Game.Tests;

public sealed class TalkTests
{
    static GameMenuTalkController Talk => Hud.talkController;

    [Theory]
    [InlineData("just a sentence", "", "just a sentence", 0)]
    [InlineData("Chen|Run!|soon", "Chen", "Run!", 0)]
    [InlineData("Chen|Run!|1.5| |item_grenade", "Chen", "Grenade", 1.5f)]
    [InlineData("Chen|Run!|1|item_grenade", "Chen", "Run!", 1)]
    public void A_line_is_read_by_its_fields(string line, string speaker, string sentence, float delay)
    {
        using var run = new GameRun(("GameData/Localization/word.tsv", "key\tEnglish\nitem_grenade\tGrenade"));
        Profile.LoadAll();
        Assert.Equal(new TalkLine(speaker, sentence, delay), TalkLine.Parse(line));
    }

    [Fact]
    public void Lines_follow_their_delays_whatever_is_remarked_and_all_bubbles_go()
    {
        using var run = new MissionRun();
        int ends = 0;
        Talk.SetConversation(["|one|2", "|two|0", "|three|1"], () => ends++);
        Talk.Talk("remark");
        Assert.Equal(2.5f, run.Until(() => Bubbles.Contains("two")), 0.05f);
        Assert.Equal(0.5f, run.Until(() => ends == 1), 0.05f);
        Assert.Equal(["one", "remark", "two", "three"], Bubbles);
        run.Play(8);
        Assert.Equal((1, 0), (ends, Bubbles.Length));
    }

    [Fact]
    public void A_Chinese_bubble_breaks_between_clauses()
    {
        using var run = new MissionRun();
        Profile.Language = "Chinese";
        Talk.SetConversation(["电台|那已经不是人了。左边还有两个，瞄准头部。"]);
        var label = Assert.Single(Talk.Owner.GetAllBelow<Label>());
        Assert.Equal("电台：那已经不是人了。\n左边还有两个，瞄准头部。", label.Wrapped());
    }

    [Fact]
    public void A_long_line_stays_for_its_whole_time()
    {
        using var run = new MissionRun();
        Talk.SetConversation(["|read me|12"]);
        run.Play(11);
        Assert.Equal(["read me"], Bubbles);
        run.Play(2);
        Assert.Empty(Bubbles);
    }

    [Fact]
    public void Each_conversation_ends_once_and_only_its_own_bubbles_move_it_on()
    {
        using var run = new MissionRun();
        List<string> ended = [];
        Talk.SetConversation([], () => ended.Add("empty"));
        Talk.SetConversation(["|alone"], () => ended.Add("one line"));
        Talk.SetConversation(["|cut off|0", "|never said"], () => ended.Add("replaced"));
        Talk.SetConversation(["|long|3", "|last"], () => ended.Add("last"));
        Assert.Empty(ended);
        run.Play(3);
        Assert.Equal(["empty", "one line", "replaced"], ended);
        run.Play(10);
        Assert.Equal(["empty", "one line", "replaced", "last"], ended);
    }

    [Fact]
    public void A_conversation_begun_by_the_end_of_another_ends_a_step_later()
    {
        using var run = new MissionRun();
        List<long> ends = [];
        Talk.SetConversation([], () =>
        {
            ends.Add(Time.Steps);
            Talk.SetConversation([], () => ends.Add(Time.Steps));
        });
        run.Step(3);
        Assert.Equal(1, ends[1] - ends[0]);
    }

    [Fact]
    public void Bubbles_that_come_at_once_do_not_overlap()
    {
        using var run = new MissionRun();
        Talk.Talk("first");
        Talk.Talk("two\nlines");
        run.Step(3);
        Talk.Talk("last");
        run.Play(1);
        Assert.Equal([38 + 56, 38 + 18, 0], Talk.Owner.Children.Select(bubble => bubble.LocalPosition.Y));
    }

    [Fact]
    public void A_script_of_short_conversations_runs_to_its_end()
    {
        using var run = new MissionRun(Script.Talk("Hello") + Script.Talk() + Script.Talk("a|b|1", "c|d"));
        Assert.True(run.PlayToEnd(within: 6));
    }
}
