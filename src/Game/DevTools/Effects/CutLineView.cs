namespace Linxi.Game;

/// <summary>Draws the outline of a rippling surface.</summary>
public sealed class CutLineView : QuadRenderer
{
    const int Pieces = 200;
    const float HalfWidth = 0.012f;

    static readonly Color color = new(0.9f, 0.25f, 0.2f, 0.8f);

    public Wave wave;

    public override Bounds Bounds => Bounds.Around(wave.Owner.Position, new(8));

    public override void Fill(QuadBatch batch, in View view)
    {
        batch.Use(QuadBatch.Alpha);
        for (int i = 0; i < Pieces; i++)
        {
            var from = wave.Owner.ToWorld(wave.line.GetPoint(i / (float)Pieces));
            var to = wave.Owner.ToWorld(wave.line.GetPoint((i + 1) / (float)Pieces));
            batch.Add((from + to) / 2, (to - from) / 2, Vector3.Cross(to - from, view.Forward).Normalized * HalfWidth, color);
        }
    }
}
