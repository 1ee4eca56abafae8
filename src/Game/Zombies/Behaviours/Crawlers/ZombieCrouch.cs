namespace Linxi.Game;

/// <summary>The crawler that never stands up. It has its own groans, whatever its type.</summary>
public sealed class ZombieCrouch : ZombieCrawler
{
    static readonly string[] Groans = ["Zombie/wander_1", "Zombie/wander_2", "Zombie/wander_3"];

    protected override bool StaysLow => true;

    protected override void Groan() => ZombieAudioManager.Play(Rng.Cosmetic.Pick(Groans), ZombieAudioType.WALK, Owner);
}
