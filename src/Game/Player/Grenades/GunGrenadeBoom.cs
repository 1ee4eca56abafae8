namespace Linxi.Game;

/// <summary>The harm of an explosion, done once, in the step after its owner has made it and set its values.</summary>
public sealed class GunGrenadeBoom : Component
{
    public float boomDmg = 100;
    public float boomRange = 15;

    /// <summary>Raised once when at least one zombie was in range.</summary>
    public event Action? hitZombieAct;

    /// <summary>Raised for each kill, with the zombie's danger level.</summary>
    public event Action<int>? killZombieAct;

    protected override void Started()
    {
        var blast = new Blast(Owner.Position, boomRange);
        bool hasHit = false;
        foreach (var zombie in StgZombieBornDealer.zombies)
        {
            float share = blast.ShareAt((zombie.Owner.Position - blast.Center).Flat.Length());
            if (share < 0) continue;
            hasHit = true;
            if (blast.Strike(zombie, boomDmg * (0.5f + 0.5f * share))) killZombieAct?.Invoke(zombie.dangerLevel);
        }
        blast.StrikeObjects(boomDmg * 1.5f, force: 0.3f);
        if (hasHit) hitZombieAct?.Invoke();
    }
}
