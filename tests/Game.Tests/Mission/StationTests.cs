/*
 * Checks on one level that hero and zombie both reach the upper floor on foot, and that two points
 * above one another get different light.
 */
namespace Linxi.Game.Tests;

/// <summary>A level with two storeys, joined by a stair.</summary>
public sealed class StationTests
{
    const float Gallery = 5.44f;

    [Fact]
    public void Hero_and_zombie_climb_the_stair_to_the_gallery()
    {
        string events = Script.Move($"8,{Gallery},8") + Script.Zombies(Script.Wave("4,0,-6"));
        using var run = new MissionRun(files: (MissionRun.ScriptFile, Script.Whole(events, level: "Station")));
        run.Until(() => Fight.Zombies.Count > 0, within: 60);
        // The wave comes after the move in the script, so the hero should have ended his climb by
        // the time a zombie exists.
        Assert.Equal(Gallery, run.Hero.Owner.Position.Y, 0.1f);

        // A hurt hero means that the zombie, sent from Y 0, has come to him, so only now is its
        // height read.
        run.Until(() => run.Hero.hp < 100, within: 60);
        Assert.Equal(Gallery, Fight.Zombies[0].Owner.Position.Y, 0.1f);
    }

    [Fact]
    public void Each_storey_is_lit_by_its_own_probes()
    {
        using var run = new MissionRun(files: (MissionRun.ScriptFile, Script.Whole(Script.LongWait, level: "Station")));
        var below = new Vector3(-4, 0, 8);
        float under = Atmosphere.Current.LightAt(below).Length();
        float above = Atmosphere.Current.LightAt(below with { Y = Gallery }).Length();
        // The last argument is a tolerance: the two brightnesses must lie more than 0.02 apart.
        Assert.NotEqual(under, above, 0.02f);
    }
}
