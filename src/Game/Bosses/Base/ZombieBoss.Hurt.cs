namespace Linxi.Game;

// How hits slow down the bosses who feel them.
public abstract partial class ZombieBoss
{
    const float MinStride = 0.15f, HitDrag = 1.1f;

    protected void LoseStride(float topSpeed)
    {
        if (currentSpeed > topSpeed / 2) currentSpeed = Math.Max(MinStride, currentSpeed / HitDrag);
    }

    /// <summary>
    /// Stops the boss with a flinch, unless the last one was within the interval. Returns whether he has flinched.
    /// </summary>
    protected bool Reel(string cry, float interval, string hurtState = "hit")
    {
        if (Time.Now - lastAttackedTime <= interval) return false;
        (lastAttackedTime, currentSpeed) = (Time.Now, 0);
        anim.CrossFade(hurtState, 0.2f);
        Cry(cry, ZombieAudioType.HIT);
        return true;
    }

    /// <summary>Makes the boss flinch by chance. Each ignored hit makes the next flinch likelier.</summary>
    protected bool TryReel(string cry, float interval)
    {
        bool reels = Rng.Gameplay.Value > attackedSeed && Reel(cry, interval);
        attackedSeed = reels ? attackedSeedMax : attackedSeed - IgnoredHitStagger;
        return reels;
    }
}
