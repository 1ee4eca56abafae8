namespace Linxi.Host;

/// <summary>References to what has been destroyed read as absent through these.</summary>
public static class Lifetime
{
    public static SceneObject? Alive(this SceneObject? target) => target is { IsDestroyed: false } ? target : null;

    public static T? Alive<T>(this T? target) where T : Component => target is { IsDestroyed: false } ? target : null;
}
