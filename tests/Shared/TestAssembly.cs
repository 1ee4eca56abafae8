using System.Runtime.CompilerServices;

// The game keeps its state in static fields, so tests that play cannot run side by side.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

static class TestAssembly
{
    [ModuleInitializer]
    internal static void CacheDecodedAssets() => DecodeCache.IsEnabled = true;
}
