namespace Linxi.Game;

/// <summary>A walker that runs.</summary>
public class ZombieWalkerFast : ZombieWalkerSlow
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
