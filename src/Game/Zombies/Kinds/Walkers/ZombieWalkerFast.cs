namespace Linxi.Game;

/// <summary>A walker that runs.</summary>
public class ZombieWalkerFast : ZombieWalkerSlow
{
    protected override bool LeansIntoBends => true;

    protected override void SetProp()
    {
        base.SetProp();
        desireSpeed = RunningPace();
    }
}
