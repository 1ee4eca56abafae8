namespace Linxi.Host;

/// <summary>A node of the scene graph, with a transform, children and components.</summary>
public sealed partial class SceneObject
{
    readonly List<SceneObject> children = [];
    readonly List<Component> components = [];
    bool active = true;

    /// <summary>Makes an active, empty object at its parent's origin, or at the top of the scene.</summary>
    public SceneObject(string name, SceneObject? parent = null) : this(name, parent, inScene: true) { }

    internal SceneObject(string name, SceneObject? parent, bool inScene)
    {
        Name = name;
        Parent = parent;
        Layer = parent?.Layer ?? 0;
        InScene = parent?.InScene ?? inScene;
        ActiveInScene = parent?.ActiveInScene ?? inScene;
        Siblings?.Add(this);
    }

    public string Name { get; set; }
    public string Tag { get; set; } = "";
    public int Layer { get; set; }
    public SceneObject? Parent { get; private set; }
    public SceneObject Root => Parent?.Root ?? this;
    public ReadOnlyList<SceneObject> Children => new(children);
    public ReadOnlyList<Component> Components => new(components);
    public string Path => Parent == null ? Name : $"{Parent.Path}/{Name}";
    public bool IsDestroyed { get; private set; }

    /// <summary>Whether the object is in a scene, active itself and below active parents only.</summary>
    public bool ActiveInScene { get; private set; }

    public bool Active
    {
        get => active;
        set
        {
            if (active == value) return;
            active = value;
            Refresh(this);
        }
    }

    internal bool InScene { get; private set; }
    internal bool Survives { get; private set; }

    List<SceneObject>? Siblings => Parent?.children ?? (InScene ? Scene.TopLevel : null);

    public T Add<T>() where T : Component, new() => Add(new T());

    /// <summary>Adds a component whose fields are already set, so that its first hooks see them.</summary>
    public T Add<T>(T component) where T : Component
    {
        component.Owner = this;
        components.Add(component);
        component.Create();
        component.Refresh();
        return component;
    }

    public Component Add(Type type) => Add((Component)Activator.CreateInstance(type)!);

    public void SetParent(SceneObject? parent, bool keepWorldPose)
    {
        if (parent == Parent || IsDestroyed) return;
        if (parent != null && parent.IsAtOrBelow(this)) throw new ArgumentException($"{Path} cannot be its own descendant");
        var (position, rotation, scale) = (Position, Rotation, WorldScale);
        Siblings?.Remove(this);
        Parent = parent;
        Siblings?.Add(this);
        InvalidateWorld();
        if (keepWorldPose) SetWorldPose(position, rotation, scale);
        Refresh(this);
    }

    public bool IsAtOrBelow(SceneObject other) => this == other || Parent != null && Parent.IsAtOrBelow(other);

    /// <summary>Puts this object and everything below it on a layer.</summary>
    public void SetLayerBelow(int layer)
    {
        Layer = layer;
        foreach (var child in children)
            child.SetLayerBelow(layer);
    }

    /// <summary>Keeps this object and its descendants when another scene is loaded.</summary>
    public void Survive()
    {
        SetParent(null, keepWorldPose: true);
        Survives = true;
    }

    /// <summary>Instantiates a copy of the whole tree, positioned before any of its hooks runs.</summary>
    public SceneObject Copy(SceneObject? parent = null, Vector3? position = null, Quaternion? rotation = null)
    {
        var copy = Copier.Copy(this);
        copy.Enter(parent);
        if (position is { } worldPosition) copy.Position = worldPosition;
        if (rotation is { } worldRotation) copy.Rotation = worldRotation;
        Refresh(copy);
        return copy;
    }

    /// <summary>Destroys the object at the end of the step in which this much game time has passed.</summary>
    public void Destroy(float seconds = 0) => Scene.DestroyLater(this, seconds);

    public void DestroyNow()
    {
        if (IsDestroyed) return;
        // First, as a Disabled hook may still take something away from below it.
        Active = false;
        using var doomed = Scratch<Component>.Borrow();
        GetAllBelow(doomed.Items);
        foreach (var component in doomed.Items)
            component.End();
        Siblings?.Remove(this);
        MarkDestroyed();
    }

    /// <summary>Runs <c>Moved</c> on the components; called by whatever animates this object.</summary>
    internal void RaiseMoved()
    {
        for (int i = 0; i < components.Count; i++)
            components[i].Call(Hook.Moved);
    }

    internal void Remove(Component component) => components.Remove(component);

    /// <summary>Attaches a tree that was built outside of the scene, without running a hook.</summary>
    internal void Enter(SceneObject? parent)
    {
        Siblings?.Remove(this);
        Parent = parent;
        MarkInScene(parent?.InScene ?? true);
        Siblings?.Add(this);
        InvalidateWorld();
    }

    /// <summary>Runs the hooks due after a change of activity or parent: all Created ones, then Enabled and Disabled.</summary>
    internal static void Refresh(params ReadOnlySpan<SceneObject> trees)
    {
        using var affected = Scratch<Component>.Borrow();
        foreach (var tree in trees)
            tree.PropagateActive(affected.Items);
        foreach (var component in affected.Items)
            component.Create();
        foreach (var component in affected.Items)
            component.Refresh();
    }

    void PropagateActive(List<Component> affected)
    {
        bool activeInScene = active && !IsDestroyed && (Parent?.ActiveInScene ?? InScene);
        if (activeInScene == ActiveInScene) return;
        ActiveInScene = activeInScene;
        affected.AddRange(components);
        foreach (var child in children)
            child.PropagateActive(affected);
    }

    void MarkInScene(bool inScene)
    {
        InScene = inScene;
        foreach (var child in children)
            child.MarkInScene(inScene);
    }

    void MarkDestroyed()
    {
        IsDestroyed = true;
        foreach (var child in children)
            child.MarkDestroyed();
    }

    public override string ToString() => Path;
}
