namespace Linxi.Game;

/// <summary>A wanderer that runs when it chases the hero.</summary>
public sealed class ZombieWanderFast : ZombieWander
{
    protected override bool SteersIntoTurns => true;

    protected override void SetProp()
    {
        base.SetProp();
        desireSpeed = RandomRunSpeed();
    }
}
