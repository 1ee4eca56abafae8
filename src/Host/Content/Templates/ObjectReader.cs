/*
 * Builds a tree of objects from one XML file, with one reader for each file. Make creates an
 * object or copies a template, Change applies an element to it, and ReadInside and ReadComponent
 * go down through the content, calling Change again for nested objects. What needs the complete
 * tree is only collected on the way: references, validation and a missing template. Finish has to
 * run last to settle these. The set of things declared by this file decides throughout whether an
 * element changes something inherited or adds something new.
 */
using System.Xml.Linq;

namespace Linxi.Host;

/// <summary>
/// Reads templates, scenes and screens from XML. An object element contains its components, named by their class; child
/// objects; components with a name, short for a child that carries them; and "At" elements, which override something
/// further down that comes from a template or a model.
/// </summary>
sealed class ObjectReader
{
    const string ObjectElement = "Object", AtElement = "At";
    /// <summary>
    /// On a component that carries an object these belong to the object: in an element such as
    /// Light with a name, "scale" scales the object and never reaches the component. A component
    /// without a name gets all its attributes itself.
    /// </summary>
    internal static readonly string[] ObjectAttributes =
        ["name", "template", "tag", "layer", "active", "position", "rotation", "scale", "anchor"];

    readonly ContentFile file;
    readonly References references;
    /// <summary>
    /// Objects and components that elements of this file created, and components that they changed.
    /// Whatever is in the tree but not in here came from a template or was built by a component,
    /// and can be overridden.
    /// </summary>
    readonly HashSet<object> declaredHere = [];
    readonly List<(IValidatable Component, XElement Element)> validated = [];
    /// <summary>
    /// Remembered instead of thrown at once, so that the rest of the file is still read and its
    /// other mistakes are reported.
    /// </summary>
    string? missingTemplate;

    ObjectReader(ContentFile file)
    {
        this.file = file;
        references = new References(file);
    }

    public static SceneObject ReadTemplate(ContentFile file)
    {
        var reader = new ObjectReader(file);
        var element = StyleSheet.Apply(file.ReadXml(), file);
        if (element.Name != ObjectElement && ComponentClasses.Named(element.Name.LocalName) == null)
            throw new FormatException("an object or a component");
        var root = reader.Make(element, null);
        // Set before Change, so that a "name" attribute on the root wins over the file name.
        root.Name = file.Name;
        reader.Change(root, element);
        return reader.Finish(root);
    }

    public static SceneObject[] ReadScene(ContentFile file)
    {
        var reader = new ObjectReader(file);
        var element = StyleSheet.Apply(file.ReadXml(), file);
        if (element.Name != Scenes.RootElement) throw new FormatException($"a {Scenes.RootElement} element");
        // A temporary parent lets the top of a scene be read like the inside of any object; only
        // its children are returned.
        var holder = new SceneObject("", null, inScene: false);
        reader.ReadInside(holder, element);
        if (holder.Components.Count > 0) file.Report(element, "a component at the top of a scene needs a name");
        return [.. reader.Finish(holder).Children];
    }

    SceneObject Finish(SceneObject root)
    {
        // References come before validation, because a ValidationError may depend on fields that
        // are null until they are bound.
        references.Bind(root);
        foreach (var (component, element) in validated)
            if (component.ValidationError is { } mistake) file.Report(element, mistake);
        if (missingTemplate != null) throw new UnreadableFile(missingTemplate + Template.Extensions[0]);
        // Layer 0 counts as not set and takes the parent's layer: under a parent on layer 3, a
        // child on 0 moves to 3. For this to reach grandchildren, Tree has to give parents before
        // their children.
        foreach (var unset in root.Tree().Where(found => found.Layer == 0))
            unset.Layer = unset.Parent?.Layer ?? 0;
        return root;
    }

    SceneObject Make(XElement element, SceneObject? parent)
    {
        SceneObject? made = null;
        if (element.Attribute("template") is { } path)
        {
            // When the copy fails, made stays null and an empty object takes its place below, so
            // that the inner elements still have a target.
            file.Try(path, () => made = Copier.Copy(Values.Parse<Template>(path.Value, file).Root));
            if (made == null) missingTemplate = path.Value;
            if (parent != null) made?.Enter(parent);
        }
        made ??= new SceneObject(element.Name.LocalName, parent, inScene: false);
        declaredHere.Add(made);
        return made;
    }

