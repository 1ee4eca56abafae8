namespace Linxi.Game;

/// <summary>How a material answers a bullet: the impact that it shows, its sound, and how far the pitch may stray.</summary>
readonly record struct Surface(string Impact, string Sound, float PitchRange = Surface.WidePitch)
{
    public const float WidePitch = 0.25f;
    const float NarrowPitch = 0.1f;

    public static readonly Surface Stone = new("Weapon/Bullet/BulletBoomSand", "Gun/hit_rock");
    public static readonly Surface Metal = new("Weapon/Bullet/BulletBoomMetal", "Gun/hit_metal");

    // What may move away gets no hole.
    public static readonly Surface LooseWood = new("Weapon/Bullet/BulletBoomSandNoHole", "Gun/hit_wood");
    public static readonly Surface LooseMetal = new("Weapon/Bullet/BulletBoomMetalNoHole", "Gun/hit_metal");

    /// <summary>By the end of the scenery's tag, whose case counts.</summary>
    public static Surface Of(SceneObject scenery)
    {
        bool Is(string material) => scenery.Tag.EndsWith(material, StringComparison.Ordinal);

        if (Is("Metal")) return Metal with { PitchRange = NarrowPitch };
        if (Is("Glass")) return Metal;
        if (Is("MetalMove")) return LooseMetal with { PitchRange = NarrowPitch };
        if (Is("NormalMove")) return LooseWood;
        return Rng.Looks.Value > 0.3f ? Stone : Stone with { Sound = LooseWood.Sound };
    }

    public static void PlayHit(string sound, float pitchRange) =>
        AudioManager.INSTANCE.Play(sound, pitch: 1 + Rng.Looks.Range(-pitchRange, pitchRange));

    public void Answer(Vector3 point, Vector3 normal, SceneObject? parent = null)
    {
        PlayHit(Sound, PitchRange);
        EffectPools.Show(Impact, point, Quaternion.Looking(normal), parent);
    }
}
