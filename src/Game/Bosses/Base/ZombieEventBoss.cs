namespace Linxi.Game;

/// <summary>
/// Base of the bosses in activities. Their death adds to the score, and leaves the graph running, where an
/// <see cref="OnBossDieNode"/> waits for it.
/// </summary>
public abstract class ZombieEventBoss : ZombieBoss
{
    int score;

    public override IEnumerable<string> Voices => [.. base.Voices, OwnVoiceFolder];

    /// <summary>The folder of the boss's own cries. He shares the others with a boss of the story.</summary>
    protected abstract string OwnVoiceFolder { get; }

    public override void SetBossPower(float hp, float damage, float score, float size)
    {
        base.SetBossPower(StgZombieBornDealer.hpMul * hp, damage, score, size);
        this.score = (int)score;
    }

    protected void Shout(string sound) =>
        ZombieAudioManager.Play(ZombieVoice.In(OwnVoiceFolder)[sound], ZombieAudioType.ATTACK, Owner, pitch: 1, near: VoiceReach);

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
