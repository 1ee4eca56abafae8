using static Linxi.Game.GameMenuEndRewards;

namespace Linxi.Game;

/// <summary>The panel of a lost mission: the rewards, then claws tear across the screen.</summary>
public sealed class GameMenuEndFailed : GameMenuEndPanel
{
    const float particleShowTime = 1.2f;
    const float clawObjShowTime = 1.4f;

    public SceneObject clawObj;

    protected override void RevealOutcome()
    {
        if (Reaches(particleShowTime)) particleSys.Emit(BurstSize);
        if (!Reaches(clawObjShowTime)) return;
        clawObj.Active = true;
        shakeEffect.StartShake(50, 10, 0, 0.06f, 4, 2);
    }

    protected override void ShowCount()
    {
        bool isSniper = Result.Kind == CMissionName.Sniper;
        Write(rewardLines.missionCountTweener, Rewards.Mission + (isSniper ? "v" : "c"));
        Write(rewardLines.killCountTweener, Rewards.Kill + "c");
        Write(rewardLines.headshotCountTweener, Rewards.Headshot + "c");
        if (isSniper) Write(rewardLines.totalCountTweener, $"{Rewards.Mission}v+{Rewards.Kill + Rewards.Headshot}c");
        else CountUp(rewardLines.totalCountTweener, Rewards.Total, "c");
    }
}
