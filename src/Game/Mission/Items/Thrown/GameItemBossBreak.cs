namespace Linxi.Game;

/// <summary>A lump of masonry that shatters.</summary>
public sealed class GameItemBossBreak : GameItemBossProp
{
    const float ShardSeconds = 6;

    public CShatterTool tool;

    float shardTimer;

    protected override void BoomOnTarget()
    {
        tool.RemoveAllPoly();
        HurtTarget();
    }

    protected override void BoomOnAir() => tool.RemoveAllPoly();

    protected override void Step()
    {
        base.Step();
        if (!isExploded || (shardTimer += Time.Delta) < ShardSeconds) return;
        On = false;
        tool.DoDestroy();
    }
}
