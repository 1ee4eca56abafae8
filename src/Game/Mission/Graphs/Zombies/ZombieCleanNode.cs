namespace Linxi.Game;

/// <summary>Finishes when no zombie is left.</summary>
public sealed class ZombieCleanNode : LogicNode
{
    /// <summary>
    /// Whether bosses must be dead, too. If not, a last boss may live, unless he is raising zombies of his own.
    /// </summary>
    public bool includeBoss = true;

    bool IsClean => StgZombieBornDealer.zombies switch
    {
        [] => true,
        [BossInterface boss] => !includeBoss && !boss.IsRaisingZombies,
        _ => false,
    };

    protected override void OnUpdate()
    {
        foreach (var dealer in StgZombieBornDealer.zombieDealers)
            dealer.IsBlocking = true;
        if (IsClean) DoFinish();
    }
}
