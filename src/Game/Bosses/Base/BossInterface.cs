namespace Linxi.Game;

/// <summary>What every boss offers to the graph of its fight and to its health bar.</summary>
public interface BossInterface
{
    /// <summary>It has called zombies that are still to come.</summary>
    bool IsRaisingZombies => false;

    Vector3 BossPosition();

    /// <summary>Above its head, for markers.</summary>
    Vector3 BossUpPosition();

    /// <summary>From 0 to 1.</summary>
    float BossHpPercent();

    /// <summary>Sets its health, the damage of its blows, the score for its death and its scale.</summary>
    void SetBossPower(float hp, float damage, float score, float size);

    /// <summary>Tells the listeners what each hit takes, in points and as a fraction of all its health.</summary>
    /// <param name="getMinHpDmg">Only some bosses keep to it.</param>
    void RegistHpCut(Action<float> hpAmount, Action<float> hpPercent, GetMinHpDmg? getMinHpDmg = null);

    /// <summary>Takes these listeners back, and leaves those of others.</summary>
    void ClearHpCutEvent(Action<float> hpAmount, Action<float> hpPercent);
}

/// <summary>How much of a hit may count, so that a boss keeps some of its health for now.</summary>
public delegate int GetMinHpDmg(int totalHp, int currentHp, int dmg);
