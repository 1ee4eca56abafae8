using static Linxi.Game.GameMenuEndRewards;

namespace Linxi.Game;

/// <summary>The panel of a lost mission: the rewards, then claws tear across the screen.</summary>
public sealed class GameMenuEndFailed : GameMenuEndPanel
{
    const float ParticleShowTime = 1.2f;
    const float ClawObjShowTime = 1.4f;

    public SceneObject clawObj;

    protected override void RevealOutcome()
    {
        if (Reaches(ParticleShowTime)) particleSys.Emit(BurstSize);
        if (!Reaches(ClawObjShowTime)) return;
        clawObj.Active = true;
        shakeEffect.StartShake(50, 10, 0, 0.06f, 4, 2);
    }

    protected override void ShowCount()
    {
        bool isSniper = Result.Kind == CMissionName.Sniper;
        Write(rewardLines.missionCountTweener, Amount(Rewards.Mission, isSniper ? "v" : "c"));
        Write(rewardLines.killCountTweener, Amount(Rewards.Kill, "c"));
        Write(rewardLines.headshotCountTweener, Amount(Rewards.Headshot, "c"));
        string coins = Amount(Rewards.Kill + Rewards.Headshot, "c");
        if (isSniper) Write(rewardLines.totalCountTweener, $"{Amount(Rewards.Mission, "v")} + {coins}");
        else CountUp(rewardLines.totalCountTweener, Rewards.Total, "c");
    }
}
