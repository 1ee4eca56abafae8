namespace Linxi.Game;

public enum HitFamily { None, Scene, Enemy, Interactive }

/// <summary>A part of an enemy's body: the hit reaction in its blend tree, and how it scales the knockback.</summary>
/// <param name="Twist">Added to the sideways force before <paramref name="Knockback"/> scales both directions.</param>
readonly record struct BodyPart(string Name, Vector2 Blend, Vector2 Knockback, float Twist = 0, bool IsHead = false);

/// <summary>Classifies the target of a shot by the tag of the collider's object.</summary>
static class HitTags
{
    const StringComparison AnyCase = StringComparison.OrdinalIgnoreCase;

    static readonly BodyPart[] Parts =
    [
        new("head", Blend: new(0, 1), Knockback: new(1), IsHead: true),
        new("body", Blend: new(0, 0), Knockback: new(1, 0.7f)),
        new("leftarm", Blend: new(-1, 1), Knockback: new(0.5f), Twist: -0.15f),
        new("rightarm", Blend: new(1, 1), Knockback: new(0.5f), Twist: -0.15f),
        new("leftleg", Blend: new(-1, -1), Knockback: new(0.5f)),
        new("rightleg", Blend: new(1, -1), Knockback: new(0.5f)),
        new("special", Blend: new(2, 0), Knockback: new(0.5f)),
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
        return new BodyPart("", Blend: Vector2.Zero, Knockback: Vector2.One);
    }
}
