namespace Linxi.Game;

/// <summary>An event that puts a copy of a template "Item/…" into the level.</summary>
public abstract class StgEventPlacing(StgEventType type, ScriptNode node) : StgEventAbs(type)
{
    public readonly Vector3 position = node["P"].Vector;
    public readonly Vector3 eulerAngles = node["A"].Vector;
    public readonly string name = node["N"].Text;

    /// <summary>The object's parameters, in the format of its class.</summary>
    public readonly string behaviour = node["B"].Text;

    public string TemplatePath => "Item/" + name;
}
