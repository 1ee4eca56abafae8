namespace Linxi.Bot;

/// <summary>Counts the steps in which enemies are hit, and those in which a head is hit. Hits of allies count, too.</summary>
sealed class Hits
{
    readonly Dictionary<ZombieAbs, float> health = [];

    public int Count { get; private set; }
    public int Heads { get; private set; }

    public void Step()
    {
        foreach (var zombie in StgZombieBornDealer.zombies) health.TryAdd(zombie, zombie.hp);
        var hit = health.Where(known => known.Key.hp < known.Value).Select(known => known.Key).ToList();
        if (hit.Count == 0) return;
        Count++;
        if (hit.Exists(IsHeadHit)) Heads++;
        foreach (var zombie in hit)
        {
            if (zombie.hp > 0) health[zombie] = zombie.hp;
            else health.Remove(zombie);
        }
    }

    /// <summary>Tells a head shot by the flinch. The arms are as high, but at the side, and bosses flinch otherwise.</summary>
    static bool IsHeadHit(ZombieAbs zombie) => zombie is not ZombieBoss
        && zombie.anim.GetFloat("AttackedBlendY") > 0.8f
        && Math.Abs(zombie.anim.GetFloat("AttackedBlendX")) < 0.2f;
}
