namespace Linxi.Game;

/// <summary>A wanderer that runs once it has noticed the hero.</summary>
public sealed class ZombieWanderFast : ZombieWander
{
    protected override bool LeansIntoBends => true;

    protected override void SetProp()
    {
        base.SetProp();
        desireSpeed = RunningPace();
    }
}
