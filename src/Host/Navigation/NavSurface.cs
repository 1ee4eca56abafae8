namespace Linxi.Host;

/// <summary>Adds the triangles of a model to the nav mesh. They share their vertices and already keep clear of walls.</summary>
public sealed class NavSurface : Component
{
    public ModelAsset? Path;

    /// <summary>Another walkable mesh, for surfaces that are generated at run time.</summary>
    public Mesh? Mesh;

    internal IEnumerable<Vector3[]> Triangles()
    {
        var world = Owner.WorldMatrix;
        return (Path?.Nodes ?? []).SelectMany(node => Triangles(node.Mesh, node.ToModel * world)).Concat(Triangles(Mesh, world));
    }

    protected override void Enabled() => Navigation.Add(this);

    protected override void Disabled() => Navigation.Remove(this);

    static IEnumerable<Vector3[]> Triangles(Mesh? mesh, Matrix4x4 toWorld) =>
        mesh?.Triangles.Select(index => Vector3.Transform(mesh.Positions[index], toWorld)).Chunk(3) ?? [];
}
