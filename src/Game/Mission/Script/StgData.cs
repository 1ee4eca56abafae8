namespace Linxi.Game;

/// <summary>A stage script as it was read: the goal, the level, and the events in the order of play.</summary>
public sealed class StgData(StgDataHead dataHead, List<StgEventAbs> evtList)
{
    public readonly StgDataHead dataHead = dataHead;
    public readonly List<StgEventAbs> evtList = evtList;
}
