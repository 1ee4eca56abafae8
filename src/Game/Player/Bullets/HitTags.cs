namespace Linxi.Game;

public enum HitFamily { None, Scene, Enemy, Interactive }

/// <summary>Where an enemy was struck: how it flinches, and what becomes of damage and push.</summary>
/// <param name="Twist">Added to the sideways push before <paramref name="Push"/> scales both directions.</param>
readonly record struct BodyPart(string Name, Vector2 Blend, Vector2 Push, float Twist = 0, bool IsHead = false);

/// <summary>Reads what a shot has struck from the tag of the collider's object.</summary>
static class HitTags
{
    const StringComparison AnyCase = StringComparison.OrdinalIgnoreCase;

    static readonly BodyPart[] Parts =
    [
        new("head", Blend: new(0, 1), Push: new(1), IsHead: true),
        new("body", Blend: new(0, 0), Push: new(1, 0.7f)),
        new("leftarm", Blend: new(-1, 1), Push: new(0.5f), Twist: -0.15f),
        new("rightarm", Blend: new(1, 1), Push: new(0.5f), Twist: -0.15f),
        new("leftleg", Blend: new(-1, -1), Push: new(0.5f)),
        new("rightleg", Blend: new(1, -1), Push: new(0.5f)),
        new("special", Blend: new(2, 0), Push: new(0.5f)),
    ];

    public static HitFamily FamilyOf(SceneObject target) =>
        target.Tag.StartsWith("scene", AnyCase) ? HitFamily.Scene
        : target.Tag.StartsWith("enemy", AnyCase) ? HitFamily.Enemy
        : target.Tag.StartsWith("interactive", AnyCase) ? HitFamily.Interactive
        : HitFamily.None;

    public static BodyPart PartOf(SceneObject target)
    {
        foreach (var part in Parts)
            if (target.Tag.EndsWith(part.Name, AnyCase)) return part;
        return new BodyPart("", Blend: Vector2.Zero, Push: Vector2.One);
    }
}
