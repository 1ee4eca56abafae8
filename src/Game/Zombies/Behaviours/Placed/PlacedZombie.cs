namespace Linxi.Game;

/// <summary>
/// Puts an enemy that stands in a level or a template among those of the waves, so that blasts, allies and the display find it.
/// As an object of a script it ends its event with its death, or when for long neither it nor the hero can do anything.
/// </summary>
public sealed class PlacedZombie : StgPrefabAbs
{
    const float CheckInterval = 1;

    readonly StallDetector stallDetector = new();
    readonly List<ZombieAbs> self = [];
    float checkTimer;

    ZombieAbs Zombie => field ??= Owner.Require<ZombieAbs>();

    public override void Show() => Zombie.SetUp();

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
