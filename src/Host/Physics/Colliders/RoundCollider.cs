namespace Linxi.Host;

public enum Axis { X, Y, Z }

/// <summary>A collider with rotational symmetry about one axis of its object.</summary>
public abstract class RoundCollider : ConvexCollider
{
    public float Radius = 0.5f;

    /// <summary>The total length, from end to end.</summary>
    public float Height = 2;

    public Axis Axis = Axis.Y;

    private protected override Quaternion ShapeRotation => Axis switch
    {
        Axis.X => Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI / 2),
        Axis.Z => Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI / 2),
        _ => Quaternion.Identity,
    };

    private protected override Vector3 SizeAt(Vector3 scale)
    {
        int along = (int)Axis;
        float width = 2 * Radius * Math.Max(scale[(along + 1) % 3], scale[(along + 2) % 3]);
        return new Vector3(width, Height * scale[along], width);
    }
}
