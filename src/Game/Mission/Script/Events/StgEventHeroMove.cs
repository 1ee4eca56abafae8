using System.Xml.Linq;

namespace Linxi.Game;

/// <summary>Walks the hero to a point on the navigation mesh.</summary>
public sealed class StgEventHeroMove(ScriptNode node) : StgEventAbs(StgEventType.HeroMove)
{
    public readonly Vector3 position = node["P"].Vector;

    /// <summary>Whether the hero's arrival wakes the idle zombies near him.</summary>
    public readonly bool notifyZombie = node.Optional("N")?.Bool ?? true;

    /// <summary>The point that the hero looks at on arrival; ignored near the origin.</summary>
    public readonly Vector3 target = node.Optional("T")?.Vector ?? Vector3.Zero;

    /// <summary>Whether the camera looks backwards during the walk.</summary>
    public readonly bool isBack = node.Optional("B")?.Bool ?? false;

    public readonly bool isRun = node.Optional("R")?.Bool ?? false;

    /// <summary>Whether the camera turns into the walking direction.</summary>
    public readonly bool isChangeRot = node.Optional("C")?.Bool ?? true;

    public readonly float speed = node.Optional("S")?.FloatOrNull ?? 10;

    protected override XElement[] Data =>
    [
        ScriptNode.Of("P", position), ScriptNode.Of("N", notifyZombie), ScriptNode.Of("T", target),
        ScriptNode.Of("B", isBack), ScriptNode.Of("R", isRun), ScriptNode.Of("S", speed),
        ScriptNode.Of("C", isChangeRot),
    ];
}
