using System.Xml.Linq;

namespace Linxi.Game;

/// <summary>Spawns an NPC whom zombies attack, with up to two destinations.</summary>
public sealed class StgEventNPCMove(ScriptNode node) : StgEventPlacing(StgEventType.NPCMove, node)
{
    public readonly Vector3 targetPosition = node["T"].Vector;
    public readonly Vector3 targetPosition2 = node.Optional("T2")?.Vector ?? new Vector3(10, 0, 0);

    protected override XElement[] Data =>
        [.. base.Data, ScriptNode.Of("T", targetPosition), ScriptNode.Of("T2", targetPosition2)];
}
