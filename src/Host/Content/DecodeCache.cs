namespace Linxi.Host;

/// <summary>
/// Decoded sounds, clips and meshes: those that other threads decode ahead of their use, and, for a process that plays
/// hundreds of short games, all of them.
/// </summary>
[ProcessWide]
public static class DecodeCache
{
    static readonly Dictionary<(string Location, Type Kind), object> cache = [];
    static readonly Dictionary<(string Location, Type Kind), Task> ahead = [];

    // Decoding takes several times a file's memory.
    static readonly TaskFactory decoders = new(new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, 4).ConcurrentScheduler);

    /// <summary>
    /// Whether all decoded data is kept. Off in a player's game, where unloading a bundle has to free its memory.
    /// </summary>
    public static bool IsEnabled { get; set; }

    internal static bool IsDecoding => ahead.Values.Any(task => !task.IsCompleted);

    /// <summary>
    /// Decodes a file, or returns the cached result. Only for immutable assets that refer to nothing of the running game.
    /// </summary>
    internal static T GetOrDecode<T>(ContentFile file, Func<byte[], T> decode) where T : class
    {
        var key = (file.Location, typeof(T));
        if (cache.TryGetValue(key, out object? cached)) return (T)cached;
        var decoded = ahead.Remove(key, out var task) ? ((Task<T>)task).GetAwaiter().GetResult() : decode(file.ReadBytes());
        if (IsEnabled) cache[key] = decoded;
        return decoded;
    }

    /// <summary>Starts the decoding for the next <see cref="GetOrDecode"/> on another thread.</summary>
    internal static void DecodeAhead<T>(ContentFile file, Func<byte[], T> decode) where T : class
    {
        var key = (file.Location, typeof(T));
        if (!cache.ContainsKey(key) && !ahead.ContainsKey(key)) ahead[key] = decoders.StartNew(() => decode(file.ReadBytes()));
    }

    /// <summary>Drops what was decoded ahead and then not needed.</summary>
    internal static void DropDecoded() => ahead.Clear();
}
