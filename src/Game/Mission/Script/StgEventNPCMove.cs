namespace Linxi.Game;

/// <summary>Places a person whom zombies attack, and who may walk to two targets.</summary>
public sealed class StgEventNPCMove(ScriptNode node) : StgEventPlacing(StgEventType.NPCMove, node)
{
    public readonly Vector3 targetPosition = node["T"].Vector;
    public readonly Vector3 targetPosition2 = node.Optional("T2")?.Vector ?? new Vector3(10, 0, 0);
}
