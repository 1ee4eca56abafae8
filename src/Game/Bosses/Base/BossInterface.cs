namespace Linxi.Game;

/// <summary>The operations of a boss for the graph of the fight and for the health bar.</summary>
public interface BossInterface
{
    /// <summary>Whether the boss has called zombies that are still to come.</summary>
    bool IsRaisingZombies => false;

    Vector3 BossPosition();

    /// <summary>The position above the boss's head, for markers.</summary>
    Vector3 BossUpPosition();

    /// <summary>The boss's health from 0 to 1.</summary>
    float BossHpPercent();

    /// <summary>Sets the health, the damage of a blow, the score for the boss's death and the scale.</summary>
    void SetBossPower(float hp, float damage, float score, float size);

    /// <summary>Subscribes to what each hit takes, in points and as a fraction of the full health.</summary>
    /// <param name="getMinHpDmg">Limits the damage of hits. Only some bosses support it.</param>
    void RegistHpCut(Action<float> hpAmount, Action<float> hpPercent, GetMinHpDmg? getMinHpDmg = null);

    /// <summary>Removes these listeners, and leaves those of others.</summary>
    void ClearHpCutEvent(Action<float> hpAmount, Action<float> hpPercent);
}

/// <summary>Returns how much of a hit's damage counts, so that the boss keeps some of his health for now.</summary>
public delegate int GetMinHpDmg(int totalHp, int currentHp, int dmg);
