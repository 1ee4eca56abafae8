namespace Linxi.Host;

/// <summary>An upright box that closes the walkable surface while it is switched on.</summary>
public sealed class NavObstacle : Component
{
    const float MovedAfter = 0.5f, RestsBelow = 0.001f;
    const float HeadRoom = 1;

    public Vector3 Center;
    public Vector3 Size = Vector3.One;

    /// <summary>How far the middle of a body stays away from the box.</summary>
    public float Margin = 0.6f;

    Vector3 cutAt;
    Vector3 lastSeenAt;

    public Vector3 Nearest(Vector3 point) =>
        Owner.ToWorld(Vector3.Clamp(Owner.ToLocal(point), Center - Size / 2, Center + Size / 2));

    /// <summary>Asked once a step. Cutting the surface is dear, so it waits until the obstacle has come to rest.</summary>
    internal bool HasSettledElsewhere()
    {
        bool rests = Vector3.Distance(Owner.Position, lastSeenAt) < RestsBelow;
        lastSeenAt = Owner.Position;
        return rests && Vector3.Distance(Owner.Position, cutAt) > MovedAfter;
    }

    internal Footprint TakeFootprint()
    {
        cutAt = Owner.Position;
        var forward = Quaternion.FromEuler(0, Owner.Euler.Y, 0).Turn(Vector3.UnitZ);
        var halfSize = Vector3.Abs(Size * Owner.WorldScale) / 2 + new Vector3(Margin, HeadRoom, Margin);
        return new Footprint(Owner.ToWorld(Center), forward, halfSize);
    }

    protected override void Enabled() => Navigation.Add(this);

    protected override void Disabled() => Navigation.Remove(this);
}
