namespace Linxi.Game;

/// <summary>A person by type and behaviour. Scripts may hold it, but no dealer plays it.</summary>
public sealed class StgEventNPCBorn(ScriptNode node) : StgEventAbs(StgEventType.NPCBorn)
{
    public readonly Vector3 position = node["P"].Vector;
    public readonly Vector3 eulerAngles = node["A"].Vector;
    public readonly int npcType = node["T"].Whole;
    public readonly int behaviour = node["B"].Whole;
}
