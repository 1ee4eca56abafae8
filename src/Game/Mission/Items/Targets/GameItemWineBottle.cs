/*
 * Breaks a bottle at its first hit, with points, shards and sound, and rewards quick series. Hit
 * removes the object and hands over to Boom, which can also be called directly but then leaves the
 * object in place. The chain is static, so all bottles share one count.
 */
namespace Linxi.Game;

/// <summary>A bottle that breaks at any hit, for points. Several in quick succession earn more.</summary>
public sealed class GameItemWineBottle : GameItemInteractive
{
    const int Score = 10, LongestChain = 10;

    /// <summary>The greatest gap within a chain, in seconds of real time.</summary>
    const float ContinuousKillInterval = 1;

    static readonly Vector3 Middle = new(0, 0.7f, 0);

    static double lastDieTime = double.NegativeInfinity;
    static int continuousKillCount;

    bool isBoomed;

    public override void Hit(float dmg, float force, Vector3 forceDir, Vector3 postion, bool isHitByBullet)
    {
        Owner.Active = false;
        Owner.Destroy();
        Boom(postion, forceDir, isHitByBullet);
    }

    public void Boom(Vector3 postion, Vector3 forceDir, bool isHitByBullet)
    {
        // Keeps a second call from scoring and lengthening the chain again.
        if (isBoomed) return;
        isBoomed = true;
        RangeScore.Add(Score, RangeScore.Above(postion));
        PrefabResources.Spawn("Effect/BottleBrokenEffect", Owner.Position + Middle);
        string sound = Rng.Cosmetic.Value <= 0.5f ? "Effect/bottle_broken" : "Effect/bottle_broken2";
        AudioManager.INSTANCE.Play(sound, pitch: Rng.Cosmetic.Range(0.9f, 1.1f));
        if (isHitByBullet)
        {
            EffectPools.Show(Surface.LooseMetal.Impact, postion, Quaternion.LookRotation(-forceDir));
            AudioManager.INSTANCE.Play(Surface.LooseMetal.Sound, pitch: Rng.Cosmetic.Range(1.1f, 1.3f));
        }
        ExtendChain();
    }

    static void ExtendChain()
    {
        // The initial negative infinity makes the first gap infinite, so the first bottle starts a
        // chain at 1.
        int chain = Time.Real - lastDieTime < ContinuousKillInterval ? continuousKillCount + 1 : 1;
        // Ten quick bottles earn 6 + 10 + 20 = 36 on top of their 100 points.
        int bonus = chain switch { 3 => 6, 5 => 10, LongestChain => 20, _ => 0 };
        if (bonus > 0)
        {
            GameMenuContinuousKillEffect.Show(chain);
            StgZombieBornDealer.actScore += bonus;
            GameMenuGetScoreEffect.Show(chain);
        }
        // The tenth bottle stores 0, so a quick eleventh counts as 1 again.
        continuousKillCount = chain % LongestChain;
        lastDieTime = Time.Real;
    }
}
