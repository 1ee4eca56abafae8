namespace Linxi.Host;

/// <summary>Soft dark discs on the ground below a body: without them it seems to float.</summary>
public sealed class BlobShadow : QuadRenderer
{
    const float Gap = 0.04f, RayStart = 1;

    /// <summary>The width of a disc.</summary>
    public float Size = 2.4f;

    /// <summary>When above 0 the shadow is that of a box instead: Size wide and this long, turned with the object.</summary>
    public float Length;
    public float Opacity = 0.6f;

    /// <summary>Bones that get a disc each, so that the shadow strides and lies down. Without any, the object gets one.</summary>
    public List<SceneObject> Under = [];

    /// <summary>At this height above the ground a thing throws no shadow any more.</summary>
    public float Reach = 5;

    /// <summary>Where to look for the ground. Without layers it is taken to be at the object's origin.</summary>
    public LayerMask Ground;

    public BlobShadow() => Order = -1;

    public override Box Bounds => base.Bounds.Grown(Size + Length + Reach);

    public override void Fill(QuadBatch batch, in View view)
    {
        float ground = Owner.Position.Y;
        if (Ground != default)
        {
            var above = Owner.Position + Vector3.UnitY * RayStart;
            if (Physics.Ray(above, -Vector3.UnitY, Reach + RayStart, Ground) is not { } hit) return;
            ground = hit.Point.Y;
        }
        batch.Use(Length > 0 ? EffectLook.Slab : EffectLook.Blob);
        if (Under.Count == 0) AddDisc(batch, Owner.Position, ground);
        foreach (var bone in Under)
            AddDisc(batch, bone.Position, ground);
    }

    protected override bool ShowsIn(in View view) => Opacity > 0 && view.Sees(Bounds);

    // What is higher up throws a wider and fainter shadow.
    void AddDisc(QuadBatch batch, Vector3 place, float ground)
    {
        float height = Math.Clamp((place.Y - ground) / Reach, 0, 1), spread = Owner.WorldScale.Y * (1 + height) / 2;
        var turn = Length > 0 ? Quaternion.FromEuler(0, Owner.Forward.Yaw, 0) : Quaternion.Identity;
        Vector3 across = turn.Turn(new(Size * spread, 0, 0)), along = turn.Turn(new(0, 0, (Length > 0 ? Length : Size) * spread));
        batch.Add(place with { Y = ground + Gap }, across, along, Color.Black with { A = Opacity * (1 - height) });
    }
}
