using System.Xml;
using System.Xml.Linq;

namespace Linxi.Game;

/// <summary>An element of a stage script, and the ways in which scripts write their values.</summary>
public readonly struct ScriptNode(XElement element)
{
    public string Text => element.Value;
    public bool Flag => Text == "1";
    public int Whole => int.TryParse(Text, out int number) ? number : throw Expected($"a whole number in {element.Name}");
    public float Number => NumberOrNull ?? throw Expected($"a number in {element.Name}");
    public Vector3 Vector => CommonTools.StringToVector3(Text);
    public IEnumerable<ScriptNode> Children => element.Elements().Select(child => new ScriptNode(child));

    public float? NumberOrNull => Values.NumberOrNull(Text);

    /// <summary>The kind of an event.</summary>
    public int Type =>
        int.TryParse(element.Attribute("Type")?.Value, out int type) ? type : throw Expected("a whole number as Type");

    /// <summary>A child that has to be there.</summary>
    public ScriptNode this[string name] => Optional(name) ?? throw Expected($"{name} inside {element.Name}");

    public ScriptNode? Optional(string name) => element.Element(name) is { } child ? new ScriptNode(child) : null;

    public XmlException Expected(string what)
    {
        IXmlLineInfo place = element;
        return new XmlException($"Expected {what}.", null, place.LineNumber, place.LinePosition);
    }
}
