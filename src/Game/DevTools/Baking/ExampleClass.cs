/*
 * Builds a strip five units tall, skinned to two bones, and loops a clip that moves the lower one.
 * Created makes the bones first, because the skin matrices are computed from their positions.
 */
namespace Linxi.Game;

/// <summary>The scene "_strip": a mesh, its two bones and the clip that moves them, all made in code.</summary>
public sealed class ExampleClass : Component
{
    const string ClipName = "test";

    public Color color = Color.White;

    protected override void Created()
    {
        Vector3[] corners = [new(-1, 0, 0), new(1, 0, 0), new(-1, 5, 0), new(1, 5, 0)];
        int[] triangles = [0, 1, 2, 1, 3, 2];
        // The first vector holds bone indices, the second their weights: the bottom corners follow
        // bone 0 fully, the top ones bone 1.
        BoneWeights onLower = new(Vector4.Zero, Vector4.UnitX), onUpper = new(Vector4.UnitX, Vector4.UnitX);
        List<SceneObject> bones = [new("Lower", Owner), new("Upper", Owner) { LocalPosition = new(0, 5, 0) }];

        var material = new Material(Shader.Find("lit/lit-Weapon-LightProbe"));
        material.SetColor("_BaseColor", color);
        // Each skin matrix undoes its bone's offset, so a corner at y = 5 lies at 0 relative to
        // Upper.
        Owner.Add(new SkinnedRenderer
        {
            Mesh = new Mesh(corners, triangles)
            {
                Normals = Mesh.NormalsOf(corners, triangles),
                Uvs = [new(0, 0), new(1, 0), new(0, 1), new(1, 1)],
                Weights = [onLower, onLower, onUpper, onUpper],
            },
            SharedMaterial = material,
            Bones = bones,
            Skin = new([.. bones.Select(bone => Matrix4x4.CreateTranslation(-bone.LocalPosition))], BoneRadius: 1),
        });
        // Rises to 3 at time 1 and is back at 0 at time 2, so the loop restarts without a jump.
        var forwardAndBack = new Curve(new(0, 0), new(1, 3), new(2, 0));
        Owner.Add(new ClipPlayer
        {
            Clips = ClipSet.Moving(ClipName, "Lower", Vector3.UnitZ, forwardAndBack),
            First = ClipName,
            Loops = [ClipName],
        });
    }
}
