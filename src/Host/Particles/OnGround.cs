namespace Linxi.Host;

/// <summary>Lays its object on the ground below, looking along the normal. With no ground in reach it switches it off.</summary>
public sealed class OnGround : Component
{
    const float RayStart = 0.5f;

    public LayerMask Ground;
    public float Reach = 4;

    protected override void Enabled()
    {
        if (Physics.Ray(Owner.Position + Vector3.UnitY * RayStart, -Vector3.UnitY, Reach + RayStart, Ground) is { } hit)
            (Owner.Position, Owner.Rotation) = (hit.Point, Quaternion.Looking(hit.Normal));
        else
            Owner.Active = false;
    }
}
