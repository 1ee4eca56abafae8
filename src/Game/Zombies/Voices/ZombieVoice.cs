namespace Linxi.Game;

/// <summary>The clip names of one voice, cached so that a cry allocates no string.</summary>
sealed class ZombieVoice(string prefix, string suffix)
{
    const string Folder = "Zombie/";

    static readonly string[] Suffixes = ["_ms", "_mf", "_fs", "_ff"];
    static readonly Dictionary<string, ZombieVoice> voices = [];

    readonly Dictionary<string, string> clips = [];

    public string this[string action] =>
        clips.TryGetValue(action, out string? clip) ? clip : clips[action] = prefix + action + suffix;

    /// <summary>The voice of a type, by its suffix.</summary>
    public static ZombieVoice Of(string suffix) =>
        voices.TryGetValue(suffix, out var voice) ? voice : voices[suffix] = new(Folder, suffix);

    /// <summary>The voice of a special enemy, by its folder.</summary>
    public static ZombieVoice In(string folder) =>
        voices.TryGetValue(folder, out var voice) ? voice : voices[folder] = new($"{Folder}{folder}/", "");

    /// <summary>
    /// Whether a clip can be heard in a mission. False for the voices of types and special enemies that don't appear.
    /// </summary>
    /// <param name="present">The voice suffixes and folders of the enemies that appear.</param>
    public static bool IsHeardAmong(IReadOnlySet<string> present, string clip)
    {
        if (!clip.StartsWith(Folder, StringComparison.OrdinalIgnoreCase)) return true;
        string name = clip[Folder.Length..];
        return name.Split('/') is [var folder, _]
            ? present.Contains(folder)
            : present.Any(name.Contains) || !Suffixes.Any(name.Contains);
    }
}
