using System.Collections;

namespace Linxi.Host;

/// <summary>Copies a tree of objects outside of any scene. References into the original point into the copy.</summary>
sealed class Copier
{
    readonly Dictionary<object, object> twins = new(ReferenceEqualityComparer.Instance);
    readonly List<(Component Original, Component Twin)> components = [];

    public static SceneObject Copy(SceneObject original)
    {
        var copier = new Copier();
        var copy = copier.CopyTree(original, null);
        foreach (var (component, twin) in copier.components)
            copier.CopySettings(component, twin);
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
        twins[original] = copy;
        foreach (var component in original.Components)
        {
            var twin = copy.Add(component.GetType());
            twins[component] = twin;
            components.Add((component, twin));
        }
        foreach (var child in original.Children)
            CopyTree(child, copy);
        return copy;
    }

    void CopySettings(Component original, Component twin)
    {
        twin.On = original.On;
        foreach (var setting in ClassInfo.Of(original.GetType()).Settings)
        {
            // Callbacks and helper objects belong to the component that made them.
            if (Values.IsData(setting.Type)) setting.Set(twin, Translate(setting.Get(original)));
        }
    }

    object? Translate(object? value) => value switch
    {
        SceneObject or Component => twins.GetValueOrDefault(value, value),
        IList list when Values.ItemType(list.GetType()) != null =>
            Values.MakeList(list.GetType(), [.. list.Cast<object?>().Select(Translate)]),
        _ => value,
    };
}
