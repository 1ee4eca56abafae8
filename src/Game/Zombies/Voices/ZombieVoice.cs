namespace Linxi.Game;

/// <summary>The clip names of one voice variant, cached so that a cry allocates no string.</summary>
sealed class ZombieVoice(string suffix)
{
    const string Folder = "Zombie/";

    static readonly string[] suffixes = ["_ms", "_mf", "_fs", "_ff"];
    static readonly Dictionary<string, ZombieVoice> variants = [];

    readonly Dictionary<string, string> clips = [];

    public string this[string action] =>
        clips.TryGetValue(action, out string? clip) ? clip : clips[action] = $"{Folder}{action}{suffix}";

    /// <summary>False for the voices of absent types, and for those of special enemies, which have folders of their own.</summary>
    public static bool IsHeardAmong(IReadOnlySet<string> voices, string clip) =>
        !clip.StartsWith(Folder, StringComparison.OrdinalIgnoreCase)
        || clip.LastIndexOf('/') < Folder.Length
        && (voices.Any(clip.Contains) || !suffixes.Any(clip.Contains));

    public static ZombieVoice Of(string suffix) =>
        variants.TryGetValue(suffix, out var voice) ? voice : variants[suffix] = new(suffix);
}
