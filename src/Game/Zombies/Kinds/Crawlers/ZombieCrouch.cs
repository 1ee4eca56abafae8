namespace Linxi.Game;

/// <summary>The crawler that never leaves the ground. It has groans of its own, whatever its type.</summary>
public sealed class ZombieCrouch : ZombieCrawler
{
    static readonly string[] groans = ["Zombie/wander_1", "Zombie/wander_2", "Zombie/wander_3"];

    protected override bool StaysLow => true;

    protected override void Groan() => ZombieAudioManager.Play(Rng.Looks.Pick(groans), ZombieAudioType.WALK, Owner);
}
