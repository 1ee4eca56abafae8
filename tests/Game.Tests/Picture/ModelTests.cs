/*
 * Builds shipped models in a scene and checks the mesh, the meshes for smaller sizes and the bones
 * that result. One test builds a Model directly, the other copies a template derived from another.
 * Each opens a GameRun before it asks Assets for anything and keeps it open to its end.
 */
namespace Linxi.Game.Tests;

public sealed class ModelTests
{
    [Fact]
    public void A_body_arrives_at_our_scale_unmirrored_with_its_outside_out_and_its_three_weights_in_one_renderer()
    {
        using var run = new GameRun();
        var root = new SceneObject("body");
        root.Add(new Model { Path = Assets.Get<ModelAsset>("Zombie/mswalker_grey") }).BuildChildren();
        var body = Assert.IsType<SkinnedRenderer>(Assert.Single(root.GetAllBelow<Renderer>()));
        var mesh = body.Mesh!;

        Assert.InRange(mesh.Bounds.Size.Y, 3.2f, 3.6f);
        Assert.True(root.Find("Bip001 L Hand")!.Position.X < -0.3f);
        // Adds up the signed volumes between the origin and each triangle. The sum is positive
        // only while the corners wind for an outside that faces out; a mirrored or inverted mesh
        // would turn the sign.
        Assert.True(mesh.Triangles.Chunk(3).Sum(corners => VolumeUnder(mesh, corners)) > 0);
        // Distinct drops repeats, so the three sizes must also give three different meshes.
        Assert.Equal([mesh, body.MidMesh, body.FarMesh], new float[] { 700, 200, 40 }.Select(body.MeshFor).Distinct());
        Assert.All(mesh.Positions, point => Assert.Equal(0, body.Bounds.DistanceTo(point)));

        // At rest the bones must leave the mesh where it was modelled.
        for (int i = 0; i < body.Bones.Count; i++)
        {
            // Undoes the bind pose first and applies the bone's present place second; at rest the
            // two cancel out and the point stays at (1, 2, 3).
            var moved = Vector3.Transform(new(1, 2, 3), body.Skin!.Value.InverseBind[i] * body.Bones[i].WorldMatrix);
            Assert.True(Vector3.Distance(new(1, 2, 3), moved) < 0.01f, body.Bones[i].Name);
        }
    }

    [Fact]
    public void A_derived_template_exchanges_the_model_and_keeps_what_hangs_on_the_bones()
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
        // A bone left over from the base's model would make two objects of one name.
        Assert.All(body.Bones, bone => Assert.Same(bone, Assert.Single(fat.FindAll(bone.Name))));
    }

    static float VolumeUnder(Mesh mesh, int[] corners) =>
        Vector3.Dot(mesh.Positions[corners[0]], Vector3.Cross(mesh.Positions[corners[1]], mesh.Positions[corners[2]]));
}
