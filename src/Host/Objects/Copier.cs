using System.Collections;

namespace Linxi.Host;

/// <summary>Deep-copies a tree of objects outside of any scene. References within the original point into the copy.</summary>
sealed class Copier
{
    readonly Dictionary<object, object> clones = new(ReferenceEqualityComparer.Instance);
    readonly List<(Component Original, Component Clone)> components = [];

    public static SceneObject Copy(SceneObject original)
    {
        var copier = new Copier();
        var copy = copier.CopyTree(original, null);
        foreach (var (component, clone) in copier.components)
            copier.CopySettings(component, clone);
        return copy;
    }

    SceneObject CopyTree(SceneObject original, SceneObject? parent)
    {
        var copy = new SceneObject(original.Name, parent, inScene: false)
        {
            Tag = original.Tag,
            Layer = original.Layer,
            Active = original.Active,
            LocalPosition = original.LocalPosition,
            LocalRotation = original.LocalRotation,
            LocalScale = original.LocalScale,
        };
        clones[original] = copy;
        foreach (var component in original.Components)
        {
            var clone = copy.Add(component.GetType());
            clones[component] = clone;
            components.Add((component, clone));
        }
        foreach (var child in original.Children)
            CopyTree(child, copy);
        return copy;
    }

    void CopySettings(Component original, Component clone)
    {
        clone.On = original.On;
        foreach (var setting in ClassInfo.Of(original.GetType()).Settings)
        {
            // Callbacks and helper objects belong to the component that made them.
            if (Values.IsData(setting.Type)) setting.Set(clone, Translate(setting.Get(original)));
        }
    }

    object? Translate(object? value) => value switch
    {
        SceneObject or Component => clones.GetValueOrDefault(value, value),
        IList list when Values.ItemType(list.GetType()) != null =>
            Values.MakeList(list.GetType(), [.. list.Cast<object?>().Select(Translate)]),
        _ => value,
    };
}
