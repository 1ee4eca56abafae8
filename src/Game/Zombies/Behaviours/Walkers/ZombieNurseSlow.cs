namespace Linxi.Game;

/// <summary>A walker with the twitching animations of the nurses.</summary>
public sealed class ZombieNurseSlow : ZombieWalkerSlow
{
    public override string StateMachine => "CommonNurse1";
}
