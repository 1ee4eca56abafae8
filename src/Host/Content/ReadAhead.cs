using System.Collections;
using System.Xml;

namespace Linxi.Host;

/// <summary>
/// Reads templates over several frames: first other threads decode their models and clips, then they are read one by one.
/// A run that isn't drawn in real time does without.
/// </summary>
public sealed class ReadAhead
{
    readonly HashSet<ContentFile> visited = [];

    // In order of dependency: each template comes after those that it needs.
    readonly List<ContentFile> templates = [];

    /// <summary>A coroutine that reads the templates and scenes at these paths.</summary>
    public static IEnumerator Of(IEnumerable<string> paths) => new ReadAhead().Run(paths);

    IEnumerator Run(IEnumerable<string> paths)
    {
        if (!FrameBudget.IsLimited) yield break;
        foreach (string path in paths)
        {
            if (Assets.Locate<Template>(path) is { } file) Visit(file);
            yield return FrameBudget.Pause();
        }
        while (DecodeCache.IsDecoding)
            yield return null;
        foreach (var file in templates)
        {
            file.As<Template>();
            yield return FrameBudget.Pause();
        }
    }

    void Visit(ContentFile file)
    {
        if (file.Holds<Template>() || !visited.Add(file)) return;
        try
        {
            var root = file.ReadXml();
            foreach (var element in root.DescendantsAndSelf())
            {
                var component = ComponentClasses.Named(element.Name.LocalName) is { } type ? ClassInfo.Of(type) : null;
                foreach (var attribute in element.Attributes())
                {
                    var kind = attribute.Name == "template"
                        ? typeof(Template)
                        : component?.Setting(attribute.Name.LocalName)?.Type;
                    if (kind == typeof(Template) && Assets.Locate<Template>(attribute.Value, file) is { } inner) Visit(inner);
                    else if (kind == typeof(ModelAsset)) ModelAsset.DecodeAhead(attribute.Value, file);
                    else if (kind == typeof(ClipSet)) ClipSet.DecodeAhead(attribute.Value, file);
                }
            }
            if (root.Name != Scenes.RootElement) templates.Add(file);
        }
        catch (Exception error) when (error is IOException or XmlException)
        {
            // It is reported when something needs the template.
        }
    }
}
