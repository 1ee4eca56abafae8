using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Linxi.Host;

/// <summary>
/// Names colours, spacing and classes for all layouts. A layout writes $name for a value,
/// and class="name" for a set of attributes, which the element's own override.
/// </summary>
public sealed partial class StyleSheet : IAsset<StyleSheet>
{
    const string ClassAttribute = "class";

    readonly Dictionary<string, string> values = [];
    readonly Dictionary<string, XElement> classes = [];

    public static string[] Extensions { get; } = [".style"];

    static StyleSheet Current => field ??= Assets.Get<StyleSheet>("Interface") ?? new();

    [GeneratedRegex(@"\$([a-z][A-Za-z]*)")]
    private static partial Regex ValueName { get; }

    public static StyleSheet Read(ContentFile file)
    {
        var sheet = new StyleSheet();
        foreach (var element in file.ReadXml("Style").Elements())
        {
            string name = element.Attribute("name")?.Value ?? "";
            element.Attribute("name")?.Remove();
            sheet.Expand(element, file);
            if (element.Name == "Value") sheet.values[name] = element.Attribute("is")?.Value ?? "";
            else if (element.Name == "Class") sheet.classes[name] = element;
            else file.Report(element, "expected Value or Class");
        }
        return sheet;
    }

    /// <summary>The markup tag for one of its colours in a label's text.</summary>
    public static string Tag(string color) => $"[{Current.Value(color)[1..7]}]";

    internal static XElement Apply(XElement root, ContentFile file)
    {
        foreach (var element in root.DescendantsAndSelf())
            Current.Expand(element, file);
        return root;
    }

    void Expand(XElement element, ContentFile file)
    {
        foreach (var attribute in element.Attributes().Where(attribute => attribute.Value.Contains('$')))
            if (!HasVariables(element)) file.Try(attribute, () => attribute.Value = WithValues(attribute.Value));

        if (element.Attribute(ClassAttribute) is not { } className) return;
        file.Try(className, () =>
        {
            var own = element.Attributes().Where(attribute => attribute != className).ToList();
            var inherited = Class(className.Value).Attributes()
                .Where(attribute => element.Attribute(attribute.Name) == null).ToList();
            element.RemoveAttributes();
            element.Add(inherited, own);
        });
        element.Attribute(ClassAttribute)?.Remove();
    }

    static bool HasVariables(XElement element) =>
        ComponentClasses.Named(element.Name.LocalName)?.IsAssignableTo(typeof(IHasVariables)) == true;

    string WithValues(string text) => ValueName.Replace(text, match => Value(match.Groups[1].Value));

    string Value(string name) => values.GetValueOrDefault(name)
        ?? throw new FormatException($"a value of the style sheet{Spelling.Hint(name, values.Keys)}");

    XElement Class(string name) => classes.GetValueOrDefault(name)
        ?? throw new FormatException($"a class of the style sheet{Spelling.Hint(name, classes.Keys)}");
}
