/*
 * Puts a TestPlatform in place of the real one and checks the messages and reminders it receives
 * from the game; its Answer delegate can reply to a message. IPlatform.Current has to be set
 * before the scene loads, because the first messages go out then. Start keeps to that order, and
 * the mission test does it in beforeLoading. Two tests stand apart: one writes records through
 * DesktopPlatform, the other uses up a finish button.
 */
using Linxi.Bot;
using Linxi.Desktop;

namespace Linxi.Game.Tests;

public sealed class PlatformTests
{
    /// <summary>
    /// Plays a tenth of a second, in which the scene sends its first messages. The caller owns the
    /// run and disposes it.
    /// </summary>
    static GameRun Start(TestPlatform platform, string scene = GameSetup.FirstScene)
    {
        var run = new GameRun();
        IPlatform.Current = platform;
        run.LoadScene(scene);
        run.Play(0.1f);
        return run;
    }

    [Fact]
    public void The_platform_hears_once_that_the_game_starts_and_each_time_it_is_minimised()
    {
        var platform = new TestPlatform();
        using var run = Start(platform);
        Assert.Equal(["GET,MUSIC", $"GET,DATA,Linxi,1,1,{Profile.userName}", "ACTIVITY,START", "RECORD,LicenseShow,"],
            platform.Messages);
        run.Click("accept");
        run.Click("playButton");
        run.LoadScene(MenuLoader.SceneName);
        run.Send(new(InputKind.Minimised));
        run.Send(new(InputKind.Restored));
        // Of picks one kind of message and cuts off its prefix: "ACTIVITY,START" becomes "START".
        // Loading a second scene adds no second START.
        Assert.Equal(["START", "LISCENSE", "PAUSE", "RESUME"], platform.Of("ACTIVITY"));
        Assert.Equal(["LicenseShow,", "LicenseClose,", "START_MISSION,0_0", "FIRST_START_MISSION,0"], platform.Of("RECORD"));
    }

    [Theory]
    [InlineData("0", false)]
    [InlineData("1", true)]
    [InlineData("2", true)]
    public void A_system_with_a_switch_for_sound_sets_it(string answer, bool hasSound)
    {
        var platform = new TestPlatform
        {
            Answer = message =>
            {
                // Other messages get no reply, and the start must manage without one.
                if (message.GetData == "GET,MUSIC") message.SuccessFunction(answer);
            },
        };
        using var run = Start(platform, "_services");
        Assert.Equal((hasSound, hasSound), (Profile.musicEnable, Profile.soundEnable));
    }

    [Fact]
    public void A_story_mission_is_recorded_from_its_start_to_its_end_unless_a_tester_plays_it()
    {
        foreach (bool isTester in new[] { false, true })
        {
            var platform = new TestPlatform();
            using var run = new MissionRun(Script.Zombies(""), beforeLoading: () =>
            {
                // Both are set before the mission loads, as its start is recorded before the test
                // gets control back.
                IPlatform.Current = platform;
                Profile.isUserTester = isTester;
            });
            run.Hero.MissionCompleted();
            Assert.True(run.PlayToEnd());
            // Plays on after the end, so that a late or doubled record would show up in the list.
            run.Play(5);
            string[] expected = ["START_MISSION,0_0", "FIRST_START_MISSION,0", "MISSION_COMPLETE,0", "FINISH_MISSION,0_0",
                "FIRST_FINISH_MISSION,0"];
            Assert.Equal(isTester ? [] : expected, platform.Of("RECORD"));
        }
    }

