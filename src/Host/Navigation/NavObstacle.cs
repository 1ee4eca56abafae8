namespace Linxi.Host;

/// <summary>An upright box that carves a hole into the nav mesh while it is enabled.</summary>
public sealed class NavObstacle : Component
{
    const float RecarveDistance = 0.5f, RestTolerance = 0.001f;
    const float HeadRoom = 1;

    public Vector3 Center;
    public Vector3 Size = Vector3.One;

    /// <summary>The distance that an agent's centre keeps from the box.</summary>
    public float Margin = 0.6f;

    Vector3 carvedAt;
    Vector3 lastPosition;

    public Vector3 Nearest(Vector3 point) =>
        Owner.ToWorld(Vector3.Clamp(Owner.ToLocal(point), Center - Size / 2, Center + Size / 2));

    /// <summary>
    /// Whether the obstacle has moved since it was carved. Called once a step. Rebuilding the nav mesh is expensive, so it waits
    /// until the obstacle is at rest.
    /// </summary>
    internal bool HasMoved()
    {
        bool isAtRest = Vector3.Distance(Owner.Position, lastPosition) < RestTolerance;
        lastPosition = Owner.Position;
        return isAtRest && Vector3.Distance(Owner.Position, carvedAt) > RecarveDistance;
    }

    internal Footprint Carve()
    {
        carvedAt = Owner.Position;
        var forward = Quaternion.FromEuler(0, Owner.Euler.Y, 0).Rotate(Vector3.UnitZ);
        var halfSize = Vector3.Abs(Size * Owner.WorldScale) / 2 + new Vector3(Margin, HeadRoom, Margin);
        return new Footprint(Owner.ToWorld(Center), forward, halfSize);
    }

    protected override void Enabled() => Navigation.Add(this);

    protected override void Disabled() => Navigation.Remove(this);
}
