namespace Linxi.Game;

/// <summary>Notices a wave in which for a long time nobody has been born, hit or killed, has struck or has come nearer.</summary>
sealed class StallWatch
{
    const float Patience = 30;
    const float Stride = 1;

    readonly Dictionary<ZombieAbs, Sighting> sightings = [];
    double lastEvent;

    readonly record struct Sighting(float Health, double LastBlow, Vector3 Destination, float Way)
    {
        public bool IsNewsAfter(Sighting before) => Way < before.Way - Stride || this with { Way = before.Way } != before;
    }

    /// <summary>To be asked now and then. Having said yes, it begins to wait anew.</summary>
    public bool HasStalled(List<ZombieAbs> living)
    {
        bool eventful = living.Count == 0;
        foreach (var zombie in living)
            eventful |= IsNews(zombie);
        foreach (var zombie in sightings.Keys)
            eventful |= !living.Contains(zombie) && sightings.Remove(zombie);

        bool stalled = !eventful && Time.Now - lastEvent >= Patience;
        if (eventful || stalled) lastEvent = Time.Now;
        return stalled;
    }

    bool IsNews(ZombieAbs zombie)
    {
        // Roaming leads nowhere, so it isn't looked at.
        var now = new Sighting(zombie.hp, zombie.lastAttackTime, zombie.IsWaiting ? Vector3.Zero : zombie.agentDestination,
            zombie.agent.HasPath && !zombie.IsWaiting ? zombie.agent.RemainingDistance : float.PositiveInfinity);
        if (sightings.TryGetValue(zombie, out var before) && !now.IsNewsAfter(before)) return false;
        sightings[zombie] = now;
        return true;
    }
}
