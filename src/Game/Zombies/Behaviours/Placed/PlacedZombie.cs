namespace Linxi.Game;

/// <summary>
/// Registers an enemy that is placed in a level or a template among those of the waves, so that blasts, allies and the HUD find
/// it. As an object of a script it finishes its event when the enemy dies, or after a long time without any progress.
/// </summary>
public sealed class PlacedZombie : StgPrefabAbs
{
    const float CheckInterval = 1;

    /// <summary>
    /// Whether it begins where a script has it, even in sight. Others come from the nearest place that the player can't see.
    /// </summary>
    public bool beginsInSight;

    readonly StallDetector stallDetector = new();
    readonly List<ZombieAbs> self = [];
    float checkTimer;

    ZombieAbs Zombie => field ??= Owner.Require<ZombieAbs>();

    public override void Show()
    {
        if (!beginsInSight) Owner.Position = UnseenPlace.Near(Owner.Position);
        Zombie.SetUp();
    }

    protected override void Created()
    {
        self.Add(Zombie);
        Zombie.zombieDieDelegate += _ => Leave();
    }

    protected override void Step()
    {
        if (Zombie.isDead) return;
        if (!StgZombieBornDealer.zombies.Contains(Zombie)) StgZombieBornDealer.zombies.Add(Zombie);
        if ((checkTimer += Time.Delta) < CheckInterval) return;
        checkTimer = 0;
        if (stallDetector.HasStalled(self)) EndEvent();
    }

    protected override void Destroyed() => Leave();

    void Leave()
    {
        StgZombieBornDealer.zombies.Remove(Zombie);
        EndEvent();
    }

    void EndEvent()
    {
        var end = endDelegate;
        endDelegate = null;
        end?.Invoke();
    }
}
