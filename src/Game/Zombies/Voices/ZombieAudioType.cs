namespace Linxi.Game;

/// <summary>The occasion of a voice clip. Each type has its own volume and limits.</summary>
public enum ZombieAudioType
{
    WANDER,
    HIT,
    APPEAR,
    WALK,
    APPROACH,
    ATTACK,
}
