namespace Linxi.Host;

/// <summary>Reads references to destroyed objects and components as null.</summary>
public static class Lifetime
{
    public static SceneObject? Alive(this SceneObject? target) => target is { IsDestroyed: false } ? target : null;

    public static T? Alive<T>(this T? target) where T : Component => target is { IsDestroyed: false } ? target : null;
}
