namespace Linxi.Game;

/// <summary>Damping, and a component look-up by name.</summary>
public static class MeshBakerUtil
{
    /// <summary>The first component of a class on an object of that name, at or below the root, inactive ones included.</summary>
    public static T? GetComponent<T>(SceneObject root, string name) where T : Component
    {
        foreach (var component in root.GetAllBelow<T>())
            if (component.Owner.Name == name) return component;
        Log.Error($"no component under {root.Name} with name:{name}");
        return null;
    }

    /// <summary>One damping step, which leaves the fraction k of the gap but moves by at least minDamp.</summary>
    public static float Damp(float from, float to, float k, float minDamp)
    {
        float gap = to - from;
        float step = gap * (1 - k);
        if (Math.Abs(step) >= minDamp) return from + step;
        return Math.Abs(gap) < minDamp ? to : from + MathF.CopySign(minDamp, gap);
    }

    public static Vector3 Damp(Vector3 from, Vector3 to, float k, float minDamp) =>
        new(Damp(from.X, to.X, k, minDamp), Damp(from.Y, to.Y, k, minDamp), Damp(from.Z, to.Z, k, minDamp));
}
