namespace Linxi.Host;

/// <summary>Where a ray or a sweep met a collider.</summary>
public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance)
{
    /// <summary>The collider's own object, whose tag tells what was hit.</summary>
    public SceneObject Object => Collider.Owner;
}
