namespace Linxi.Game;

/// <summary>A surface's response to a bullet: the impact effect, the sound and its pitch variation.</summary>
public readonly record struct Surface(string Impact, string Sound, float PitchRange = Surface.WidePitch)
{
    public const float WidePitch = 0.25f, NarrowPitch = 0.1f;
    const float WoodSoundChance = 0.3f;
    const float HoleRadius = 0.1f;

    public static readonly Surface Stone = new("Weapon/Bullet/BulletBoomSand", "Gun/hit_rock");
    public static readonly Surface Metal = new("Weapon/Bullet/BulletBoomMetal", "Gun/hit_metal");

    // Movable objects get no bullet hole.
    public static readonly Surface LooseWood = new("Weapon/Bullet/BulletBoomSandNoHole", "Gun/hit_wood");
    public static readonly Surface LooseMetal = new("Weapon/Bullet/BulletBoomMetalNoHole", "Gun/hit_metal");

    public bool IsLoose => Impact == LooseWood.Impact || Impact == LooseMetal.Impact;

    /// <summary>The surface of a piece of scenery, by the end of its tag, case-sensitively.</summary>
    public static Surface Of(SceneObject scenery)
    {
        bool Is(string material) => scenery.Tag.EndsWith(material, StringComparison.Ordinal);

        if (Is("Metal")) return Metal with { PitchRange = NarrowPitch };
        if (Is("Glass")) return Metal;
        if (Is("MetalMove")) return LooseMetal with { PitchRange = NarrowPitch };
        if (Is("NormalMove")) return LooseWood;
        return Rng.Cosmetic.Value > WoodSoundChance ? Stone : Stone with { Sound = LooseWood.Sound };
    }

    /// <summary>
    /// The surface as it is at that point: a rail or a post is too thin for a bullet hole, which would hang in the air beside it.
    /// </summary>
    public Surface At(Vector3 point, Vector3 normal) =>
        Impact == Metal.Impact && !HasRoomForHole(point, normal) ? this with { Impact = LooseMetal.Impact } : this;

    public static void PlayHit(string sound, float pitchRange) =>
        AudioManager.INSTANCE.PlayMerged(sound, 1 + Rng.Cosmetic.Range(-pitchRange, pitchRange));

    public void ShowImpact(Vector3 point, Vector3 normal, SceneObject? parent = null)
    {
        PlayHit(Sound, PitchRange);
        EffectPools.Show(Impact, point, Quaternion.LookRotation(normal), parent);
    }

    static bool HasRoomForHole(Vector3 point, Vector3 normal)
    {
        var rotation = Quaternion.LookRotation(normal);
        Vector3 right = HoleRadius * rotation.Rotate(Vector3.UnitX), up = HoleRadius * rotation.Rotate(Vector3.UnitY);
        return IsSolid(right) && IsSolid(-right) && IsSolid(up) && IsSolid(-up);

        bool IsSolid(Vector3 offset) =>
            Physics.Raycast(point + offset + HoleRadius * normal, -normal, 2 * HoleRadius, GunBulletBase.Shootable) != null;
    }
}
