namespace Linxi.Game;

/// <summary>A runner with the animations of the fat build.</summary>
public sealed class ZombieFatFast : ZombieWalkerFast
{
    public override string StateMachine => "CommonFat1";
}
