namespace Linxi.Game;

/// <summary>A walker with the waddle of a fat man.</summary>
public sealed class ZombieFatSlow : ZombieWalkerSlow
{
    protected override string Machine => "CommonFat1";
}
