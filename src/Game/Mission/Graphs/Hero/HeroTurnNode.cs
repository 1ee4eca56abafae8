namespace Linxi.Game;

/// <summary>Turns the view to a point, and finishes halfway.</summary>
public abstract class HeroTurnNode : LogicNode
{
    const float FinishSeconds = 0.25f;

    /// <summary>The point to look at, or null if there is none.</summary>
    protected abstract Vector3? Target { get; }

    protected override void OnUpdateStart()
    {
        if (Target is { } target) Rig.TurnTowards(target - Rig.mainCameraTrans.Position);
        else DoFinish();
    }

    protected override void OnUpdate()
    {
        if (timer > FinishSeconds) DoFinish();
    }
}
