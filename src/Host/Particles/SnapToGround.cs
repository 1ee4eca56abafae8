namespace Linxi.Host;

/// <summary>Aligns its object with the ground below, facing along the normal, or deactivates it if there is none.</summary>
public sealed class SnapToGround : Component
{
    const float RayStart = 0.5f;

    public LayerMask Ground;
    public float Reach = 4;

    protected override void Enabled()
    {
        if (Physics.Raycast(Owner.Position + Vector3.UnitY * RayStart, -Vector3.UnitY, Reach + RayStart, Ground) is not { } hit)
        {
            Owner.Active = false;
            return;
        }
        Owner.Position = hit.Point;
        Owner.Rotation = Quaternion.LookRotation(hit.Normal);
    }
}
