using System.Collections;

namespace Linxi.Game;

/// <summary>Sound clips by name: those below "Sound/", and those of the weapons' bundles.</summary>
public static class ClipManager
{
    const string Dir = "Sound/";

    static readonly Dictionary<string, SoundVariants> clips = new(StringComparer.OrdinalIgnoreCase);

    public static AudioClip? GetClip(string name) => VariantsOf(name)?.First;

    /// <summary>Picks one of the sound's variants. Warns when the sound is missing.</summary>
    public static AudioClip? PickClip(string name)
    {
        var clip = VariantsOf(name)?.Pick();
        if (clip == null) Log.Warning("no clip " + name);
        return clip;
    }

    public static void AddClip(string name, AudioClip clip) => clips[name] = new SoundVariants([clip]);

    /// <summary>Registers the sound at that path, if it exists and the name is still free.</summary>
    public static void AddClip(string name, string path)
    {
        if (!clips.ContainsKey(name) && SoundVariants.Read(path) is { } variants) clips[name] = variants;
    }

    /// <summary>A coroutine that loads sounds in advance, so that none causes a hitch in a fight.</summary>
    /// <param name="isNeeded">Decides by the path below "Sound/".</param>
    public static IEnumerator Preload(Func<string, bool> isNeeded)
    {
        foreach (var file in Assets.Files.Where(file => file.Path.StartsWith(Dir, StringComparison.OrdinalIgnoreCase)).ToList())
        {
            if (!isNeeded(file.Path[Dir.Length..])) continue;
            Assets.Get<AudioClip>(file.Path);
            yield return FrameBudget.Pause();
        }
    }

    static SoundVariants? VariantsOf(string name)
    {
        if (!clips.ContainsKey(name)) AddClip(name, Dir + name);
        return clips.GetValueOrDefault(name);
    }
}
