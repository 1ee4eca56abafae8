/*
 * Tests GroupMeshBaker, which joins the meshes of several objects into one skinned mesh with a
 * bone for each plain source. The tests add and delete sources through AddDeleteObject, then
 * compare the combined renderer's vertices, triangles, bones and colours with those of the
 * sources. Most sources come from Plain, which makes a single triangle, so that the expected
 * indices can be worked out by hand.
 */
namespace Linxi.Game.Tests;

public sealed class CombinerTests
{
    static Vector4[] White(int count) => [.. Enumerable.Repeat(Vector4.One, count)];

    /// <summary>
    /// Makes a mesh with one triangle, whatever the number of corners. A fourth corner belongs to
    /// no triangle, but it takes up a place in the vertex list and so shifts the indices of the
    /// objects after it.
    /// </summary>
    static SceneObject Plain(string name, int corners = 3)
    {
        var mesh = new Mesh([.. Enumerable.Range(0, corners).Select(i => new Vector3(i, i % 2, 0))], [0, 1, 2])
        {
            Normals = new Vector3[corners],
            Uvs = new Vector2[corners],
            Colors = White(corners),
        };
        var source = new SceneObject(name) { Layer = 13 };
        source.Add(new MeshRenderer { Mesh = mesh, SharedMaterial = new(Shader.Find("lit/glass")) });
        return source;
    }

    [Fact]
    public void Objects_join_and_leave_one_mesh_and_keep_their_own_triangles_and_bones()
    {
        using var run = new GameRun();
        var baker = new SceneObject("baker").Add<GroupMeshBaker>();
        var (first, second, third) = (Plain("first", corners: 4), Plain("second"), Plain("third"));
        Assert.True(baker.AddDeleteObject([first, second], null));
        // An object that is already in the mesh is refused, and the call returns false.
        Assert.False(baker.AddDeleteObject([first], null));
        Assert.True(baker.AddDeleteObject([third], [first]));

        var (renderer, mesh) = (baker.combinedRender, baker.combinedRender.Mesh!);
        Assert.Equal([second, third], renderer.Bones);
        // "first" had four vertices, so the triangle of "second" began at index 4 and that of
        // "third" would follow at 7. Once "first" is gone, both must have moved up to 0 and 3.
        Assert.Equal([0, 1, 2, 3, 4, 5], mesh.Triangles);
        // The bone indices must move up as well: "second" was bone 1 and is now bone 0.
        Assert.Equal([0, 0, 0, 1, 1, 1], mesh.Weights.Select(weights => weights.Bones.X));
        Assert.Equal((13, true), (renderer.Owner.Layer, renderer.IsRunning));
        Assert.Same(second.Get<MeshRenderer>()!.SharedMaterial, renderer.SharedMaterial);
        // The sources stay in the scene, so their own renderers have to be off or they would be
        // drawn twice.
        Assert.DoesNotContain(new[] { second, third }, source => source.Get<MeshRenderer>()!.On);

        Assert.True(baker.AddDeleteObjectIncludeChildren(null, [second, third]));
        // With the last source gone, the mesh is empty and its renderer has to stop.
        Assert.Equal((0, false), (renderer.Mesh!.Positions.Length, renderer.IsRunning));
    }

    [Fact]
    public void A_skinned_source_brings_its_bones_along()
    {
        using var run = new GameRun();
        var body = new SceneObject("body");
        body.Add(new Model { Path = Assets.Get<ModelAsset>("Zombie/mswalker_grey") }).BuildChildren();
        var source = body.GetBelow<SkinnedRenderer>()!;
        var baker = new SceneObject("baker").Add<GroupMeshBaker>();
        // The plain object goes first on purpose: its 3 vertices and 1 bone shift everything in
        // the skinned source that follows.
        baker.AddDeleteObject([Plain("plain"), source.Owner], null);

        var combined = baker.combinedRender;
        Assert.Equal(source.Bones, combined.Bones.Skip(1));
        Assert.Equal(source.Skin!.Value.InverseBind, combined.Skin!.Value.InverseBind.Skip(1));
        // Vertex 5 of the source becomes vertex 8, and each of its four bone indices grows by one.
        Assert.Equal(source.Mesh!.Weights[5].Bones + Vector4.One, combined.Mesh!.Weights[8].Bones);
        Assert.Equal(source.Mesh.Triangles.Select(index => index + 3), combined.Mesh.Triangles.Skip(3));
    }

    [Fact]
    public void Only_a_colour_for_each_vertex_recolours_an_object()
    {
        using var run = new GameRun();
        var baker = new SceneObject("baker").Add<GroupMeshBaker>();
        var (first, second, stranger) = (Plain("first"), Plain("second"), Plain("stranger"));
        baker.AddDeleteObject([first, second], null);
        baker.ChangeMeshColor(second, [Vector4.UnitX, Vector4.UnitY, Vector4.UnitZ]);
        // One colour for three vertices doesn't fit, so the call must change nothing. The same
        // goes for the stranger below, which was never added.
        baker.ChangeMeshColor(first, [Vector4.Zero]);
        baker.ChangeMeshColor(stranger, [Vector4.Zero, Vector4.Zero, Vector4.Zero]);
        Assert.Equal([.. White(3), Vector4.UnitX, Vector4.UnitY, Vector4.UnitZ], baker.combinedRender.Mesh!.Colors);
    }

    [Fact]
    public void Deleting_a_stranger_is_an_error_but_the_rest_still_happens()
    {
        using var run = new GameRun { ExpectsErrors = true };
        var baker = new SceneObject("baker").Add<GroupMeshBaker>();
        // The result is still true, because the known object is added despite the error.
        Assert.True(baker.AddDeleteObject([Plain("known")], [new SceneObject("stranger")]));
        Assert.Equal(["Can't delete because not contained--->stranger"], run.TakeErrors());
    }

    [Fact]
    public void A_hidden_source_does_not_count_for_the_bounds()
    {
        using var run = new GameRun();
        var baker = new SceneObject("baker").Add<GroupMeshBaker>();
        var (near, parked) = (Plain("near"), Plain("parked"));
        baker.AddDeleteObject([near, parked], null);
        (parked.LocalScale, parked.Position) = (WallBreak.MIN_SCALE_V3, new(0, -10000, 0));
        // If the shrunken object at height -10000 counted, the centre would lie near -5000.
        Assert.Near(near.Position, baker.combinedRender.Bounds.Center);
    }

    [RenderFact]
    public void New_colours_show_in_the_next_frame()
    {
        using var fixture = new RenderFixture();
        var quad = Shapes.Quad();
        var source = new SceneObject("quad") { LocalScale = new(4) };
        var mesh = new Mesh(quad.Positions, quad.Triangles) { Uvs = quad.Uvs, Colors = White(4) };
        source.Add(new MeshRenderer { Mesh = mesh, SharedMaterial = new(Shader.Find("unlit/opaque")) });
        var baker = new SceneObject("baker").Add<GroupMeshBaker>();
        baker.AddDeleteObject([source], null);
        // This reading makes sure that the white mesh has been drawn once, so the next one would
        // show it if the new colours didn't reach the renderer.
        Assert.Near(Vector3.One, fixture.ColorAt(Vector3.Zero), 0.05f);
        baker.ChangeMeshColor(source, [.. Enumerable.Repeat(new Vector4(0, 1, 0, 1), 4)]);
        Assert.Near(Vector3.UnitY, fixture.ColorAt(Vector3.Zero), 0.05f);
    }
}
