namespace Linxi.Game;

/// <summary>Detects a wave without progress: for a long time no spawn, hit, kill or attack, and nobody has come nearer.</summary>
sealed class StallDetector
{
    const float Timeout = 30;
    const float MinApproach = 1;

    readonly Dictionary<ZombieAbs, Snapshot> snapshots = [];
    double lastProgressTime;

    readonly record struct Snapshot(
        float Health, double LastAttackTime, int SpecialAttacks, Vector3 Destination, float PathLength)
    {
        public bool HasProgressedSince(Snapshot last) =>
            PathLength < last.PathLength - MinApproach || this with { PathLength = last.PathLength } != last;
    }

    /// <summary>
    /// Whether the timeout has passed without progress. Should be polled about once a second; returning true restarts the
    /// timeout.
    /// </summary>
    public bool HasStalled(List<ZombieAbs> living)
    {
        // Zombies that cannot reach the hero in a vehicle may still come later.
        bool progressed = living.Count == 0 || HeroSeat.Taken != null;
        foreach (var zombie in living)
            progressed |= HasProgressed(zombie);
        foreach (var zombie in snapshots.Keys)
            progressed |= !living.Contains(zombie) && snapshots.Remove(zombie);

        bool stalled = !progressed && Time.Now - lastProgressTime >= Timeout;
        if (progressed || stalled) lastProgressTime = Time.Now;
        return stalled;
    }

    bool HasProgressed(ZombieAbs zombie)
    {
        // The path of a wandering zombie is no progress.
        var destination = zombie.IsWaiting ? Vector3.Zero : zombie.agentDestination;
        float pathLength = zombie.agent.HasPath && !zombie.IsWaiting ? zombie.agent.RemainingDistance : float.PositiveInfinity;
        var current = new Snapshot(zombie.hp, zombie.lastAttackTime, zombie.specialAttacks, destination, pathLength);
        if (snapshots.TryGetValue(zombie, out var last) && !current.HasProgressedSince(last)) return false;
        snapshots[zombie] = current;
        return true;
    }
}
