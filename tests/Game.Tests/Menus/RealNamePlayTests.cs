using System.Text;
using static Linxi.Game.Tests.RealNameEdition;

namespace Linxi.Game.Tests;

/// <summary>Whole days under the rules for minors, through the real menus.</summary>
public sealed class RealNamePlayTests : IDisposable
{
    readonly TempFolder save = new();

    static string? Message => Boxes.Open.FirstOrDefault(box => !box.IsEnded)?.Text;

    static string Word(string key) => WordResources.GetWord(key);

    public void Dispose() => save.Dispose();

    /// <summary>Plays until the player has played for so many minutes today. Nothing may open meanwhile.</summary>
    static void PlayTo(HeadlessRun run, int minute)
    {
        while (PlayTime.Today < minute)
        {
            run.Step();
            Assert.Null(Message);
        }
    }

    static void Answer(HeadlessRun run, Key key = Key.Enter)
    {
        run.Until(() => BoxView.INSTANCE is { TakesClicks: true });
        run.Tap(key);
        run.Play(0.5f);
    }

    [Fact]
    public void A_child_plays_for_90_minutes_a_day_however_he_goes_about_it()
    {
        using (var run = Start(save.Path))
        {
            Enter(run);
            PlayTo(run, 59);
            run.Until(() => Message == Word("realname_guest"));
            Answer(run, Key.Escape);
            SayWho(run, 2016);
            run.Until(() => Message?.StartsWith(Word("realname_day")) == true);
            int before = PlayTime.Today;
            Assert.EndsWith($" [ffff00]0 h {90 - before} min[-]", Message);
            Assert.Equal((true, 2016), (Profile.isUserLogin, Profile.bornYear));
            run.Play(1.1f);
            Assert.EndsWith($" [ffff00]0 h {89 - before} min[-]", Message);
            Answer(run);
            run.Until(() => Boxes.Open.FirstOrDefault()?.PanelDetail.StartsWith("energypackB,4") == true);
            Answer(run);
            PlayTo(run, 70);
        }
        CheckNothingIsKept();
        using (var run = Start(save.Path, when: Morning.AddHours(1)))
        {
            Enter(run);
            Assert.StartsWith(Word("realname_day"), Message);
            Answer(run);
            run.Until(() => Message?.StartsWith(Word("realname_last")) == true);
            Answer(run);

            Menu.INSTANCE!.Go("missions");
            run.Play(0.5f);
            run.Click("startButton");
            run.Until(() => Input.MouseCaptured);
            run.Tap(Key.Escape);
            run.Until(() => PlayTime.Today >= 95);
            Assert.Null(Message);
            run.Click("quitButtonObj");
            run.Play(5);
            run.Tap(Key.Enter);
            run.Until(() => Menu.INSTANCE != null && Message != null);
            Assert.Equal(Word("realname_over"), Message);
            Answer(run, Key.Escape);
            run.Until(() => Engine.QuitAsked);
            run.Until(() => Message == Word("realname_over"));
        }
        using (var run = Start(save.Path, when: Morning.AddHours(2)))
        {
            Enter(run);
            Assert.Equal(Word("realname_over"), Message);
        }
        using (var run = Start(save.Path, when: Morning.AddHours(13)))
        {
            Enter(run);
            Assert.Equal(Word("realname_night"), Message);
        }
        using (var run = Start(save.Path, when: Morning.AddDays(1)))
        {
            Enter(run);
            Assert.Contains(Word("realname_left_hours").Split("{0}")[0] + "1", Message);
        }
    }

    [Fact]
    public void Play_time_grows_by_a_minute_in_a_real_minute()
    {
        using var run = Start();
        Enter(run);
        RealNameController.INSTANCE!.TimeSpeed = new RealNameController().TimeSpeed;
        int played = PlayTime.Total;
        run.Until(() => PlayTime.Total > played, within: 61);
        Assert.Equal(60, run.Until(() => PlayTime.Total > played + 1, within: 61), tolerance: 0.1f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Neither_an_adult_nor_anybody_in_the_default_edition_sees_a_message(bool isAdult)
    {
        using var run = isAdult ? Start() : new GameRun();
        if (isAdult)
        {
            Profile.LoadAll();
            (Profile.isUserLogin, Profile.bornYear) = (true, 1990);
        }
        Enter(run);
        for (int step = 0; step < 180 * Time.StepsPerSecond; step++)
        {
            run.Step();
            Assert.Null(Message);
        }
        Assert.Equal(isAdult ? 180 : 0, PlayTime.Total, tolerance: 1);
    }

    /// <summary>
    /// Checks that name and number are neither in the log nor in the save or the server's database, also not as the save encodes
    /// them.
    /// </summary>
    void CheckNothingIsKept()
    {
        string number = NumberOf(2016);
        string[] secrets = [Name, number[..^1], CommonTools.EncodeString(Name), CommonTools.EncodeString(number[..^1])];
        Assert.DoesNotContain(Log.Recent, line => secrets.Any(line.Text.Contains));
        Assert.True(File.Exists(save["server.db"]));
        foreach (byte[] content in Directory.GetFiles(save.Path).Select(File.ReadAllBytes))
            Assert.DoesNotContain(secrets, secret => content.AsSpan().IndexOf(Encoding.UTF8.GetBytes(secret)) >= 0);
    }
}
