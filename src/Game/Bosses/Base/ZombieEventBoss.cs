namespace Linxi.Game;

/// <summary>
/// Base of the bosses of activities. His death pays a score. It leaves the graph running, where an <see cref="OnBossDieNode"/> waits
/// for it.
/// </summary>
public abstract class ZombieEventBoss : ZombieBoss
{
    int score;

    public override void SetBossPower(float hp, float damage, float score, float size)
    {
        base.SetBossPower(StgZombieBornDealer.hpMul * hp, damage, score, size);
        this.score = (int)score;
    }

    protected override void EndFight()
    {
        if (score > 0)
        {
            StgZombieBornDealer.actScore += score;
            if (GameStgLoader.missionName == CMissionName.ACTIVITY) GameMenuGetScoreEffect.Show(score);
        }
        BossHpUI.INSTANCE?.Dismiss();
        LogicRoot.bossInstance = null;
    }
}
