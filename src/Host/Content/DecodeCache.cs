namespace Linxi.Host;

/// <summary>Keeps decoded sounds, clips and meshes for a process that plays hundreds of short games.</summary>
[ProcessWide]
public static class DecodeCache
{
    static readonly Dictionary<(string Location, Type Kind), object> cache = [];

    /// <summary>Off in a player's game, where unloading a bundle has to free its memory.</summary>
    public static bool IsEnabled { get; set; }

    /// <summary>Only for immutable assets that refer to nothing of the running game.</summary>
    internal static T GetOrDecode<T>(ContentFile file, Func<byte[], T> decode) where T : class
    {
        if (cache.TryGetValue((file.Location, typeof(T)), out object? cached)) return (T)cached;
        var decoded = decode(file.ReadBytes());
        if (IsEnabled) cache[(file.Location, typeof(T))] = decoded;
        return decoded;
    }
}
