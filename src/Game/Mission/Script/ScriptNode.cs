/*
 * Wraps one element of a script and converts its text on each access. The indexer and the number
 * properties throw an XmlException that names what was expected, while Optional and FloatOrNull
 * return null, so that callers can supply a default with ??.
 */
using System.Xml;
using System.Xml.Linq;

namespace Linxi.Game;

/// <summary>An XML element of a stage script, with typed access to its value.</summary>
public readonly struct ScriptNode(XElement element)
{
    public string Text => element.Value;
    /// <summary>
    /// Text other than exactly "1", even "true", reads as false without an error.
    /// </summary>
    public bool Bool => Text == "1";
    public int Int => int.TryParse(Text, out int number) ? number : throw Expected($"a whole number in {element.Name}");
    public float Float => FloatOrNull ?? throw Expected($"a number in {element.Name}");
    public Vector3 Vector => CommonTools.StringToVector3(Text);
    public IEnumerable<ScriptNode> Children => element.Elements().Select(child => new ScriptNode(child));

    public float? FloatOrNull => Values.NumberOrNull(Text);

    /// <summary>The event type, from an attribute.</summary>
    public int Type =>
        int.TryParse(element.Attribute("Type")?.Value, out int type) ? type : throw Expected("a whole number as Type");

    /// <summary>A required child.</summary>
    public ScriptNode this[string name] => Optional(name) ?? throw Expected($"{name} inside {element.Name}");

    /// <summary>
    /// Only the first child of that name counts.
    /// </summary>
    public ScriptNode? Optional(string name) => element.Element(name) is { } child ? new ScriptNode(child) : null;

    /// <summary>Creates an element that reads as the given value.</summary>
    public static XElement Of(string name, object value) => new(name, value switch
    {
        bool flag => flag ? "1" : "0",
        Enum choice => choice.ToString("D"),
        Vector3 vector => CommonTools.Vector3ToString(vector),
        _ => value,
    });

    public XmlException Expected(string what)
    {
        // The line info is reached through the interface; it is 0, 0 if the document was parsed
        // without it.
        IXmlLineInfo position = element;
        return new XmlException($"Expected {what}.", null, position.LineNumber, position.LinePosition);
    }
}