    [Fact]
    public void A_minimised_game_calls_the_player_when_the_energy_is_full()
    {
        var platform = new TestPlatform();
        using var run = Start(platform, "_services");
        // Energy returns at one point in 600 seconds, so three missing points take 1800: nothing
        // at 1795, the reminder by 1805.
        Profile.Energy = Profile.EnergyMax - 3;
        run.Send(new(InputKind.Minimised));
        // Drops whatever minimising itself sent, so the list holds what comes later.
        platform.Reminders.Clear();
        run.Play(1795);
        Assert.Empty(platform.Reminders);
        run.Play(10);
        Assert.Equal([WordResources.GetWord("reminder_energy")], platform.Reminders);
        run.Send(new(InputKind.Restored));
        // A null takes the reminder back.
        Assert.Null(platform.Reminders[^1]);

        Profile.notificationEnable = false;
        run.Send(new(InputKind.Minimised));
        run.Play(1810);
        // Skips the reminder from the first half. Nulls may still come, so just texts count as
        // reminders.
        Assert.DoesNotContain(platform.Reminders.Skip(1), reason => reason != null);
    }

    [Theory]
    [InlineData(true, true, "reminder_energy reminder_daily")]
    [InlineData(true, false, "reminder_energy")]
    [InlineData(false, true, "reminder_daily")]
    [InlineData(false, false, "")]
    public void Each_reminder_has_a_switch_of_its_own(bool ofEnergy, bool ofReward, string expected)
    {
        // A quarter of an hour before midnight in China.
        var evening = new DateTime(2026, 1, 5, 15, 45, 0, DateTimeKind.Utc);
        using var run = new HeadlessRun(HeadlessGame.Options() with { StartDate = evening, WebHandler = new TakenReward() });
        var platform = new TestPlatform();
        IPlatform.Current = platform;
        run.LoadScene("_services");
        run.Step();
        Profile.Energy = Profile.EnergyMax - 1;
        (Profile.notificationEnable, Profile.notification1Enable) = (ofEnergy, ofReward);
        run.Send(new(InputKind.Minimised));
        // The energy is full after 600 seconds and midnight comes after 900, so both reminders
        // fall within the 910, in the order of the expected words.
        run.Play(910);
        // Without RemoveEmptyEntries the last row would expect one empty word instead of no
        // reminder.
        Assert.Equal(expected.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(word => WordResources.GetWord(word)),
            platform.Reminders.OfType<string>());
    }

    [Fact]
    public void Records_are_kept_beside_the_save_in_two_files_of_a_limited_size()
    {
        using var save = new TempFolder();
        using var run = new GameRun();
        IPlatform.Current = new DesktopPlatform(window: null, save.Path);
        string data = new('x', 1000);
        // 2500 records of a little over 1000 bytes make about 2.5 MB. At some 1 MB a file, the log
        // is moved aside twice, and the second time replaces the older file, so two remain.
        for (int i = 0; i < 2500; i++)
            RecordUtil.recordEvent("TUTORIAL", data + i);
        Assert.EndsWith($" TUTORIAL,{data}2499\n", File.ReadAllText(save["records.log"]));
        Assert.InRange(new FileInfo(save["records.old.log"]).Length, 1 << 20, (1 << 20) + 2000);
        Assert.Equal(2, Directory.GetFiles(save.Path).Length);
    }

    [Fact]
    public void The_finish_button_shows_only_in_a_mission_and_is_spent_once()
    {
        using var run = new GameRun((MissionRun.ScriptFile, Script.Whole(Script.LongWait)));
        run.LoadScene("_services");
        Profile.finishRightNowCount = 2;
        run.Play(0.1f);
        Assert.Null(Scene.Find("finishButton"));
        MissionRun.Choice().Start(["M629"]);
        run.Until(() => Input.MouseCaptured);
        // The mouse is captured during play, so Alt is pressed before the button is clicked.
        run.Press(Key.Alt);
        run.Click("finishButton");
        run.Step();
        // The button is gone after one click, so a second can't take the other charge.
        Assert.Null(Scene.Find("finishButton"));
        // The click may come before the hero is loaded, so the result is read once he is.
        run.Until(() => HeroController.INSTANCE is { isLoaded: true });
        Assert.Equal((1, true), (Profile.finishRightNowCount, Constants.IsMissionComplete));
    }
}
