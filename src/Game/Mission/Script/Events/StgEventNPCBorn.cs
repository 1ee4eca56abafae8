using System.Xml.Linq;

namespace Linxi.Game;

/// <summary>Spawns an NPC by type and behaviour. Scripts may contain it, but no dealer executes it.</summary>
public sealed class StgEventNPCBorn(ScriptNode node) : StgEventAbs(StgEventType.NPCBorn)
{
    public readonly Vector3 position = node["P"].Vector;
    public readonly Vector3 eulerAngles = node["A"].Vector;
    public readonly int npcType = node["T"].Int;
    public readonly int behaviour = node["B"].Int;

    protected override XElement[] Data =>
    [
        ScriptNode.Of("P", position), ScriptNode.Of("A", eulerAngles), ScriptNode.Of("T", npcType),
        ScriptNode.Of("B", behaviour),
    ];
}
