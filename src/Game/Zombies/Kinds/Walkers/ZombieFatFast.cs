namespace Linxi.Game;

/// <summary>A runner with the waddle of a fat man.</summary>
public sealed class ZombieFatFast : ZombieWalkerFast
{
    protected override string Machine => "CommonFat1";
}
