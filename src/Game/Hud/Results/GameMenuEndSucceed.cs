using static Linxi.Game.GameMenuEndRewards;

namespace Linxi.Game;

/// <summary>The panel of a won mission: the rewards count up, then the title comes down like a stamp.</summary>
public sealed class GameMenuEndSucceed : GameMenuEndPanel
{
    const float TitleShowTime = 1.2f;
    const float ParticleShowTime = 1.4f;
    const float ShakeShowTime = 1.5f;

    public SceneObject titleObj;

    protected override void RevealOutcome()
    {
        if (Reaches(TitleShowTime))
        {
            titleObj.Active = true;
            AudioManager.INSTANCE.Play("BG/succeed");
        }
        if (Reaches(ParticleShowTime)) particleSys.Emit(BurstSize);
        if (Reaches(ShakeShowTime)) shakeEffect.StartShake(15, 15, 0, 0.05f, 4, 4);
    }

    protected override void ShowCount()
    {
        var (missionGlyph, killGlyph) = Result switch
        {
            { Kind: CMissionName.ACTIVITY } => ("s", "s"),
            { IsDlc: true } => (Rewards.Mission > 0 ? "g + 1 v" : "g", "g"),
            { Kind: CMissionName.Sniper } => ("v", "c"),
            { Kind: CMissionName.WeaponLearn, IsCapMission: true } => ("m", "c"),
            _ => ("c", "c"),
        };
        CountUp(rewardLines.missionCountTweener, Rewards.Mission, missionGlyph);
        CountUp(rewardLines.killCountTweener, Rewards.Kill, killGlyph);
        CountUp(rewardLines.headshotCountTweener, Rewards.Headshot, killGlyph);

        var total = rewardLines.totalCountTweener;
        bool isOneCurrency = missionGlyph.StartsWith(killGlyph);
        if (isOneCurrency) CountUp(total, Rewards.Total, missionGlyph);
        else Write(total, $"{Amount(Rewards.Mission, missionGlyph)} + {Amount(Rewards.Kill + Rewards.Headshot, killGlyph)}");
    }
}
