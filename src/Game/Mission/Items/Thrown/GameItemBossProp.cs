namespace Linxi.Game;

/// <summary>An object that a boss carries. It can be shot once it is thrown, or once the boss has let go of it.</summary>
public abstract class GameItemBossProp : GameItemZombieThrow
{
    public bool CanbeHit { get => field || isThrown; set; }

    protected override bool CanBeHit => CanbeHit;
}
