namespace Linxi.Game;

/// <summary>Finishes when no zombie is left.</summary>
public sealed class ZombieCleanNode : LogicNode
{
    /// <summary>Otherwise a last boss may live, unless it is raising zombies of its own.</summary>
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
