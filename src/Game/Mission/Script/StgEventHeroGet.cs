namespace Linxi.Game;

/// <summary>An item for the hero. Scripts may hold it, but no dealer plays it.</summary>
public sealed class StgEventHeroGet(ScriptNode node) : StgEventAbs(StgEventType.HeroGet)
{
    public readonly int code = node["CD"].Whole;
    public readonly int count = node["CT"].Whole;
}
