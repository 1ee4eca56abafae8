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

    /// <summary>Reads a template ahead of its first use.</summary>
    public static void Load(string path) => Get(path);
}
