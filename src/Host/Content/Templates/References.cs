/*
 * Binds fields that point to other parts of the same tree, which can't be done while reading
 * because a name may refer to something further down the file. ObjectReader calls Add for each
 * reference written as an attribute and Expect for each component it reads, then Bind once with
 * the finished root. Bind first resolves the written references, then tries to fill reference
 * fields that are still empty with an object named like the field.
 */
using System.Xml.Linq;

namespace Linxi.Host;

/// <summary>Resolves the fields of one file that name objects, components or methods, once all of it has been read.</summary>
sealed class References(ContentFile file)
{
    const string Self = ".";
    readonly List<(Component Component, Setting Setting, XAttribute Attribute)> pending = [];
    readonly List<(Component Component, XElement Element)> components = [];

    public static bool IsReference(Type type) => type == typeof(SceneObject) || type.IsAssignableTo(typeof(Component));

    /// <summary>
    /// A list counts by its items, so an array of components is bound late as well.
    /// </summary>
    public static bool IsBoundLate(Type type) => type == typeof(Operation) || IsReference(Values.ItemType(type) ?? type);

    /// <summary>The objects at or below the given one that a name such as "icon" or "left/icon" can mean.</summary>
    public static IEnumerable<SceneObject> Named(SceneObject scope, string path) => path == Self
        ? [scope]
        : path.Split('/').Aggregate<string, IEnumerable<SceneObject>>(
            [scope], (found, name) => found.SelectMany(parent => parent.FindAll(name)));

    public static string Hint(SceneObject scope, string name) => Spelling.Hint(name, scope.Tree().Select(found => found.Name));

    public void Add(Component component, Setting setting, XAttribute attribute) => pending.Add((component, setting, attribute));

    public void Expect(Component component, XElement element) => components.Add((component, element));

    public void Bind(SceneObject root)
    {
        // The owner is read here rather than on Add; names are searched from it first and from the
        // root second.
        foreach (var (component, setting, attribute) in pending)
            file.Try(attribute, () => setting.Set(component, Resolve(setting.Type, attribute.Value, component.Owner, root)));
        foreach (var (component, element) in components)
        {
            foreach (var setting in ClassInfo.Of(component.GetType()).Settings)
                BindByOwnName(component, setting, element);
        }
    }

    void BindByOwnName(Component component, Setting setting, XElement element)
    {
        // Only single references are bound by name, not lists or operations. A field that already
        // has a value, for instance from a copied template, is kept.
        if (!IsReference(setting.Type) || setting.Get(component) != null) return;
        // A reference that was written but couldn't be resolved is left alone, so no namesake
        // silently replaces it and it isn't reported twice.
        if (pending.Exists(entry => entry.Component == component && entry.Setting == setting)) return;
        // Case is ignored: a field "icon" finds an object called "Icon".
        var namesakes = component.Owner.Tree()
            .Where(found => found.Name.Equals(setting.Name, StringComparison.OrdinalIgnoreCase));
        var target = Pick(namesakes, setting.Type);
        if (target != null) setting.Set(component, target);
        if (target != null || setting.IsOptional) return;
        file.Report(element, $"{element.Name} needs \"{setting.Name}\": expected {Describe(setting.Type)} of that name below it");
    }

    static object Resolve(Type type, string text, SceneObject owner, SceneObject root)
    {
        if (type == typeof(Operation))
        {
            var operation = Operation.Parse(text);
            // The receiver is only looked up to check that one exists; the field gets the
            // operation itself.
            if (operation.Receiver(owner) != null) return operation;
            var known = root.GetAllBelow<Component>().SelectMany(component => ClassInfo.Of(component.GetType()).Operations.Keys);
            string hint = Spelling.Hint(operation.Name, known);
            throw new FormatException($"an operation of a component at or above this object{hint}");
        }
        // Each item is resolved on its own, so one unknown name in "a | b" fails the whole list.
        if (Values.ItemType(type) is { } item)
            return Values.MakeList(type, [.. Values.Items(text).Select(name => Resolve(item, name, owner, root))]);
        // Objects near the owner win over namesakes elsewhere. One that lacks the wanted component
        // is passed over, and the search goes on from the root.
        return Pick(Named(owner, text).Concat(Named(root, text)), type)
            ?? throw new FormatException($"the name of {Describe(type)}{Hint(root, text)}");
    }

    /// <summary>
    /// For a component type, subclasses match too, and the first match in the order of the
    /// candidates is taken.
    /// </summary>
    static object? Pick(IEnumerable<SceneObject> candidates, Type type) => type == typeof(SceneObject)
        ? candidates.FirstOrDefault()
        : candidates.SelectMany(candidate => candidate.Components).FirstOrDefault(type.IsInstanceOfType);

    static string Describe(Type type) => type == typeof(SceneObject) ? "an object" : $"an object with a {type.Name}";
}
