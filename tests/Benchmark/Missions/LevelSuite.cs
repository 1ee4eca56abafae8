/*
 * Draws each level at its costliest view, judged by the number of triangles. Places reads the
 * hero's positions out of the stage scripts and groups them by map. Level opens one map in its own
 * run, lets TurnToMost try those positions with the camera, and then measures time and memory
 * there.
 */
namespace Linxi.Benchmark;

/// <summary>Each level that a mission plays in, from the place and in the direction that show most of it.</summary>
sealed class LevelSuite : ISuite
{
    const int Directions = 12, FramesToSettle = 150;
    const float EyeHeight = 3.3f;
    const double MostMemory = 500;

    public IEnumerable<Measurement> Measure()
    {
        ILookup<string, Vector3> places;
        // ToLookup reads the scripts before this run is disposed, so the levels can begin runs of
        // their own.
        using (new HeadlessRun(GameSetup.Options())) places = Places();
        return places.SelectMany(Level);
    }

    /// <summary>The positions at which the stage scripts put the hero, by level.</summary>
    static ILookup<string, Vector3> Places() => (
        from file in Assets.Files
        where file.Extension == ".xml" && file.Folder.StartsWith("bundles/_StgDatas_")
        let script = StgDataManager.LoadStgData(file.As<TextAsset>()!)
        from position in script.evtList.Select(PlaceOf)
        where position != null
        select (script.dataHead.map, position.Value)).ToLookup(place => place.map, place => place.Value);

    static Vector3? PlaceOf(StgEventAbs step) => step switch
    {
        StgEventHeroBorn born => born.position,
        StgEventHeroMove move => move.position,
        _ => null,
    };

    static IEnumerable<Measurement> Level(IGrouping<string, Vector3> places)
    {
        using var run = new HeadlessRun(GameSetup.Options());
        using var display = new Display();
        new ScenePreview { Scene = places.Key }.Open();
        run.Step(3);
        var eye = Scene.All<Camera>().Single(camera => camera.Owner.Name == "FreeCamera");
        int triangles = TurnToMost(eye, places);

        display.Settle(FramesToSettle);
        RenderScale.Fix(RenderScale.Value);
        yield return display.Measure($"{places.Key} at its dearest, {triangles:N0} triangles", Display.ThirtyFps);
        yield return new($"{places.Key}: memory", Environment.WorkingSet >> 20, Bytes: null, MostMemory, "MB");
    }

    static int TurnToMost(Camera eye, IEnumerable<Vector3> places)
    {
        // Twelve directions are 30 degrees apart, and a position that occurs more than once is
        // tried once.
        var views =
            from place in places.Distinct()
            from direction in Enumerable.Range(0, Directions)
            select (Position: place + Vector3.UnitY * EyeHeight, Yaw: direction * 360f / Directions);
        var list = new DrawList();
        // Moves the camera as it counts. The indices of the collected items are summed, three to a
        // triangle, so 3000 make 1000.
        int TrianglesFrom((Vector3 Position, float Yaw) view)
        {
            (eye.Owner.Position, eye.Owner.Euler) = (view.Position, new(0, view.Yaw, 0));
            list.Collect(eye.View, eye.Layers, Screen.Height);
            return list.Opaque.ToArray().Concat(list.Transparent.ToArray()).Sum(item => item.Part.Count) / 3;
        }
        // MaxBy leaves the camera at the last view it tried, so the outer call is needed to turn
        // it back to the best.
        return TrianglesFrom(views.MaxBy(TrianglesFrom));
    }
}
