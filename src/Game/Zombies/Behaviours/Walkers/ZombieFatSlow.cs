namespace Linxi.Game;

/// <summary>A walker with the animations of the fat build.</summary>
public sealed class ZombieFatSlow : ZombieWalkerSlow
{
    public override string StateMachine => "CommonFat1";
}
