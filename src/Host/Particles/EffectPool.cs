namespace Linxi.Host;

/// <summary>An object pool for copies of one template. Inactive ones are free again; at its limit it reuses the oldest.</summary>
public sealed class EffectPool(SceneObject template, int limit)
{
    // The least recently used comes first.
    readonly List<SceneObject> instances = [];

    /// <summary>Marks an object as pooled.</summary>
    internal sealed class Pooled : Component;

    public int Count => instances.Count;

    /// <summary>Ends the effects that an object carries, such as bullet holes, and whatever sticks in it.</summary>
    public static void FreeOn(SceneObject parent)
    {
        foreach (var child in parent.Children)
            if (child.Get<Pooled>() != null) child.Active = false;
    }

    /// <summary>An active instance at that position. It is reactivated, so its effects restart.</summary>
    public SceneObject Take(Vector3 position, Quaternion rotation, SceneObject? parent = null)
    {
        instances.RemoveAll(static instance => instance.IsDestroyed);
        int inactive = instances.FindIndex(static instance => !instance.ActiveInScene);
        var instance = inactive < 0 && instances.Count < limit
            ? Create(position, rotation, parent)
            : Reuse(Math.Max(inactive, 0), position, rotation, parent);
        instances.Add(instance);
        instance.Active = true;
        return instance;
    }

    SceneObject Create(Vector3 position, Quaternion rotation, SceneObject? parent)
    {
        var instance = template.Copy(parent, position, rotation);
        instance.Add<Pooled>();
        return instance;
    }

    SceneObject Reuse(int index, Vector3 position, Quaternion rotation, SceneObject? parent)
    {
        var instance = instances[index];
        instances.RemoveAt(index);
        instance.Active = false;
        instance.SetParent(parent, keepWorldPose: false);
        instance.Position = position;
        instance.Rotation = rotation;
        instance.LocalScale = template.LocalScale;
        return instance;
    }
}
