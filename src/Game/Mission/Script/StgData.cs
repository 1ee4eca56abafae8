namespace Linxi.Game;

/// <summary>A parsed stage script: its head with the goal and the level, and its events in order.</summary>
public sealed class StgData(StgDataHead dataHead, List<StgEventAbs> evtList)
{
    public readonly StgDataHead dataHead = dataHead;
    public readonly List<StgEventAbs> evtList = evtList;
}
