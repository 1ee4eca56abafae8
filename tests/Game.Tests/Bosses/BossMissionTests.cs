/*
 * Lets the bot play each mission with 0 and with 20 bullets on the same seed. The outcome must be
 * a loss between 1 and 240 seconds, so that a player who can't shoot dies instead of standing
 * there for good.
 */
using Linxi.Bot;

namespace Linxi.Game.Tests;

public sealed class BossMissionTests
{
    const float LongestDeath = 240;

    [Theory]
    [InlineData("Town_03_00")]
    [InlineData("Siege_03_00")]
    [InlineData("Sewer_03_00")]
    [InlineData("Laboratory_03_00")]
    [InlineData("Subway_03_00")]
    [InlineData("Ship_03_00")]
    [InlineData("mandarin/data")]
    [InlineData("dumpling/data")]
    public void Who_has_no_bullets_left_is_killed_and_not_left_standing(string mission)
    {
        foreach (int bullets in new[] { 0, 20 })
        {
            var outcome = Trial.Play(mission, seed: 1, new BotOptions { Bullets = bullets });
            Assert.Equal(Verdict.Lost, outcome.Verdict);
            Assert.InRange(outcome.Seconds, 1, LongestDeath);
        }
    }
}
