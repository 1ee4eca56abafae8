namespace Linxi.Game;

/// <summary>A lump of masonry that shatters, and knocks the hero off his height where the level has a landing point.</summary>
public sealed class GameItemBossBreak : GameItemBossProp
{
    const float ShardSeconds = 6;

    public CShatterTool tool;

    float shardTimer;

    protected override void BoomOnTarget()
    {
        BoomOnAir();
        HurtTarget();
        if (Scene.All<GameItemHeroFall>() is not [var landing, ..]) return;
        HeroFall.INSTANCE.DoFall(landing);

        // The hero cannot fall any farther from there.
        landing.Owner.Destroy();
    }

    protected override void BoomOnAir()
    {
        tool.RemoveAllPoly();
        Owner.Get<ParticleSystem>()?.Emitting = false;
    }

    protected override void Step()
    {
        base.Step();
        if (!isExploded || (shardTimer += Time.Delta) < ShardSeconds) return;
        On = false;
        tool.DoDestroy();
    }
}
