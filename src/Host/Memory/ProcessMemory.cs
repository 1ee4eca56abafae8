using System.Runtime.InteropServices;

namespace Linxi.Host;

/// <summary>Returns memory that loading needed temporarily to the system.</summary>
static class ProcessMemory
{
    // By default glibc's malloc keeps freed blocks of up to 32 MB, in an arena per thread. Other allocators need no tuning.
    const string Glibc = "libc.so.6";
    const int TrimThreshold = -1, MmapThreshold = -3, MaxArenas = -8;
    const int Kilobyte = 1 << 10, Megabyte = 1 << 20;

    const int CollectionThreshold = 24 * Megabyte;

    static long allocatedAtLastCollection;

    static bool HasGlibc => OperatingSystem.IsLinux() && NativeLibrary.TryLoad(Glibc, out _);

    /// <summary>
    /// Whether much was allocated since the last collection. Importing models allocates many times their size, and the runtime
    /// would keep the heap that large.
    /// </summary>
    public static bool HasGarbage => GC.GetTotalAllocatedBytes() - allocatedAtLastCollection > CollectionThreshold;

    /// <summary>Call before the graphics driver starts its threads.</summary>
    public static void Configure()
    {
        if (HasGlibc) SetMallocOption(MaxArenas, 1);
        TuneFor(loading: false);
    }

    /// <summary>
    /// Tunes the allocator. During play the memory of a frame is reused by the next. Loaded assets are mapped separately, so that
    /// freeing them leaves no holes.
    /// </summary>
    public static void TuneFor(bool loading)
    {
        if (!HasGlibc) return;
        SetMallocOption(MmapThreshold, (loading ? 24 : 256) * Kilobyte);
        SetMallocOption(TrimThreshold, loading ? 128 * Kilobyte : 16 * Megabyte);
    }

    /// <summary>
    /// Returns all free memory to the system. Takes as long as a few frames, so call it behind loading screens only.
    /// </summary>
    public static void CollectAndTrim()
    {
        allocatedAtLastCollection = GC.GetTotalAllocatedBytes();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        if (HasGlibc) TrimHeap(0);
    }

    [DllImport(Glibc, EntryPoint = "mallopt")]
    static extern void SetMallocOption(int setting, int value);

    [DllImport(Glibc, EntryPoint = "malloc_trim")]
    static extern void TrimHeap(nuint kept);
}
