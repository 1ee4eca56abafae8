namespace Linxi.Host;

/// <summary>Where a raycast or sphere cast hit a collider.</summary>
public readonly record struct RaycastHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance)
{
    /// <summary>The collider's own object, whose tag tells what was hit.</summary>
    public SceneObject Object => Collider.Owner;
}
