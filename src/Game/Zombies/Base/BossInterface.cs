namespace Linxi.Game;

/// <summary>What every boss offers to the graph of its fight and to its health bar.</summary>
public interface BossInterface
{
    /// <summary>It has called zombies that are still to come.</summary>
    bool IsRaisingZombies => false;

    Vector3 BossPosition();

    /// <summary>From 0 to 1.</summary>
    float BossHpPercent();

    void SetBossPower(float hp, float damage, float score, float size);
}
