/*
 * Runs the walker's setup first, then replaces the desired speed with a running one.
 */
namespace Linxi.Game;

/// <summary>A walker that runs.</summary>
public class ZombieWalkerFast : ZombieWalkerSlow
{
    protected override bool SteersIntoTurns => true;

    protected override void SetProp()
    {
        base.SetProp();
        desireSpeed = RandomRunSpeed();
    }
}
