namespace Linxi.Host;

/// <summary>A solid form on an object, for rays and bodies. Layer and tag are its object's.</summary>
public abstract class Collider : Component
{
    /// <summary>The box around it in the world.</summary>
    public abstract Box Bounds { get; }

    internal virtual bool Stops(LayerMask mask) => mask.Has(Owner.Layer);

    internal bool Touches(Collider other) => Layers.Touch(Owner.Layer, other.Owner.Layer);
}
