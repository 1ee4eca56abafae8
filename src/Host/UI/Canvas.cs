namespace Linxi.Host;

/// <summary>Draws the widgets on and below its object, in world space unless it is a <see cref="UICamera"/>.</summary>
public class Canvas : QuadRenderer
{
    readonly UIRenderer renderer = new();

    internal ElementStack Stack { get; } = new();

    /// <summary>Whether the canvas is aligned with the window's pixels.</summary>
    protected virtual bool IsScreenSpace => false;

    public override void Fill(QuadBatch batch, in View view)
    {
        GlyphAtlas.ResetIfFull();
        renderer.Begin(IsScreenSpace);
        foreach (ref readonly var entry in Stack.Gather(this))
            if (entry.Alpha > 0) renderer.Draw(entry);
        renderer.Flush(batch, CanvasToWorld(view));
    }

    protected virtual Matrix4x4 CanvasToWorld(in View view) => Owner.WorldMatrix;
}
