namespace Linxi.Game;

/// <summary>Shows one of two twins: the original, or the one for the toned-down mode without red blood.</summary>
public sealed class RiverCrabSwitch : Component
{
    public SceneObject originalObject, riverCrabObject;

    /// <param name="path">Names of children with "/" between them; empty for the twin itself.</param>
    public T? GetObjectComponent<T>(string path) where T : class
    {
        var twin = Profile.isRiverCrab ? riverCrabObject : originalObject;
        return (path == "" ? twin : GetTransform(twin, path.Split('/')))?.Get<T>();
    }

    static SceneObject? GetTransform(SceneObject root, string[] parts) =>
        parts.Aggregate<string, SceneObject?>(root, (found, name) => found?.Child(name));

    protected override void Started()
    {
        originalObject.Active = !Profile.isRiverCrab;
        riverCrabObject.Active = Profile.isRiverCrab;
    }
}
