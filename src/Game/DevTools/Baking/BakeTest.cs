namespace Linxi.Game;

/// <summary>A column of the scene "_baker": objects that are baked into one mesh, and how many vertices that has.</summary>
public abstract class BakeTest : Component
{
    public GroupMeshBaker baker;

    /// <summary>The material of the combined mesh. By default, it is that of the first object.</summary>
    public Material? mat;

    public Label count;

    protected void Change(SceneObject[]? add = null, SceneObject[]? delete = null, bool includeChildren = false)
    {
        if (includeChildren) baker.AddDeleteObjectIncludeChildren(add, delete);
        else baker.AddDeleteObject(add, delete);
        if (mat != null) baker.combinedRender.SharedMaterial = mat;
        count.Text = $"{baker.combinedRender.Mesh?.Positions.Length ?? 0} vertices";
    }
}
