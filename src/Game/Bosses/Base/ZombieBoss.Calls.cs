namespace Linxi.Game;

// Some bosses call others into the fight.
public abstract partial class ZombieBoss
{
    StgZombieBornDealer? called;

    /// <summary>Whether zombies that the boss has called are still to come.</summary>
    public bool IsRaisingZombies => called != null;

    /// <summary>Calls waves into the fight, which spawn one after the other for as long as the boss lives.</summary>
    protected void Call(List<StgZombieWave> waves, Action<ZombieAbs>? born = null)
    {
        DropCall();
        var answer = StgZombieBornDealer.StartFromGame(waves);
        if (answer.totalCount == 0) return;
        called = answer;
        answer.isInTurn = true;
        answer.canSpawn = () => hp > 0;
        answer.zombieBorn = born;
        answer.spawnEnd = () => called = null;
    }

    /// <summary>Cancels the zombies of the last call that haven't spawned yet.</summary>
    protected void DropCall()
    {
        called?.StopSpawning();
        called = null;
    }
}
