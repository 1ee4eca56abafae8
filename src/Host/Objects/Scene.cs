namespace Linxi.Host;

/// <summary>The root objects: those of the loaded scene and the survivors of earlier ones.</summary>
public static class Scene
{
    internal static readonly List<SceneObject> TopLevel = [];
    static readonly List<(SceneObject Target, double At)> pendingObjects = [];
    static readonly List<Component> pendingComponents = [];

    public static string Name { get; private set; } = "";
    public static ReadOnlyList<SceneObject> Roots => new(TopLevel);

    static IEnumerable<SceneObject> ActiveObjects => TopLevel.SelectMany(root => root.Tree()).Where(found => found.ActiveInScene);

    public static SceneObject? Find(string name) => ActiveObjects.FirstOrDefault(found => found.Name == name);

    public static SceneObject? FindTag(string tag) => ActiveObjects.FirstOrDefault(found => found.Tag == tag);

    /// <summary>The components of a type on active objects. It searches the whole scene, so don't call it every step.</summary>
    public static List<T> All<T>() where T : class
    {
        var found = new List<T>();
        foreach (var root in TopLevel)
            root.GetAllBelow(found);
        found.RemoveAll(static match => match is Component { Owner.ActiveInScene: false });
        return found;
    }

    internal static void Replace(string name, SceneObject[] roots)
    {
        Clear(survivorsToo: false);
        Name = name;
        Time.BeginScene();
        foreach (var root in roots)
            root.Enter(null);
        SceneObject.Refresh(roots);
    }

    internal static void Clear(bool survivorsToo)
    {
        // Destroyed hooks may create new objects.
        while (TopLevel.FindAll(root => survivorsToo || !root.Survives) is { Count: > 0 } leaving)
        {
            foreach (var root in leaving)
                root.DestroyNow();
        }
    }

    internal static void DestroyLater(SceneObject target, float seconds) => pendingObjects.Add((target, Time.Now + seconds));

    internal static void DestroyLater(Component target) => pendingComponents.Add(target);

    internal static void RemoveDestroyed()
    {
        for (int i = 0; i < pendingComponents.Count; i++)
            pendingComponents[i].DestroyNow();
        pendingComponents.Clear();
        for (int i = 0; i < pendingObjects.Count; i++)
            if (pendingObjects[i].At <= Time.Now) pendingObjects[i].Target.DestroyNow();
        pendingObjects.RemoveAll(static pending => pending.Target.IsDestroyed);
    }
}
