namespace Linxi.Host;

/// <summary>Draws the widgets on and below its object. On an object of the level, the level's cameras see them.</summary>
public class Canvas : QuadRenderer
{
    readonly Painter painter = new();

    internal ElementStack Stack { get; } = new();

    /// <summary>Whether its units lie flat on the window's pixels.</summary>
    protected virtual bool FacesWindow => false;

    public override void Fill(QuadBatch batch, in View view)
    {
        GlyphAtlas.Tidy();
        painter.Begin(FacesWindow);
        foreach (ref readonly var entry in Stack.Gather(this))
            if (entry.Alpha > 0) painter.Paint(entry);
        painter.Flush(batch, Owner.WorldMatrix);
    }
}
