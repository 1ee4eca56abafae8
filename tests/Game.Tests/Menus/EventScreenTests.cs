/*
 * Plays the screens of timed events and the notice board against a scripted web server. Start sets
 * the clock, the server and the save folder, loads the menu and waits until the notices have
 * arrived, since the event buttons depend on them. Tests then spend gems through MoneyRecords,
 * open a screen by its button and compare cash, marks and the topmost page. LastMinute puts the
 * clock one minute before an event ends, so its closing can be watched in a short run.
 */
using static Linxi.Game.Tests.MenuPlayer;

namespace Linxi.Game.Tests;

/// <summary>The events' screens and the notice board by clicks and keys.</summary>
public sealed class EventScreenTests
{
    /// <summary>The last minute of a week in which gems count; the next week money does.</summary>
    static readonly DateTime LastMinute = new(2026, 1, 18, 15, 59, 0, DateTimeKind.Utc);

    static MenuAbs Top => Menu.INSTANCE!.Top!;

    /// <summary>
    /// Without a server of its own a test gets TakenReward. The profile is loaded before the scene,
    /// and the test goes on only after the notices are loaded and the menu has had 1.5 seconds to
    /// settle.
    /// </summary>
    static HeadlessRun Start(DateTime when, HttpMessageHandler? server = null, string? save = null)
    {
        server ??= new TakenReward();
        var run = new HeadlessRun(GameSetup.Options() with { StartDate = when, WebHandler = server, SaveFolder = save });
        Profile.LoadAll();
        Constants.isTutorial = false;
        run.LoadScene(MenuLoader.SceneName);
        run.Until(() => NoticeDatas.isLoaded);
        run.Play(1.5f);
        return run;
    }

    [Fact]
    public void An_event_marks_what_waits_pays_it_once_and_closes_at_its_end()
    {
        using var run = Start(LastMinute);
        var mark = Scene.Find("5consume")!.Find("dot")!;
        Assert.False(mark.Active);
        // Spending enough gems for a reward must light the mark at once, with no time played in
        // between.
        MoneyRecords.ConsumeGems(160);
        Assert.True(mark.Active);
        Assert.Null(Scene.Find("4recharge"));

        // The first by two clicks, the second by keys alone.
        int cash = Profile.Cash;
        Click(run, "5consume");
        var screen = Assert.IsType<MenuConsume>(Top);
        // The screen names the last minute that still counts, in the player's local time.
        Assert.EndsWith($"{LastMinute.ToLocalTime():yyyy.MM.dd HH:mm}", screen.labelTime.Text);
        run.Click("rewardButton");
        run.Tap(Key.MouseLeft);
        run.Play(1);
        for (int i = 0; i < 3; i++)
        {
            Press(run, Key.Enter);
            run.Play(0.5f);
        }
        var notice = NoticeDatas.dataList.Single(notice => notice.GetNoticeType() == NoticeType.CONSUME && notice.IsTimeValid());
        var steps = ((NoticeData_Steps)NoticeDatas.msgObjectDict[notice.id]).value;
        // The expected pay is read from the event's own first two steps. Three presses of Enter
        // follow the clicks, so a reward that was paid twice would show as too much cash.
        int pay = steps.Take(2).Sum(step => KnownReward.Amount(step.Reward, "cash"));
        Assert.Equal((cash + pay, false), (Profile.Cash, mark.Active));
        Press(run, Key.Escape);
        Assert.IsType<MenuMain>(Top);

        // It closes once at the end, and a screen that was closed before does nothing.
        Click(run, "5consume");
        // The run began a minute before the end, so the screen must close by itself within sixty
        // seconds.
        run.Until(() => Top is MenuMain, within: 60);
        run.Play(1);
        Assert.Null(Scene.Find("5consume"));
        // Another screen stays open for two seconds, to show that the end of the event doesn't
        // close it or leave the menu locked.
        Click(run, "settings");
        run.Play(2);
        Assert.IsType<MenuSetttings>(Top);
        Assert.True(Menu.isTouchable);
    }

