namespace Linxi.Game;

/// <summary>The recordings of one sound: "groan", "groan-2", "groan-3". None is picked twice in a row.</summary>
sealed class SoundTakes(SoundClip[] takes)
{
    int last;

    public SoundClip First => takes[0];

    public static SoundTakes? Read(string path)
    {
        List<SoundClip> takes = [];
        while (Assets.Get<SoundClip>(takes.Count == 0 ? path : $"{path}-{takes.Count + 1}") is { } take)
            takes.Add(take);
        return takes.Count > 0 ? new SoundTakes([.. takes]) : null;
    }

    public SoundClip Pick()
    {
        if (takes.Length > 1) last = (last + Rng.Looks.Range(1, takes.Length)) % takes.Length;
        return takes[last];
    }
}
