namespace Linxi.Game;

/// <summary>A runner with the twitching animations of the nurses.</summary>
public sealed class ZombieNurseFast : ZombieWalkerFast
{
    public override string StateMachine => "CommonNurse1";
}
