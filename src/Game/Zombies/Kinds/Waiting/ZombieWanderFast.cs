namespace Linxi.Game;

/// <summary>A wanderer that runs once it has noticed the hero.</summary>
public sealed class ZombieWanderFast : ZombieWander
{
    protected override void SetProp()
    {
        base.SetProp();
        desireSpeed = RunningPace();
    }

    protected override void ProcessMove()
    {
        base.ProcessMove();
        TurnTowardsPath();
    }
}
