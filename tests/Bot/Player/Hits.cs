namespace Linxi.Bot;

/// <summary>Counts the steps in which enemies are hit, and those in which it is a head. Hits of allies count, too.</summary>
sealed class Hits
{
    const float HeadBlend = 0.8f;

    readonly Dictionary<ZombieAbs, float> health = [];

    public int Count { get; private set; }
    public int Heads { get; private set; }

    public void Step()
    {
        foreach (var zombie in StgZombieBornDealer.zombies) health.TryAdd(zombie, zombie.hp);
        var hit = health.Where(known => known.Key.hp < known.Value).Select(known => known.Key).ToList();
        if (hit.Count == 0) return;
        Count++;
        if (hit.Exists(zombie => zombie.anim.GetFloat("AttackedBlendY") > HeadBlend)) Heads++;
        foreach (var zombie in hit)
        {
            if (zombie.hp > 0) health[zombie] = zombie.hp;
            else health.Remove(zombie);
        }
    }
}
