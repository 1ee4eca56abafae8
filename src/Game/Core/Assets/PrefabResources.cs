namespace Linxi.Game;

/// <summary>Prefab templates by their path below "Prefabs/", such as "Effect/HitGround".</summary>
public static class PrefabResources
{
    /// <summary>The template's root, to be copied. Null with a warning when the template is missing.</summary>
    public static SceneObject? Get(string path)
    {
        var template = Assets.Get<Template>(path);
        if (template == null) Log.Warning("No Prefab Exist : " + path);
        return template?.Root;
    }

    /// <summary>An active copy. Position and rotation default to the template's local ones.</summary>
    public static SceneObject? Spawn(
        string path, Vector3? position = null, Quaternion? rotation = null, SceneObject? parent = null)
    {
        var copy = Get(path)?.Copy(parent, position, rotation);
        copy?.Active = true;
        return copy;
    }

    /// <summary>Preloads a template.</summary>
    public static void Load(string path) => Get(path);
}
