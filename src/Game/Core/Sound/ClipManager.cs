namespace Linxi.Game;

/// <summary>Sounds by name: those below "Sound/", and those that a weapon has brought in its bundle.</summary>
public static class ClipManager
{
    const string Dir = "Sound/";

    static readonly Dictionary<string, SoundClip> clips = [];

    public static SoundClip? GetClip(string name)
    {
        if (clips.TryGetValue(name, out var known)) return known;
        return Assets.Get<SoundClip>(Dir + name) is { } clip ? clips[name] = clip : null;
    }

    public static void AddClip(string name, SoundClip clip) => clips[name] = clip;
}
