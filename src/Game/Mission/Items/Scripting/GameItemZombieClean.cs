namespace Linxi.Game;

/// <summary>Blocks the script until every zombie of every started wave is dead.</summary>
public sealed class GameItemZombieClean : StgPrefabAbs
{
    public override void Show() { }

    protected override void Step()
    {
        foreach (var dealer in StgZombieBornDealer.zombieDealers)
            dealer.IsBlocking = true;
        if (StgZombieBornDealer.WaveZombieRemain() <= 0) FinishAndDestroy();
    }
}
