namespace Linxi.Host.Tests;

/// <summary>The process that the tests kill: it buys something in every step and confirms it after the step.</summary>
static class SaveLoop
{
    static void Main(string[] args)
    {
        Engine.Start(new EngineOptions { SaveFolder = args[0], Headless = true });
        for (int purchases = 0; purchases < 100_000; purchases++)
        {
            int count = Preferences.Get("paid", 0) + 1;
            Preferences.Set("paid", count);
            Preferences.Set("goods", count);
            Engine.Step();
            Console.WriteLine(count);
        }
    }
}
