namespace Linxi.Game;

/// <summary>Waits until there is no boss any more.</summary>
public sealed class OnBossDieNode : LogicNode
{
    protected override void OnUpdateStart() => OnUpdate();

    protected override void OnUpdate()
    {
        if (LogicRoot.bossInstance == null) DoFinish();
    }
}
