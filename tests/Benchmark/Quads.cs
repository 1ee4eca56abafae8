namespace Linxi.Benchmark;

/// <summary>Measures how long a screen takes to be batched into quads, and counts its draw calls.</summary>
static class Quads
{
    public static Measurement Of(string what, UICamera screen, double? budget = null)
    {
        var batch = new QuadBatch();
        void Fill()
        {
            batch.Clear();
            screen.Fill(batch, default);
        }
        Fill();
        return Measurement.Of($"the quads of {what}, in {batch.DrawCalls.Length} draw calls", Fill, budget);
    }
}