    [Fact]
    public void An_event_that_the_server_takes_back_pays_nothing_more_and_closes()
    {
        const string Event = """{"value": [{"Amount": "5", "Reward": "cash,100"}], "time": "0_4102444800000"}""";
        // The message is itself a string that contains JSON, so Json.Write quotes the event before
        // it goes into the list.
        string notices = $$"""[{"id": 7, "type": 3, "msg": {{Json.Write(Event)}}}]""";
        // The lambda reads the variable at each request, so assigning "[]" later changes the
        // server's answer too. Other addresses are answered with "500".
        using var run = Start(LastMinute, new ScriptedServer(url => url.Contains("activity_str") ? notices : "500"));
        MoneyRecords.ConsumeGems(9);
        Click(run, "5consume");
        notices = "[]";
        NoticeDatas.MapJson(notices);
        int cash = Profile.Cash;
        Click(run, "rewardButton");
        // The event is gone from the data while its screen is still open: the click pays nothing,
        // and the screen stays until the notices are asked for again.
        Assert.Equal((cash, true), (Profile.Cash, Top is MenuConsume));

        // The notices are asked for again in each language.
        Profile.Language = "Chinese";
        run.Until(() => Top is MenuMain);
        run.Play(1);
        Assert.True(Menu.isTouchable);
    }

    [Fact]
    public void Without_a_server_the_event_of_the_last_game_goes_on()
    {
        using var save = new TempFolder();
        // The first run spends 50 gems and is disposed before the second opens the same folder.
        // The second gets no notices from its server, so the event and its mark must come from
        // what was saved.
        using (Start(LastMinute, save: save.Path)) MoneyRecords.ConsumeGems(50);
        using var run = Start(LastMinute.AddSeconds(20), new ScriptedServer(_ => "500"), save.Path);
        var button = Scene.Find("5consume")!;
        // Of the last minute 20 seconds are gone at the start and a few more pass while the menu
        // loads, so the final five characters read between 00:30 and 00:39.
        Assert.StartsWith("00:3", button.Find("timeLabel")!.Get<Label>()!.Text[^5..]);
        Assert.True(button.Find("dot")!.Active);
    }

    [Fact]
    public void The_board_tells_of_complaints_without_an_entry_for_them_and_arrows_walk_through_it()
    {
        using var run = Start(LastMinute);
        Assert.True(Scene.Find("notices")!.Find("dot")!.Active);
        Click(run, "complain");
        Assert.Equal(WordResources.GetWord("complain_nobody"), Shown());
        Press(run, Key.Escape);
        // The mark was lit before the board was opened and must be out after the visit.
        Assert.False(Scene.Find("notices")!.Find("dot")!.Active);

        Click(run, "notices");
        Assert.NotNull(Scene.Find("gameStatusLabel"));
        Press(run, Key.Up);
        Assert.Equal(WordResources.GetWord("notice_daily_text"), Shown());
        Press(run, Key.Up);
        Assert.Equal("Your progress is safe", ((MenuNotice)Top).Content_TextImage.title.Shown);
        Assert.NotNull(Scene.Find("texture"));

        // The cast also checks that the notice board is still the topmost page.
        static string Shown() => ((MenuNotice)Top).Content_TextImage.label.Shown;
    }

    [Fact]
    public void Contacts_that_were_left_empty_have_no_line()
    {
        // Tel holds nothing but spaces and must count as empty. The line counts below are exact,
        // so a superfluous line makes the test fail.
        const string Contact = """{"QQ": "12", "Tel": "  ", "Mail": "help@example.org", "QQs": "34", "WeiXinPublic": "linxi"}""";
        using var run = Start(LastMinute, new ScriptedServer(url =>
            url.Contains("help_str") ? Contact : url.Contains("activity_str") ? "[]" : "500"));
        // Set after the start but before the board opens, so that the board takes the WeiXin
        // contact into account.
        ChinaConfigure.data.haveWeiXin = true;
        Click(run, "notices");
        string status = ((MenuNotice)Top).gameStatusLabel.Text;
        Assert.Equal(5, status.Split('\n').Length);
        Assert.True(status.Contains("linxi") && !status.Contains("34"));
        Press(run, Key.Escape);
        Click(run, "complain");
        Assert.Equal(2, ((MenuNotice)Top).Content_TextImage.label.Text.Split('\n').Length);
    }
}
