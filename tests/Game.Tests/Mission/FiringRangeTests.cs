/*
 * Plays the daily challenge and the trial in a headless game and checks what they pay. The menu
 * tests call Open for a prepared profile, press the buttons that a player would, and hand the
 * mission to a bot through Play, which returns once the run is back in the menu. Profile, Menu and
 * GameStgLoader are static state, so cash has to be read before the click that starts a mission.
 * The test of the weapon classes goes round the menu and plays its missions by name.
 */
using Linxi.Bot;
using static Linxi.Game.Tests.MenuPlayer;

namespace Linxi.Game.Tests;

/// <summary>The daily challenge and the trial, from the menu to their pay.</summary>
public sealed class FiringRangeTests
{
    static HeadlessRun Open()
    {
        var run = new HeadlessRun(HeadlessGame.Options());
        // The profile is loaded and its town set before the menu scene loads, so the menu already
        // opens on mission index 11 with WeaponLearn selected.
        Profile.LoadAll();
        var town = ProfileStgData.GetStgData(0);
        town.mainMissionIndex = 11;
        town.selectedMissionType = (int)CMissionName.WeaponLearn;
        run.LoadScene(MenuLoader.SceneName);
        run.Play(0.5f);
        return run;
    }

    /// <summary>Closes the pop-ups with which a new day begins, such as its reward.</summary>
    static void ClosePopups(HeadlessRun run)
    {
        while (Menu.INSTANCE!.Top is MenuPopup) Press(run, Key.Escape);
    }

    /// <summary>Plays the mission, and returns the score once it is back in the menu.</summary>
    static int Play(HeadlessRun run)
    {
        // The mission's name comes from the stage configuration, which is read only after the
        // mission has begun.
        run.Until(() => Trial.HasBegun);
        var outcome = Trial.PlayLoading(run, GameStgLoader.stgConfig!.configureName, seed: 1, new BotOptions());
        Assert.Equal(Verdict.Won, outcome.Verdict);
        Trial.ReturnToMenu(run);
        run.Play(1);
        return outcome.Score;
    }

    [Fact]
    public void The_challenge_is_played_once_a_day_with_the_next_weapon()
    {
        using var run = Open();
        foreach (string weapon in ProfileStgData.learnWeapons.Take(2))
        {
            ClosePopups(run);
            Menu.INSTANCE!.Go("missions:0");
            run.Play(1);
            run.Until(() => Scene.Find("startButton")?.Get<Button>() is { Usable: true });
            // Both are read before the start, because winning changes the cash that the sum below
            // is compared with.
            int cash = Profile.Cash, reward = DailyChallenge.Reward;
            run.Click("startButton");
            int score = Play(run);
            Assert.Equal((weapon, true), (GameWeaponController.gun1Name, DailyChallenge.IsDone));
            Assert.InRange(score, 300, 2000);
            // The score is divided as a whole number: 1234 points add 123 coins to the reward.
            Assert.Equal(cash + reward + score / 10, Profile.Cash);
            // Moving the launch time on by a day opens the challenge again, so the second round
            // meets the next weapon.
            NoticeDatas.ApplicationLaunchTime += TimeSpan.FromDays(1);
        }
    }

    [Theory]
    [InlineData("learn_0", "M92F")]
    [InlineData("learn_1", "AK47")]
    [InlineData("learn_2", "SPAS12")]
    [InlineData("learn_3", "M21")]
    [InlineData("learn_4", "Tommy")]
    public void Every_class_of_weapon_has_a_range_to_score_on(string mission, string weapon)
    {
        var outcome = Trial.Play(mission, seed: 1, new BotOptions { Weapons = [weapon] });
        Assert.Equal(Verdict.Won, outcome.Verdict);
        Assert.InRange(outcome.Score, 200, 2000);
    }

    [Fact]
    public void Who_only_stands_there_earns_nothing_and_may_try_again()
    {
        using var run = Open();
        Menu.INSTANCE!.Go("missions:0");
        run.Play(1);
        int cash = Profile.Cash;
        run.Click("startButton");
        run.Until(() => Trial.HasBegun);
        var outcome = Trial.PlayLoading(run, GameStgLoader.stgConfig!.configureName, seed: 1, new BotOptions { Idle = true });
        // A lost try costs no cash and leaves the challenge undone, which is what lets him try
        // again.
        Assert.Equal((Verdict.Lost, cash, false), (outcome.Verdict, Profile.Cash, DailyChallenge.IsDone));
    }

    [Theory]
    [InlineData("Dragon")]
    [InlineData("Cakra")]
    [InlineData("Death")]
    [InlineData("Elune")]
    public void The_trial_pays_its_score_in_coins(string weapon)
    {
        using var run = Open();
        int cash = Profile.Cash;
        // The index picks the weapon by its place in the list. The refresh time is set to now
        // along with it, so that the choice still stands when the trial is opened.
        Profile.capMissionIndex = Array.IndexOf(Constants.capMissionGuns, weapon);
        Profile.refreshMissionIndexTime = ServerClock.Utc;
        ClosePopups(run);
        Click(run, "trial");
        run.Until(() => Boxes.Open.Count > 0);
        run.Click("okButton");
        int score = Play(run);
        Assert.Equal(weapon, GameWeaponController.gun1Name);
        Assert.InRange(score, 250, 1700);
        // Unlike the daily challenge, the trial pays the full score and no separate reward.
        Assert.Equal(cash + score, Profile.Cash);

        var shown = GameStgLoader.stgConfig!;
        Assert.NotNull(Assets.Get<Texture>(shown.PosterPath));
        Assert.All([shown.TitleKey, shown.descriptionkey], word => Assert.NotEmpty(WordResources.GetWord(word)));
    }
}
