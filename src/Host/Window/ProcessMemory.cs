using System.Runtime.InteropServices;

namespace Linxi.Host;

/// <summary>Sees to it that what loading needed for a moment goes back to the system.</summary>
static class ProcessMemory
{
    // The GNU C library keeps freed blocks of up to 32 MB for itself, apart for each thread. Other allocators need no telling.
    const string GnuLibrary = "libc.so.6";
    const int KeptAtTheTop = -1, MappedApartFrom = -3, MostArenas = -8;
    const int Kilobyte = 1 << 10, Megabyte = 1 << 20;

    const int WorthCollecting = 24 * Megabyte;

    static long allocatedWhenCollected;

    static bool HasGnuLibrary => OperatingSystem.IsLinux() && NativeLibrary.TryLoad(GnuLibrary, out _);

    /// <summary>Reading models leaves many times their size behind, and the runtime would keep that room.</summary>
    public static bool IsLittered => GC.GetTotalAllocatedBytes() - allocatedWhenCollected > WorthCollecting;

    /// <summary>Call before the graphics driver starts its threads.</summary>
    public static void KeepTight()
    {
        if (HasGnuLibrary) SetAllocator(MostArenas, 1);
        Expect(loading: false);
    }

    /// <summary>
    /// What a frame needs is kept for the next. What is loaded gets pages of its own, or it would leave holes when it goes.
    /// </summary>
    public static void Expect(bool loading)
    {
        if (!HasGnuLibrary) return;
        SetAllocator(MappedApartFrom, loading ? 64 * Kilobyte : Megabyte);
        SetAllocator(KeptAtTheTop, loading ? 128 * Kilobyte : 16 * Megabyte);
    }

    /// <summary>Takes a few frames' time, so it is for loading screens.</summary>
    public static void GiveBackUnused()
    {
        allocatedWhenCollected = GC.GetTotalAllocatedBytes();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        if (HasGnuLibrary) TrimAllocator(0);
    }

    [DllImport(GnuLibrary, EntryPoint = "mallopt")]
    static extern void SetAllocator(int setting, int value);

    [DllImport(GnuLibrary, EntryPoint = "malloc_trim")]
    static extern void TrimAllocator(nuint kept);
}
