namespace Linxi.Game;

/// <summary>Spawns a level object or starts a logic graph.</summary>
public sealed class StgEventPrefabBorn(ScriptNode node) : StgEventPlacing(StgEventType.PrefabBorn, node)
{
    public LogicRoot? Graph => Assets.Get<Template>(TemplatePath)?.Root.Get<LogicRoot>();

    public override List<StgZombieWave> Waves => Graph?.Waves ?? [];
}
