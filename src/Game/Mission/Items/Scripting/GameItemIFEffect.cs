namespace Linxi.Game;

/// <summary>Outlines all zombies that are alive at this moment, even through walls.</summary>
public sealed class GameItemIFEffect : StgPrefabAbs
{
    protected override void Created()
    {
        foreach (var zombie in StgZombieBornDealer.zombies)
            zombie.AddIFEffect();
    }
}
