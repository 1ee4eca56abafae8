namespace Linxi.Host;

/// <summary>A renderer that generates its quads every frame: particles, lines, widgets.</summary>
public abstract class QuadRenderer : Renderer
{
    public override Bounds Bounds => new(Owner.Position, Owner.Position);

    /// <summary>Whether the quads are attached to the object, and so are interpolated between steps with it.</summary>
    protected virtual bool MovesWithObject => true;

    /// <summary>Whether the quads are visible in a view. False skips sorting and filling.</summary>
    protected virtual bool ShowsIn(in View view) => true;

    /// <summary>Adds quads in world space, in drawing order. It must not change the scene.</summary>
    public abstract void Fill(QuadBatch batch, in View view);

    internal void FillInterpolated(QuadBatch batch, in View view, float interpolation)
    {
        int first = batch.Count;
        batch.Use(SharedMaterial);
        Fill(batch, view);

        Span<Matrix4x4> pose = [default];
        WriteInterpolatedPose(pose, interpolation);
        if (MovesWithObject && pose[0] != Owner.WorldMatrix && Matrix4x4.Invert(Owner.WorldMatrix, out var toLocal))
            batch.Transform(first, toLocal * pose[0]);
    }

    internal sealed override void Submit(DrawList list)
    {
        if (ShowsIn(list.View)) list.AddQuads(this);
    }
}
