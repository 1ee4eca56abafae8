namespace Linxi.Game;

/// <summary>An item to carry between two points. Scripts may hold it, but no dealer plays it.</summary>
public sealed class StgEventNPCDeliver(ScriptNode node) : StgEventAbs(StgEventType.NPCDeliver)
{
    public readonly Vector3 dest = node["DP"].Vector;
    public readonly Vector3 src = node["SP"].Vector;
    public readonly string itemName = node["IN"].Text;
}
