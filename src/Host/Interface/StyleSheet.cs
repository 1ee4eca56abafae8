/*
 * Reads named values and looks from XML into two dictionaries, then uses them to rewrite the
 * attributes of layouts in place. Read runs Expand on each entry before storing it, so an entry
 * can refer to those above it but not to those below. Apply runs the same Expand over a whole
 * layout with the shared Current sheet, which is loaded at first use and then kept.
 */
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Linxi.Host;

/// <summary>
/// The one file that names colours, spacing and looks. Any layout can write $name for a value,
/// and look="name" for a set of attributes, which the element's own override.
/// </summary>
public sealed partial class StyleSheet : IAsset<StyleSheet>
{
    const string LookAttribute = "look";

    readonly Dictionary<string, string> values = [];
    readonly Dictionary<string, XElement> looks = [];

    public static string[] Extensions { get; } = [".style"];

    static StyleSheet Current => field ??= Assets.Get<StyleSheet>("Interface") ?? new();

    [GeneratedRegex(@"\$([a-z][A-Za-z]*)")]
    private static partial Regex ValueName { get; }

    public static StyleSheet Read(ContentFile file)
    {
        var sheet = new StyleSheet();
        foreach (var element in file.ReadXml().Elements())
        {
            // The name comes off before a look is stored, or elements would inherit it as an
            // attribute. Of two entries with one name, the later replaces the earlier.
            string name = element.Attribute("name")?.Value ?? "";
            element.Attribute("name")?.Remove();
            sheet.Expand(element, file);
            if (element.Name == "Value") sheet.values[name] = element.Attribute("is")?.Value ?? "";
            else if (element.Name == "Look") sheet.looks[name] = element;
            else file.Report(element, "expected Value or Look");
        }
        return sheet;
    }

    /// <summary>The tag that starts one of its colours within a label's text.</summary>
    public static string Tag(string color) => $"[{Current.Value(color)[1..7]}]";

    internal static XElement Apply(XElement root, ContentFile file)
    {
        foreach (var element in root.DescendantsAndSelf())
            Current.Expand(element, file);
        return root;
    }

    void Expand(XElement element, ContentFile file)
    {
        // Values go in before the look is read, so look="$name" works too.
        foreach (var attribute in element.Attributes().Where(attribute => attribute.Value.Contains('$')))
            file.Try(attribute, () => attribute.Value = WithValues(attribute.Value));

        if (element.Attribute(LookAttribute) is not { } look) return;
        file.Try(look, () =>
        {
            // Both lists must exist before RemoveAttributes empties the element. The inherited
            // attributes still belong to the look, so Add copies them and the look stays whole for
            // the next element.
            var own = element.Attributes().Where(attribute => attribute != look).ToList();
            var inherited = Look(look.Value).Attributes().Where(attribute => element.Attribute(attribute.Name) == null).ToList();
            element.RemoveAttributes();
            element.Add(inherited, own);
        });
        element.Attribute(LookAttribute)?.Remove();
    }

    /// <summary>
    /// A name ends at the first character that is not a letter: "$gap2" gives the value of gap
    /// followed by 2.
    /// </summary>
    string WithValues(string text) => ValueName.Replace(text, match => Value(match.Groups[1].Value));

    string Value(string name) => values.GetValueOrDefault(name)
        ?? throw new FormatException($"a value of the style sheet{Spelling.Hint(name, values.Keys)}");

    XElement Look(string name) => looks.GetValueOrDefault(name)
        ?? throw new FormatException($"a look of the style sheet{Spelling.Hint(name, looks.Keys)}");
}
