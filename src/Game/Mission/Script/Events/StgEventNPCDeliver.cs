using System.Xml.Linq;

namespace Linxi.Game;

/// <summary>Has an item carried between two points. Scripts may contain it, but no dealer executes it.</summary>
public sealed class StgEventNPCDeliver(ScriptNode node) : StgEventAbs(StgEventType.NPCDeliver)
{
    public readonly Vector3 dest = node["DP"].Vector;
    public readonly Vector3 src = node["SP"].Vector;
    public readonly string itemName = node["IN"].Text;

    protected override XElement[] Data => [ScriptNode.Of("DP", dest), ScriptNode.Of("SP", src), ScriptNode.Of("IN", itemName)];
}
