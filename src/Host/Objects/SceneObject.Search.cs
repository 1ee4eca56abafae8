namespace Linxi.Host;

// The searches include inactive objects. Those downwards begin with the object itself and go depth first.
public sealed partial class SceneObject
{
    public SceneObject? Child(string name)
    {
        foreach (var child in children)
            if (child.Name == name) return child;
        return null;
    }

    public SceneObject? Find(string name) => First(name, static (found, name) => found.Name == name);

    public SceneObject? FindTag(string tag) => First(tag, static (found, tag) => found.Tag == tag);

    public List<SceneObject> FindAll(string name) => [.. Tree().Where(found => found.Name == name)];

    /// <summary>This object and all below it.</summary>
    public IEnumerable<SceneObject> Tree() => children.SelectMany(child => child.Tree()).Prepend(this);

    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T found) return found;
        return null;
    }

    /// <summary>The component of a type, on which the caller depends. Throws if there is none.</summary>
    public T Require<T>() where T : class => Get<T>() ?? throw new InvalidOperationException($"{Path} needs a {typeof(T).Name}");

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    public T? GetAbove<T>() where T : class => Get<T>() ?? Parent?.GetAbove<T>();

    public T? GetBelow<T>() where T : class => First(0, static (found, _) => found.Get<T>() != null)?.Get<T>();

    /// <summary>The components of a type on and below this object. They are added to the given list, if there is one.</summary>
    public List<T> GetAllBelow<T>(List<T>? found = null) where T : class
    {
        found ??= [];
        foreach (var component in components)
            if (component is T match) found.Add(match);
        foreach (var child in children)
            child.GetAllBelow(found);
        return found;
    }

    /// <summary>Calls the public method of that name on every component of this object.</summary>
    public void Send(string name, object? argument = null, bool required = false) =>
        Messages.Send(this, name, argument, required);

    SceneObject? First<TKey>(TKey key, Func<SceneObject, TKey, bool> matches)
    {
        if (matches(this, key)) return this;
        foreach (var child in children)
            if (child.First(key, matches) is { } found) return found;
        return null;
    }
}
