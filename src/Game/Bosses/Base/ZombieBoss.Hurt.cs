namespace Linxi.Game;

// How hits hold up those bosses who feel them.
public abstract partial class ZombieBoss
{
    const float MinStride = 0.15f, HitDrag = 1.1f;

    protected void LoseStride(float topSpeed)
    {
        if (currentSpeed > topSpeed / 2) currentSpeed = Math.Max(MinStride, currentSpeed / HitDrag);
    }

    /// <summary>The pain stops him, but not again before the interval is over.</summary>
    protected bool Reel(string cry, float interval)
    {
        if (Time.Now - lastAttackedTime <= interval) return false;
        (lastAttackedTime, currentSpeed) = (Time.Now, 0);
        anim.CrossFade("hit", 0.2f);
        Cry(cry, ZombieAudioType.HIT);
        return true;
    }
}
