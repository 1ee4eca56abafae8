using System.Xml.Linq;

namespace Linxi.Game;

/// <summary>Places the hero.</summary>
public sealed class StgEventHeroBorn(ScriptNode node) : StgEventAbs(StgEventType.HeroBorn)
{
    public readonly Vector3 position = node["P"].Vector;

    /// <summary>x is the camera's pitch, y the hero's yaw.</summary>
    public readonly Vector3 eulerAngles = node["A"].Vector;

    protected override XElement[] Data => [ScriptNode.Of("P", position), ScriptNode.Of("A", eulerAngles)];
}
