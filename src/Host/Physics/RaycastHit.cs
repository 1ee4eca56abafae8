namespace Linxi.Host;

/// <summary>The hit of a raycast or sphere cast on a collider.</summary>
public readonly record struct RaycastHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance)
{
    /// <summary>The collider's own object, whose tag tells what was hit.</summary>
    public SceneObject Object => Collider.Owner;
}
