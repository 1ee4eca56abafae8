namespace Linxi.Game;

/// <summary>How scenery answers a bullet: the impact that it shows, its sound, and how far that sound's pitch may stray.</summary>
readonly record struct Surface(string Impact, string Sound, float PitchRange = Surface.WidePitch)
{
    public const float WidePitch = 0.25f;
    const float NarrowPitch = 0.1f;

    const string Metal = "Weapon/Bullet/BulletBoomMetal", MetalNoHole = "Weapon/Bullet/BulletBoomMetalNoHole";
    const string Sand = "Weapon/Bullet/BulletBoomSand", SandNoHole = "Weapon/Bullet/BulletBoomSandNoHole";

    /// <summary>By the end of the tag, whose case counts. What moves gets no hole.</summary>
    public static Surface Of(SceneObject target)
    {
        bool Is(string material) => target.Tag.EndsWith(material, StringComparison.Ordinal);

        if (Is("Metal")) return new(Metal, "Gun/hit_metal", NarrowPitch);
        if (Is("Glass")) return new(Metal, "Gun/hit_metal");
        if (Is("MetalMove")) return new(MetalNoHole, "Gun/hit_metal", NarrowPitch);
        if (Is("NormalMove")) return new(SandNoHole, "Gun/hit_wood");
        return new(Sand, Rng.Looks.Value > 0.3f ? "Gun/hit_rock" : "Gun/hit_wood");
    }

    public static void PlayHit(string sound, float pitchRange)
    {
        float pitch = 1 + Rng.Looks.Range(-pitchRange, pitchRange);
        AudioManager.INSTANCE.Play(sound, Vector3.Zero, volume: 1, pitch, loop: false, ignoreTimeScale: false);
    }

    public void Answer(Vector3 point, Vector3 normal)
    {
        PlayHit(Sound, PitchRange);
        PrefabResources.Spawn(Impact, point, Quaternion.Looking(normal));
    }
}
