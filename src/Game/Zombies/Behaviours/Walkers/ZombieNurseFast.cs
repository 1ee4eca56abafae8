namespace Linxi.Game;

/// <summary>A runner with the twitching animations of the nurses.</summary>
public sealed class ZombieNurseFast : ZombieWalkerFast
{
    protected override string StateMachine => "CommonNurse1";
}
