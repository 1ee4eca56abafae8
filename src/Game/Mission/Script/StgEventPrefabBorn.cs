namespace Linxi.Game;

/// <summary>Spawns a level object.</summary>
public sealed class StgEventPrefabBorn(ScriptNode node) : StgEventPlacing(StgEventType.PrefabBorn, node);
