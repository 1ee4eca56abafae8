/*
 * Imports zombie models into a scene and checks the skinned renderers that come out, without
 * drawing anything. Each test opens a GameRun first and looks up its assets within it. One test
 * checks the geometry and bind pose of a plain import, the other a template that inherits from
 * another and swaps the model.
 */
namespace Linxi.Game.Tests;

public sealed class ModelTests
{
    [Fact]
    public void An_imported_body_has_the_right_scale_handedness_and_winding_and_one_renderer_for_all_lods()
    {
        using var run = new GameRun();
        var root = new SceneObject("body");
        root.Add(new Model { Path = Assets.Get<ModelAsset>("Zombie/mswalker_grey") }).BuildChildren();
        var body = Assert.IsType<SkinnedRenderer>(Assert.Single(root.GetAllBelow<Renderer>()));
        var mesh = body.Mesh!;

        Assert.InRange(mesh.Bounds.Size.Y, 3.2f, 3.6f);
        Assert.True(root.Find("Bip001 L Hand")!.Position.X < -0.3f);
        // The volumes add up to a positive number only if the triangles face outwards. A mirrored
        // mesh or reversed winding turns the sign.
        Assert.True(mesh.Triangles.Chunk(3).Sum(vertices => SignedVolume(mesh, vertices)) > 0);
        // Distinct keeps the order of first appearance, so sizes 700, 200 and 40 must choose the
        // near, middle and far mesh in turn.
        Assert.Equal([mesh, body.MidMesh, body.FarMesh], new float[] { 700, 200, 40 }.Select(body.SelectLod).Distinct());
        Assert.All(mesh.Positions, point => Assert.Equal(0, body.Bounds.DistanceTo(point)));

        // In the bind pose, skinning must leave the mesh unchanged.
        for (int i = 0; i < body.Bones.Count; i++)
        {
            // The inverse bind matrix takes the point into the bone's space and the world matrix
            // takes it back, so it must return to (1, 2, 3).
            var skinned = Vector3.Transform(new(1, 2, 3), body.Skin!.Value.InverseBind[i] * body.Bones[i].WorldMatrix);
            Assert.True(Vector3.Distance(new(1, 2, 3), skinned) < 0.01f, body.Bones[i].Name);
        }
    }

    [Fact]
    public void A_derived_template_replaces_the_model_and_keeps_objects_attached_to_bones()
    {
        using var run = new GameRun(
            ("Prefabs/Base.xml", """
                <Object><Model path="Zombie/mswalker_grey"/><At name="Bip001 Head"><Object name="hat"/></At></Object>
                """),
            ("Prefabs/Fat.xml", """<Object template="Base"><Model path="Zombie/mffat_vest"/></Object>"""));
        var fat = Assets.Get<Template>("Fat")!.Copy();
        var body = Assert.Single(fat.GetAllBelow<SkinnedRenderer>());

        Assert.Contains(body.Mesh, Assets.Get<ModelAsset>("Zombie/mffat_vest")!.Nodes.Select(node => node.Mesh));
        Assert.Contains(fat.Find("hat")!.Parent, body.Bones);
        // A second object with a bone's name would mean that the base model's skeleton stayed
        // beside the new one.
        Assert.All(body.Bones, bone => Assert.Same(bone, Assert.Single(fat.FindAll(bone.Name))));
    }

    /// <summary>
    /// This is six times the volume of the tetrahedron between the triangle and the origin. Only
    /// the sign of the sum matters, so nothing is divided.
    /// </summary>
    static float SignedVolume(Mesh mesh, int[] vertices) =>
        Vector3.Dot(mesh.Positions[vertices[0]], Vector3.Cross(mesh.Positions[vertices[1]], mesh.Positions[vertices[2]]));
}
