namespace Linxi.Game;

/// <summary>A walker with the twitching steps of a nurse.</summary>
public sealed class ZombieNurseSlow : ZombieWalkerSlow
{
    protected override string Machine => "CommonNurse1";
}