    void Change(SceneObject target, XElement element)
    {
        // Attributes that the object doesn't know are mistakes on Object and At elements, but on a
        // component element they are left to ReadComponent.
        bool carriesComponent = element.Name != ObjectElement && element.Name != AtElement;
        foreach (var attribute in element.Attributes())
        {
            string name = attribute.Name.LocalName;
            if (ObjectAttributes.Contains(name)) file.Try(attribute, () => Set(target, attribute));
            else if (!carriesComponent)
                file.Report(attribute, $"an object has no \"{name}\"{Spelling.Hint(name, ObjectAttributes)}");
        }
        if (carriesComponent) ReadComponent(target, element, except: ObjectAttributes);
        ReadInside(target, element);
    }

    /// <summary>
    /// "template" has no case here because Make has already used it.
    /// </summary>
    static void Set(SceneObject target, XAttribute attribute)
    {
        string text = attribute.Value;
        switch (attribute.Name.LocalName)
        {
            // In an At element the name says what to look for, so it must not rename the object
            // found.
            case "name" when attribute.Parent!.Name != AtElement: target.Name = text; break;
            case "tag": target.Tag = text; break;
            case "layer": target.Layer = Layers.Named(text); break;
            case "active": target.Active = Values.Parse<bool>(text); break;
            case "position": target.LocalPosition = Values.Parse<Vector3>(text); break;
            case "rotation": target.LocalEuler = Values.Parse<Vector3>(text); break;
            case "scale": target.LocalScale = Values.Scale(text); break;
            case "anchor": target.GetOrAdd<Anchor>().To = Placement.Parse(text); break;
        }
    }

    void ReadInside(SceneObject target, XElement element)
    {
        foreach (var inner in element.Elements())
        {
            string? name = inner.Attribute("name")?.Value;
            if (inner.Name == AtElement)
            {
                // If several objects match, only the first is changed.
                if (References.Named(target, name ?? "").FirstOrDefault() is { } found) Change(found, inner);
                else file.Report(inner, $"nothing here is called \"{name}\"{References.Hint(target, name ?? "")}");
            }
            else if (inner.Name == ObjectElement || name != null)
            {
                // If the template brought a child "door", an element named "door" changes that
                // child. Children created by this file are passed over, so two new elements with
                // the same name make two objects.
                var inherited = target.Children.FirstOrDefault(child => child.Name == name && !declaredHere.Contains(child));
                Change(inherited ?? Make(inner, target), inner);
            }
            else
            {
                ReadComponent(target, inner, except: []);
                if (inner.HasElements) file.Report(inner, $"{inner.Name} needs a name to have something inside it");
            }
        }
    }

    void ReadComponent(SceneObject target, XElement element, string[] except)
    {
        string className = element.Name.LocalName;
        if (ComponentClasses.Named(className) is not { } type)
        {
            file.Report(element, $"there is no component {className}{Spelling.Hint(className, ComponentClasses.Names)}");
            return;
        }
        // The first element of a class changes the inherited component of exactly that class and
        // keeps its other settings. It then counts as declared, so a second element of the class
        // adds another component.
        var component = target.Components.FirstOrDefault(known => known.GetType() == type && !declaredHere.Contains(known))
            ?? target.Add(type);
        declaredHere.Add(component);
        references.Expect(component, element);

        // Settings come before BuildChildren and PreloadGraphics, which work from them. References
        // are still unbound at that point, so neither call can rely on those fields.
        foreach (var attribute in element.Attributes().Where(attribute => !except.Contains(attribute.Name.LocalName)))
            file.Try(attribute, () => Set(component, attribute));
        (component as IBuildsChildren)?.BuildChildren();
        (component as IPreloadsGraphics)?.PreloadGraphics();
        // Only queued here; Finish asks for the mistake once references are bound.
        if (component is IValidatable rules) validated.Add((rules, element));
    }

    void Set(Component component, XAttribute attribute)
    {
        // "on" is handled for every component alike and is taken before the settings are searched.
        if (attribute.Name == "on") component.On = Values.Parse<bool>(attribute.Value);
        else if (file.SettingFor(component, attribute) is not { } setting) return;
        else if (References.IsBoundLate(setting.Type)) references.Add(component, setting, attribute);
        else setting.Set(component, Values.Parse(setting.Type, attribute.Value, file));
    }
}
