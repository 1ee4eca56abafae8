namespace Linxi.Game;

/// <summary>Walks the hero to a point of the walkable surface.</summary>
public sealed class StgEventHeroMove(ScriptNode node) : StgEventAbs(StgEventType.HeroMove)
{
    public readonly Vector3 position = node["P"].Vector;

    /// <summary>Whether his arrival wakes the idle zombies near him.</summary>
    public readonly bool notifyZombie = node.Optional("N")?.Flag ?? true;

    /// <summary>What he looks at on arrival, seen from the foot of the destination; near the origin it means nothing.</summary>
    public readonly Vector3 target = node.Optional("T")?.Vector ?? Vector3.Zero;

    /// <summary>He looks back along the way.</summary>
    public readonly bool isBack = node.Optional("B")?.Flag ?? false;

    public readonly bool isRun = node.Optional("R")?.Flag ?? false;

    /// <summary>The view swings round into the walking direction.</summary>
    public readonly bool isChangeRot = node.Optional("C")?.Flag ?? true;

    public readonly float speed = node.Optional("S")?.NumberOrNull ?? 10;
}
