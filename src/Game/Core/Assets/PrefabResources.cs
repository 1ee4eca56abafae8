namespace Linxi.Game;

/// <summary>Templates by their path below "Prefabs/", such as "Effect/HitGround".</summary>
public static class PrefabResources
{
    /// <summary>The template's root, to be copied; none, and a line in the log, when there is no such template.</summary>
    public static SceneObject? Get(string path)
    {
        var template = Assets.Get<Template>(path);
        if (template == null) Log.Warning("No Prefab Exist : " + path);
        return template?.Root;
    }

    /// <summary>An active copy. Without a place of its own it takes the template's, within its parent.</summary>
    public static SceneObject? Spawn(
        string path, Vector3? position = null, Quaternion? rotation = null, SceneObject? parent = null)
    {
        var copy = Get(path)?.Copy(parent, position, rotation);
        copy?.Active = true;
        return copy;
    }

    /// <summary>Reads a template ahead of its first use.</summary>
    public static void Load(string path) => Get(path);
}
