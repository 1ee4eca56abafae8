namespace Linxi.Game;

/// <summary>Removes what zombies attack instead of the hero, within a distance of a point.</summary>
public sealed class ZombieTargetRemoveNode : LogicNode
{
    public Vector3 triggerPosition;
    public float range;

    protected override void OnUpdateStart()
    {
        foreach (var target in Scene.All<ZombieTarget>())
            if (Vector3.Distance(target.Owner.Position, triggerPosition) <= range) target.Remove();
        DoFinish();
    }
}
