namespace Linxi.Host;

/// <summary>A blob shadow: soft dark discs on the ground below a body.</summary>
public sealed class BlobShadow : QuadRenderer
{
    const float Gap = 0.04f, RayStart = 1;

    /// <summary>The width of a disc.</summary>
    public float Size = 2.4f;

    /// <summary>The length of a rectangular shadow, which is Size wide and rotates with the object. 0 makes discs.</summary>
    public float Length;
    public float Opacity = 0.6f;

    /// <summary>Bones that get a disc each, so that the shadow follows the pose. Without any, the object gets one.</summary>
    public List<SceneObject> Under = [];

    /// <summary>The height above the ground at which the shadow has faded out.</summary>
    public float Reach = 5;

    /// <summary>The layers of the ground. Without any it is assumed to be at the object's origin.</summary>
    public LayerMask Ground;

    public BlobShadow() => Order = -1;

    public override Bounds Bounds => base.Bounds.Grown(Size + Length + Reach);

    public override void Fill(QuadBatch batch, in View view)
    {
        float ground = Owner.Position.Y;
        if (Ground != default)
        {
            var above = Owner.Position + Vector3.UnitY * RayStart;
            if (Physics.Raycast(above, -Vector3.UnitY, Reach + RayStart, Ground) is not { } hit) return;
            ground = hit.Point.Y;
        }
        batch.Use(Length > 0 ? EffectMaterials.Slab : EffectMaterials.Blob);
        if (Under.Count == 0) AddDisc(batch, Owner.Position, ground);
        foreach (var bone in Under)
            AddDisc(batch, bone.Position, ground);
    }

    protected override bool ShowsIn(in View view) => Opacity > 0 && view.Sees(Bounds);

    // The shadow gets wider and fainter with height.
    void AddDisc(QuadBatch batch, Vector3 position, float ground)
    {
        float height = Math.Clamp((position.Y - ground) / Reach, 0, 1), spread = Owner.WorldScale.Y * (1 + height) / 2;
        var rotation = Length > 0 ? Quaternion.FromEuler(0, Owner.Forward.Yaw, 0) : Quaternion.Identity;
        var right = rotation.Rotate(new(Size * spread, 0, 0));
        var forward = rotation.Rotate(new(0, 0, (Length > 0 ? Length : Size) * spread));
        batch.Add(position with { Y = ground + Gap }, right, forward, Color.Black with { A = Opacity * (1 - height) });
    }
}
