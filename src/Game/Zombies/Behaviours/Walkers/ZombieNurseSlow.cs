namespace Linxi.Game;

/// <summary>A walker with the twitching animations of the nurses.</summary>
public sealed class ZombieNurseSlow : ZombieWalkerSlow
{
    protected override string StateMachine => "CommonNurse1";
}
