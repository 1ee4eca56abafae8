namespace Linxi.Game;

/// <summary>Deals an explosion's damage once, in the step after it was created and configured.</summary>
public sealed class GunGrenadeBoom : Component
{
    const float EdgeDamage = 0.5f, ObjectDamage = 1.5f;

    public float boomDmg = 100;
    public float boomRange = 15;

    /// <summary>Whether its kills are head shots.</summary>
    public bool isHeadshot;

    /// <summary>How often it hits a boss, who limits what a single hit can take.</summary>
    public int hitsOnBoss = 1;

    /// <summary>Raised once when at least one zombie was in range.</summary>
    public event Action? hitZombieAct;

    /// <summary>Raised once for all kills, with the sum of their danger levels.</summary>
    public event Action<int>? killZombieAct;

    protected override void Started()
    {
        var blast = new Blast(Owner.Position, boomRange, isHeadshot);
        bool hasHit = false;
        int killed = 0;
        foreach (var zombie in StgZombieBornDealer.zombies)
        {
            float falloff = blast.FalloffAt((zombie.Owner.Position - blast.Center).Flat.Length());
            if (falloff < 0) continue;
            hasHit = true;
            float dmg = boomDmg * (EdgeDamage + (1 - EdgeDamage) * falloff);
            int hits = zombie is ZombieBoss ? hitsOnBoss : 1;
            for (int i = 0; i < hits; i++)
                if (blast.Strike(zombie, dmg)) killed += zombie.dangerLevel;
        }
        blast.StrikeObjects(boomDmg * ObjectDamage, force: 0.3f);
        if (killed > 0) killZombieAct?.Invoke(killed);
        if (hasHit) hitZombieAct?.Invoke();
    }
}
