/*
 * Opens the town without playing a mission and puts questions straight to its navigation mesh,
 * colliders and light. The tests try a grid of standing places, the starting points of the waves
 * in the mission scripts, and the line along the middle of the street. Each begins with Open and
 * disposes of the run it gets back.
 */
using System.Xml.Linq;

namespace Linxi.Game.Tests;

/// <summary>Checks the generated model, colliders and navigation mesh of the town.</summary>
public sealed class TownTests
{
    static readonly LayerMask Scenery = LayerMask.Parse("Scene");

    [Theory]
    [InlineData("City01Night")]
    [InlineData("City01Midnight")]
    [InlineData("City01Day")]
    public void Whoever_walks_stands_on_the_ground_and_in_light(string scene)
    {
        using var run = Open(scene);
        // A grid of one unit, with X from -20 to 119 and Z from -42 to 41. Nearest gives null
        // where nothing walkable lies within 0.4.
        var positions = from x in Enumerable.Range(-20, 140)
            from z in Enumerable.Range(-42, 84)
            select Navigation.Nearest(new(x, 0, z), 0.4f);

        // Without this lower bound a nearly empty mesh would pass, as the check below looks only
        // at the places found.
        Assert.True(positions.Count(position => position != null) > 1500);
        Assert.All(positions.OfType<Vector3>(), position =>
        {
            // The ray starts 3.4 above the place and is 3.8 long, so the ground may lie at most
            // 0.4 below it.
            var ground = Physics.Raycast(position + Vector3.UnitY * 3.4f, -Vector3.UnitY, 3.8f, Scenery);
            Assert.True(ground != null, $"no ground below {position}");
            Assert.True(Atmosphere.Current.LightAt(position).Length() > 0.01f, $"pitch dark at {position}");
        });
    }

    [Fact]
    public void Every_wave_of_every_mission_can_reach_the_street()
    {
        using var run = Open("City01Night");
        var scripts = Assets.Files.Where(file => file.Folder == "bundles/_StgDatas_0");
        var positions = scripts.SelectMany(file => XElement.Parse(file.ReadText()).Descendants("W"))
            .Select(wave => wave.Element("P")!.Value);

        Assert.NotEmpty(positions);
        Assert.All(positions.Distinct(), text =>
        {
            // The height in the script is dropped, so the search for walkable ground starts at Y
            // 0.
            var position = new Vector3(Array.ConvertAll(text.Split(','), float.Parse)) with { Y = 0 };
            Assert.True(Navigation.Nearest(position, 1) != null, $"{text} is off the walkable surface");
            // A partial path would end short of the origin, which means that the wave could not
            // get through.
            Assert.False(Navigation.Path(position, Vector3.Zero)!.Partial);
        });
    }

    [Fact]
    public void The_middle_of_the_street_is_free_from_bus_to_bus()
    {
        using var run = Open("City01Night");

        // From X -8 to X 106 is 114 in a straight line; any detour would make the path longer.
        Assert.Equal(114, Navigation.Path(new(-8, 0, 0), new(106, 0, 0))!.Length, 0.1f);
        // A ball of radius 1.8 at height 2.2 sweeps from 0.4 to 4 above zero, so it clears the
        // ground and first meets the bus.
        var bus = Physics.SphereCast(new(-6, 2.2f, 0), 1.8f, Vector3.UnitX, 200, Scenery)!.Value;
        Assert.InRange(bus.Point.X, 107, 110);
        Assert.Equal("SceneColliderMetal", bus.Object.Tag);
    }

    static GameRun Open(string scene)
    {
        var run = new GameRun();
        new ScenePreview { Scene = scene }.Open();
        // The scene is ready for questions only when its effect root exists and one more step has
        // run.
        run.Until(() => GameEffectRoot.INSTANCE != null);
        run.Step();
        return run;
    }
}
