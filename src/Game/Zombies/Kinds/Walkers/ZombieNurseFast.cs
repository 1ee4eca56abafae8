namespace Linxi.Game;

/// <summary>A runner with the twitching steps of a nurse.</summary>
public sealed class ZombieNurseFast : ZombieWalkerFast
{
    protected override string Machine => "CommonNurse1";
}
