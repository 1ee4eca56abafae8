namespace Linxi.Host;

/// <summary>Draws the widgets on and below its object. On an object of the level, the level's cameras see them.</summary>
public class Canvas : QuadRenderer
{
    // In the level there is no telling how large a letter will be.
    const float LevelGlyphSize = 48;

    readonly Painter painter = new();

    internal ElementStack Stack { get; } = new();

    public override void Fill(QuadBatch batch, in View view)
    {
        GlyphAtlas.Tidy();
        painter.Begin(this is InterfaceCamera ? InterfaceCamera.PixelsPerUnit : null, LevelGlyphSize);
        foreach (ref readonly var entry in Stack.Gather(this))
            if (entry.Alpha > 0) painter.Paint(entry);
        painter.Flush(batch, Owner.WorldMatrix);
    }
}
