namespace Linxi.Game;

/// <summary>From now on the graph goes on when the boss dies.</summary>
public sealed class BossDieContinueNode : LogicNode
{
    protected override void OnUpdateStart()
    {
        ZombieAbs.bossKilledContinue = true;
        DoFinish();
    }
}
