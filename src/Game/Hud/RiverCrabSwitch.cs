namespace Linxi.Game;

/// <summary>Shows one of two variants: the original, or that of the toned-down mode without red blood.</summary>
public sealed class RiverCrabSwitch : Component
{
    public SceneObject originalObject, riverCrabObject;

    /// <param name="path">Names of children separated by "/"; empty for the variant itself.</param>
    public T? GetObjectComponent<T>(string path) where T : class
    {
        var variant = Profile.isRiverCrab ? riverCrabObject : originalObject;
        return (path == "" ? variant : GetTransform(variant, path.Split('/')))?.Get<T>();
    }

    static SceneObject? GetTransform(SceneObject root, string[] parts) =>
        parts.Aggregate<string, SceneObject?>(root, (found, name) => found?.Child(name));

    protected override void Started()
    {
        originalObject.Active = !Profile.isRiverCrab;
        riverCrabObject.Active = Profile.isRiverCrab;
    }
}
