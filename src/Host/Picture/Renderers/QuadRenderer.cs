namespace Linxi.Host;

/// <summary>A renderer that makes its quads anew for every picture: particles, lines, widgets.</summary>
public abstract class QuadRenderer : Renderer
{
    public override Box Bounds => new(Owner.Position, Owner.Position);

    /// <summary>False spares the work of sorting and filling.</summary>
    protected virtual bool ShowsIn(in View view) => true;

    /// <summary>Adds quads, in the world's space, in the order in which they are to be drawn. It must change no object.</summary>
    public abstract void Fill(QuadBatch batch, in View view);

    internal sealed override void Submit(DrawList list)
    {
        if (ShowsIn(list.View))
            list.AddQuads(this);
    }
}
