namespace Linxi.Host;

/// <summary>A collision shape for queries and rigid bodies, on the layer of its object.</summary>
public abstract class Collider : Component
{
    /// <summary>The world-space bounding box.</summary>
    public abstract Bounds Bounds { get; }

    internal virtual bool IsHitBy(LayerMask mask) => mask.Has(Owner.Layer);

    internal bool CollidesWith(Collider other) => Layers.Collide(Owner.Layer, other.Owner.Layer);
}
