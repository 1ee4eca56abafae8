/*
 * Runs claims through a whole headless game against handlers in its own process and compares the
 * player's balance with what the answers grant. One test keeps restarting the game from its save
 * file while messages get lost; the other changes the reply by hand and lets time pass. Both load
 * the profile and put an Outbox in the scene before they request anything.
 */
using Linxi.Desktop;

namespace Linxi.Game.Tests;

public sealed class ClaimTests
{
    const string DailyReward = "i?k=dlyrwd&para=", MonthCard = "i?k=buymcard&para=";

    [Fact]
    public void A_thousand_claims_pay_once_each_though_messages_are_lost_and_the_game_is_killed()
    {
        const int Count = 1000;
        using var save = new TempFolder();
        var chance = new Random(1);
        HeadlessRun run = null!;
        void Start()
        {
            // The old run goes before a new one opens the same save folder. The generator is
            // shared, so a restart goes on with new losses instead of repeating the earlier ones.
            run?.Dispose();
            var server = new LossyConnection(chance) { InnerHandler = new BuiltInServer() };
            run = new HeadlessRun(GameSetup.Options() with { SaveFolder = save.Path, WebHandler = server });
            Profile.LoadAll();
            new SceneObject("outbox").Add(new Outbox());
        }

        Start();
        int cash = Profile.Cash;
        for (int i = 0; i < Count; i++) Assert.True(Claims.Request(MonthCard, $"player{i}", " ", "cash,3"));
        // No step has run since the loop, so player7's claim is still open and its double is
        // turned down.
        Assert.False(Claims.Request(MonthCard, "player7", " ", "cash,3"));
        for (int kills = 0; Claims.Open.Count > 0; kills++)
        {
            run.Step(chance.Next(1, 4000));

            // What a killed game leaves behind is what was on the disk.
            byte[] left = File.ReadAllBytes(save[SaveFile.Name]);
            run.Dispose();
            // Written after Dispose, so that anything an orderly end saves is undone.
            File.WriteAllBytes(save[SaveFile.Name], left);
            Start();
            // A claim that never closes fails here instead of looping for ever.
            Assert.True(kills < 100);
        }
        Assert.Equal(cash + 3 * Count, Profile.Cash);
        run.Dispose();
    }

    [Fact]
    public void A_refusal_pays_nothing_and_any_other_answer_is_asked_for_again()
    {
        string reply = "<html>";
        var server = new ScriptedServer(_ => reply);
        using var run = server.StartGame();
        Profile.LoadAll();
        new SceneObject("outbox").Add(new Outbox());
        var answers = new List<string>();
        Claims.Answered += (claim, answer) => answers.Add($"{claim.reward}: {answer}");
        int gems = Profile.Gold;

        Claims.Request(DailyReward, Profile.userID, "", "gold,5");
        run.Play(61);
        Assert.Equal(2, server.Requests.Count);
        reply = "error today's reward is taken";
        run.Play(60);
        Assert.True(Claims.Request(DailyReward, Profile.userID, "", "gold,6"));
        reply = "done";
        run.Play(1);
        Assert.Equal(["gold,5: error today's reward is taken", "gold,6: done"], answers);
        // Just 6 more, not 11: the refused 5 were not paid.
        Assert.Equal((gems + 6, 0), (Profile.Gold, Claims.Open.Count));

        // The server may grant another reward than the game expects.
        Claims.Request(DailyReward, Profile.userID, "", "gold,1000");
        reply = "done gold,7;silver,2";
        int silver = Profile.Silver;
        run.Play(1);
        Assert.Equal((gems + 13, silver + 2), (Profile.Gold, Profile.Silver));
    }
}
