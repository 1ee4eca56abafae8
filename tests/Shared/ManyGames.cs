using System.Runtime.CompilerServices;

// The game keeps its state in static fields, so tests that play cannot run side by side.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

static class ManyGames
{
    [ModuleInitializer]
    internal static void ShareWhatNeverChanges() => Decoded.IsKept = true;
}
