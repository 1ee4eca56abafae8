namespace Linxi.Game;

/// <summary>Paints one board white inside the mesh that it is baked into.</summary>
public sealed class ChangeColor : Component
{
    public GroupMeshBaker baker;
    public SceneObject target;
    public Color before = Color.White;

    public void Paint()
    {
        var white = new Vector4[target.Require<ModelRenderer>().Mesh!.Colors.Length];
        Array.Fill(white, Vector4.One);
        baker.ChangeMeshColor(target, white);
    }

    protected override void Created() => target.Require<CShatterTool>().vertexColor = before;
}
