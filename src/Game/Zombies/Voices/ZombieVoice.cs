namespace Linxi.Game;

/// <summary>The clip names of one voice variant, cached so that a cry allocates no string.</summary>
sealed class ZombieVoice(string suffix)
{
    static readonly Dictionary<string, ZombieVoice> variants = [];

    readonly Dictionary<string, string> clips = [];

    public string this[string action] =>
        clips.TryGetValue(action, out string? clip) ? clip : clips[action] = $"Zombie/{action}{suffix}";

    public static ZombieVoice Of(string suffix) =>
        variants.TryGetValue(suffix, out var voice) ? voice : variants[suffix] = new(suffix);
}
