namespace Linxi.Game;

/// <summary>Sounds by name: those below "Sound/", and those that a weapon has brought in its bundle.</summary>
public static class ClipManager
{
    const string Dir = "Sound/";

    static readonly Dictionary<string, SoundTakes> clips = new(StringComparer.OrdinalIgnoreCase);

    public static SoundClip? GetClip(string name) => TakesOf(name)?.First;

    /// <summary>The take to play next. A sound that is missing is logged.</summary>
    public static SoundClip? PickClip(string name)
    {
        var clip = TakesOf(name)?.Pick();
        if (clip == null) Log.Warning("no clip " + name);
        return clip;
    }

    public static void AddClip(string name, SoundClip clip) => clips[name] = new SoundTakes([clip]);

    /// <summary>Gives the name to the sound at that path, if there is one and the name is still free.</summary>
    public static void AddClip(string name, string path)
    {
        if (!clips.ContainsKey(name) && SoundTakes.Read(path) is { } takes) clips[name] = takes;
    }

    /// <summary>Reads every sound and has it decoded in the background, so that no step of a fight waits for one.</summary>
    public static void ReadAll()
    {
        foreach (var file in Assets.Files.Where(file => file.Path.StartsWith(Dir, StringComparison.OrdinalIgnoreCase)))
            Assets.Get<SoundClip>(file.Path);
    }

    static SoundTakes? TakesOf(string name)
    {
        if (!clips.ContainsKey(name)) AddClip(name, Dir + name);
        return clips.GetValueOrDefault(name);
    }
}
