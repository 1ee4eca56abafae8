using System.Xml.Linq;

namespace Linxi.Game;

public enum StgEventType
{
    HeroBorn = 0, HeroMove = 1, HeroGet = 2, Conversation = 10, ZombieBorn = 20,
    NPCBorn = 30, NPCMove = 31, NPCDeliver = 32, PrefabBorn = 40, PrefabBornZombie = 42, CameraWander = 50,
}

/// <summary>The base of all stage events. An event of an unknown type is an instance of this class itself.</summary>
public class StgEventAbs(StgEventType type)
{
    public readonly StgEventType type = type;

    /// <summary>Whether the next event waits until this one has finished.</summary>
    public bool isBlock = true;

    /// <summary>Seconds of game time before the event acts.</summary>
    public float delay;

    /// <summary>The zombie waves that the event starts, at once or on demand.</summary>
    public virtual List<StgZombieWave> Waves => [];

    /// <summary>The XML elements that only this type of event has.</summary>
    protected virtual XElement[] Data => [];

    public static StgEventAbs ToStgEvent(ScriptNode node)
    {
        var type = (StgEventType)node.Type;
        StgEventAbs? stgEvent = type switch
        {
            StgEventType.HeroBorn => new StgEventHeroBorn(node),
            StgEventType.HeroMove => new StgEventHeroMove(node),
            StgEventType.HeroGet => new StgEventHeroGet(node),
            StgEventType.Conversation => new StgEventConversation(node),
            StgEventType.ZombieBorn => new StgEventZombieBorn(StgZombieWave.ReadAll(node)),
            StgEventType.NPCBorn => new StgEventNPCBorn(node),
            StgEventType.NPCMove => new StgEventNPCMove(node),
            StgEventType.NPCDeliver => new StgEventNPCDeliver(node),
            StgEventType.PrefabBorn => new StgEventPrefabBorn(node),
            StgEventType.PrefabBornZombie => new StgEventPrefabBornZombie(node),
            _ => null,
        };
        if (stgEvent == null) return new StgEventAbs(type);
        stgEvent.isBlock = node["EB"].Bool;
        stgEvent.delay = node["ED"].Float;
        return stgEvent;
    }

    public XElement ToXmlElement() =>
        new("E", new XAttribute("Type", (int)type), ScriptNode.Of("EB", isBlock), ScriptNode.Of("ED", delay), Data);
}
