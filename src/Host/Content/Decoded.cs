namespace Linxi.Host;

/// <summary>Lets a process that plays hundreds of short games decode each sound, clip and mesh only once.</summary>
[Lasting]
public static class Decoded
{
    static readonly Dictionary<(string Location, Type Kind), object> kept = [];

    /// <summary>Off in a player's game, where a bundle that is given back has to free its memory.</summary>
    public static bool IsKept { get; set; }

    /// <summary>Only for what never changes afterwards, and refers to nothing of the running game.</summary>
    internal static T From<T>(ContentFile file, Func<byte[], T> decode) where T : class
    {
        if (kept.TryGetValue((file.Location, typeof(T)), out object? known)) return (T)known;
        var made = decode(file.ReadBytes());
        if (IsKept) kept[(file.Location, typeof(T))] = made;
        return made;
    }
}
