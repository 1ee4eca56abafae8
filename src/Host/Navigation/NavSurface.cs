namespace Linxi.Host;

/// <summary>Makes the triangles of a model walkable. They share their corners and are already set back from the walls.</summary>
public sealed class NavSurface : Component
{
    public ModelAsset? Path;

    /// <summary>Walkable as well: for a surface that is made in play.</summary>
    public Mesh? Mesh;

    internal IEnumerable<Vector3[]> Triangles()
    {
        var world = Owner.WorldMatrix;
        return (Path?.Nodes ?? []).SelectMany(node => Triangles(node.Mesh, node.ToModel * world)).Concat(Triangles(Mesh, world));
    }

    protected override void Enabled() => Navigation.Add(this);

    protected override void Disabled() => Navigation.Remove(this);

    static IEnumerable<Vector3[]> Triangles(Mesh? mesh, Matrix4x4 toWorld) =>
        mesh?.Triangles.Select(corner => Vector3.Transform(mesh.Positions[corner], toWorld)).Chunk(3) ?? [];
}
