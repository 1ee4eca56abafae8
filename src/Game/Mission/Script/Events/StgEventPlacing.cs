using System.Xml.Linq;

namespace Linxi.Game;

/// <summary>The base of events that spawn an instance of a template "Item/…".</summary>
public abstract class StgEventPlacing(StgEventType type, ScriptNode node) : StgEventAbs(type)
{
    public readonly Vector3 position = node["P"].Vector;
    public readonly Vector3 eulerAngles = node["A"].Vector;
    public readonly string name = node["N"].Text;

    /// <summary>The parameters of the level object.</summary>
    public readonly string behaviour = node["B"].Text;

    public string TemplatePath => "Item/" + name;

    protected override XElement[] Data =>
    [
        ScriptNode.Of("P", position), ScriptNode.Of("A", eulerAngles), ScriptNode.Of("N", name),
        ScriptNode.Of("B", behaviour),
    ];
}
