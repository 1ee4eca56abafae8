namespace Linxi.Game;

/// <summary>Places a level object.</summary>
public sealed class StgEventPrefabBorn(ScriptNode node) : StgEventPlacing(StgEventType.PrefabBorn, node);
