namespace Linxi.Host;

/// <summary>Lends copies of one template and takes back those that switch off. At its limit it reuses the oldest.</summary>
public sealed class EffectPool(SceneObject template, int limit)
{
    // The one lent longest ago comes first.
    readonly List<SceneObject> copies = [];

    /// <summary>Marks a copy as lent.</summary>
    internal sealed class Member : Component;

    public int Count => copies.Count;

    /// <summary>An active copy at that place in the world. It is switched on anew, so it starts from its beginning.</summary>
    public SceneObject Take(Vector3 position, Quaternion rotation, SceneObject? parent = null)
    {
        copies.RemoveAll(static copy => copy.IsDestroyed);
        int free = copies.FindIndex(static copy => !copy.ActiveInScene);
        var taken = free < 0 && copies.Count < limit
            ? Make(position, rotation, parent)
            : Reuse(Math.Max(free, 0), position, rotation, parent);
        copies.Add(taken);
        taken.Active = true;
        return taken;
    }

    SceneObject Make(Vector3 position, Quaternion rotation, SceneObject? parent)
    {
        var copy = template.Copy(parent, position, rotation);
        copy.Add<Member>();
        return copy;
    }

    SceneObject Reuse(int index, Vector3 position, Quaternion rotation, SceneObject? parent)
    {
        var copy = copies[index];
        copies.RemoveAt(index);
        copy.Active = false;
        copy.SetParent(parent, keepWorldPose: false);
        (copy.Position, copy.Rotation, copy.LocalScale) = (position, rotation, template.LocalScale);
        return copy;
    }
}
