namespace Linxi.Game;

/// <summary>A runner with the animations of the fat build.</summary>
public sealed class ZombieFatFast : ZombieWalkerFast
{
    protected override string StateMachine => "CommonFat1";
}
