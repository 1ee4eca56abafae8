namespace Linxi.Game;

/// <summary>
/// Detects a wave that is stuck: for a long time no spawn, hit, kill or attack in any wave, and nobody has come nearer. Those who
/// lie in wait are left in peace while others fight.
/// </summary>
sealed class StallDetector
{
    const float Timeout = 30;
    const float MinApproach = 1;

    /// <summary>When any wave last made progress.</summary>
    static double lastProgressTime;

    readonly Dictionary<ZombieAbs, Snapshot> snapshots = [];
    double lastStallTime;

    readonly record struct Snapshot(
        float Health, double LastAttackTime, int SpecialAttacks, Vector3 Destination, float PathLength)
    {
        public bool HasProgressedSince(Snapshot last) =>
            PathLength < last.PathLength - MinApproach || this with { PathLength = last.PathLength } != last;
    }

    /// <summary>Forgets the last mission, whose time was another.</summary>
    public static void Reset() => lastProgressTime = 0;

    /// <summary>
    /// Whether the timeout has passed without progress, and some of this wave live. Should be polled about once a second;
    /// returning true restarts the timeout for this wave.
    /// </summary>
    public bool HasStalled(List<ZombieAbs> living)
    {
        // Zombies that cannot reach the hero in a vehicle may still come later.
        bool progressed = HeroSeat.Taken != null;
        foreach (var zombie in living)
            progressed |= HasProgressed(zombie);
        foreach (var zombie in snapshots.Keys)
            progressed |= !living.Contains(zombie) && snapshots.Remove(zombie);

        if (progressed) lastProgressTime = Time.Now;
        if (living.Count == 0 || Time.Now - Math.Max(lastProgressTime, lastStallTime) < Timeout) return false;
        lastStallTime = Time.Now;
        return true;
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
