/*
 * Plays each sniper mission with a bot that does nothing and expects every verdict to be a loss,
 * so that none can be won by waiting.
 */
using Linxi.Bot;

namespace Linxi.Game.Tests;

public sealed class SniperMissionTests
{
    [Fact]
    public void Who_only_looks_on_from_the_roof_loses_every_mission()
    {
        List<string> missions;
        // The names are copied into a list because the run they are read in is disposed before the
        // trials start.
        using (new GameRun())
            missions =
                [.. MissionChoice.All.Where(mission => mission.Kind == CMissionName.Sniper).Select(mission => mission.Name)];

        Assert.Equal(10, missions.Count);
        Assert.All(missions,
            name => Assert.Equal(Verdict.Lost, Trial.Play(name, seed: 1, new BotOptions { Idle = true }).Verdict));
    }
}
