namespace Linxi.Game;

/// <summary>Removes what zombies attack instead of the hero, within a distance of a point.</summary>
public sealed class ZombieTargetRemoveNode : LogicNode
{
    public Vector3 triggerPosition;
    public float range;

    /// <summary>Whether they are given up, so that a barricade breaks. Otherwise they are safe.</summary>
    public bool isGivenUp;

    protected override void OnUpdateStart()
    {
        foreach (var target in Scene.All<ZombieTarget>())
        {
            if (Vector3.Distance(target.Owner.Position, triggerPosition) > range) continue;
            if (isGivenUp) target.GiveUp();
            else target.Remove();
        }
        DoFinish();
    }
}
