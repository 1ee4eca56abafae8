namespace Linxi.Game;

/// <summary>Lets the graph continue after the death of the boss.</summary>
public sealed class BossDieContinueNode : LogicNode
{
    protected override void OnUpdateStart()
    {
        ZombieAbs.bossKilledContinue = true;
        DoFinish();
    }
}
