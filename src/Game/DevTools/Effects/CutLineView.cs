/*
 * Joins 201 points along a Wave's line into 200 segments, placed in the world wherever the wave
 * stands.
 */
namespace Linxi.Game;

/// <summary>Draws the outline of a rippling surface.</summary>
public sealed class CutLineView : QuadRenderer
{
    const int Pieces = 200;

    static readonly Color color = new(0.9f, 0.25f, 0.2f, 0.8f);

    public Wave wave;

    public override Bounds Bounds => Bounds.Around(wave.Owner.Position, new(8));

    public override void Fill(QuadBatch batch, in View view)
    {
        batch.Use(QuadBatch.Alpha);
        for (int i = 0; i < Pieces; i++)
        {
            // Neighbouring pieces share an end: piece 0 spans 0 to 0.005, and piece 199 ends at
            // exactly 1.
            var from = wave.Owner.ToWorld(wave.line.GetPoint(i / (float)Pieces));
            var to = wave.Owner.ToWorld(wave.line.GetPoint((i + 1) / (float)Pieces));
            SceneLines.Line(batch, view, from, to, color);
        }
    }
}
