namespace Linxi.Game;

/// <summary>Random variants of one sound: "groan", "groan-2", "groan-3". None is picked twice in a row.</summary>
sealed class SoundVariants(AudioClip[] variants)
{
    int last;

    public AudioClip First => variants[0];

    public static SoundVariants? Read(string path)
    {
        List<AudioClip> variants = [];
        while (Assets.Get<AudioClip>(variants.Count == 0 ? path : $"{path}-{variants.Count + 1}") is { } clip)
            variants.Add(clip);
        return variants.Count > 0 ? new SoundVariants([.. variants]) : null;
    }

    public AudioClip Pick()
    {
        if (variants.Length > 1) last = (last + Rng.Cosmetic.Range(1, variants.Length)) % variants.Length;
        return variants[last];
    }
}
