namespace Linxi.Benchmark;

/// <summary>Times how a screen is turned into quads, and names the number of its draw calls.</summary>
static class Quads
{
    public static Row Of(string what, InterfaceCamera screen, double? budget = null)
    {
        var batch = new QuadBatch();
        void Fill()
        {
            batch.Clear();
            screen.Fill(batch, default);
        }
        Fill();
        return Row.Of($"the quads of {what}, in {batch.Runs.Length} draw calls", Fill, budget);
    }
}
