namespace Linxi.Host;

/// <summary>A renderer that makes its quads anew for every picture: particles, lines, widgets.</summary>
public abstract class QuadRenderer : Renderer
{
    public override Box Bounds => new(Owner.Position, Owner.Position);

    /// <summary>Whether the quads go along with the object, and so must be drawn between two steps like it.</summary>
    protected virtual bool MovesWithObject => true;

    /// <summary>False spares the work of sorting and filling.</summary>
    protected virtual bool ShowsIn(in View view) => true;

    /// <summary>Adds quads, in the world's space, in the order in which they are to be drawn. It must change no object.</summary>
    public abstract void Fill(QuadBatch batch, in View view);

    internal void FillBetweenSteps(QuadBatch batch, in View view, float blend)
    {
        int first = batch.Count;
        batch.Use(SharedMaterial);
        Fill(batch, view);

        Span<Matrix4x4> shown = [default];
        WritePoseBetweenSteps(shown, blend);
        if (MovesWithObject && shown[0] != Owner.WorldMatrix && Matrix4x4.Invert(Owner.WorldMatrix, out var toLocal))
            batch.Move(first, toLocal * shown[0]);
    }

    internal sealed override void Submit(DrawList list)
    {
        if (ShowsIn(list.View)) list.AddQuads(this);
    }
}
