namespace Linxi.Game;

/// <summary>What an enemy's voice is for; each has its own loudness and limits.</summary>
public enum ZombieAudioType
{
    WANDER,
    HIT,
    APPEAR,
    WALK,
    APPROACH,
    ATTACK,
}
