/*
 * Plays one scripted level in which a zombie walks towards a closed shutter, and checks that it is
 * held there until a later door trigger lets it through to the hero.
 */
using static Linxi.Game.Tests.Script;

namespace Linxi.Game.Tests;

/// <summary>The shutters of the laboratory, whose rooms form a ring.</summary>
public sealed class ShutterTests
{
    const string NearDoor = "20,0,1.5", FarDoor = "100,0,6.5";

    [Fact]
    public void Whoever_comes_to_a_closed_shutter_waits_there_until_it_rises()
    {
        string events = Item("Laboratory/Shutter", at: NearDoor) + Item("Laboratory/Shutter", at: FarDoor)
            + Zombies(Wave("20,0,20", behaviour: 2), blocks: false, delay: 2)
            + Item("Laboratory/DoorTrigger", at: NearDoor, delay: 16) + LongWait;
        using var run = new MissionRun(files: (MissionRun.ScriptFile, Whole(events, level: "Laboratory01")));
        // The door trigger has a delay of 16, so after 13 seconds the zombie, sent from Z 20, must
        // still stand just beyond the door at Z 1.5.
        run.Play(13);
        Assert.InRange(Fight.Zombies[0].Owner.Position.Z, 2, 5);
        run.Until(() => run.Hero.hp < 100, within: 30);
    }
}
