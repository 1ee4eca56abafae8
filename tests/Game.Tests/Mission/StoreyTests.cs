/*
 * Checks a ship level whose floors lie both above and below zero: hero and zombie must walk up to
 * one floor, and two others must be lit differently.
 */
namespace Linxi.Game.Tests;

/// <summary>A level with several storeys, joined by stairs.</summary>
public sealed class StoreyTests
{
    const string Level = "Ship01";
    const float Promenade = 5.76f, Ballroom = -3.84f, Gallery = 1.92f;

    [Fact]
    public void Hero_and_zombie_climb_the_stairs_to_the_promenade()
    {
        string events = Script.Move($"25,{Promenade},16.4") + Script.Zombies(Script.Wave("8,0,-12"));
        using var run = new MissionRun(files: (MissionRun.ScriptFile, Script.Whole(events, level: Level)));
        run.Until(() => Fight.Zombies.Count > 0, within: 60);
        // The script sends the wave after the move, so the first zombie marks the moment when the
        // hero should have arrived.
        Assert.Equal(Promenade, run.Hero.Owner.Position.Y, 0.1f);

        // The zombie starts at Y 0 and can hurt the hero only after its own climb, so its height
        // is checked after the first damage.
        run.Until(() => run.Hero.hp < 100, within: 60);
        Assert.Equal(Promenade, Fight.Zombies[0].Owner.Position.Y, 0.1f);
    }

    [Fact]
    public void Each_storey_is_lit_by_its_own_probes()
    {
        using var run = new MissionRun(files: (MissionRun.ScriptFile, Script.Whole(Script.LongWait, level: Level)));
        // Both points share X 106 and Z 13, which leaves the storey as the only difference between
        // them.
        float under = Atmosphere.Current.LightAt(new(106, Ballroom, 13)).Length();
        float above = Atmosphere.Current.LightAt(new(106, Gallery, 13)).Length();
        Assert.NotEqual(under, above, 0.02f);
    }
}
