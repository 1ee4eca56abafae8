namespace Linxi.Game;

/// <summary>Pays the rewards of a finished mission, unlocks the next one, and saves the profile in a single write.</summary>
public sealed partial class Settlement
{
    const int KillsPerSpecial = 10;
    const int KillPointsPerBaseReward = 500, HeadshotPointsPerBaseReward = 300;

    readonly MissionResult result;
    readonly ProfileStgData progress;
    readonly int selected;
    readonly bool isFirstClear;

    Settlement(MissionResult result)
    {
        this.result = result;
        progress = ProfileStgData.GetStgData(result.Map);
        selected = progress.GetSelectedIndex(result.Kind);
        isFirstClear = result.IsWon && selected == progress.GetIndex(result.Kind);
    }

    int RewardIfWon => result.IsWon ? result.Reward : 0;

    int KillPoints => result.Kills + KillsPerSpecial * result.SpecialKills;

    int HeadshotPoints => result.Headshots + KillsPerSpecial * result.SpecialHeadshots;

    public static MissionRewards Settle(MissionResult result)
    {
        MissionReturn.isFromGame = true;
        MissionReturn.isLost = !result.IsWon && result.Kind != CMissionName.ACTIVITY;
        Constants.missionExpAdd = 0;
        var settlement = new Settlement(result);
        var rewards = settlement.SettleByType();
        settlement.UpdateStatistics();
        ReturnLentWeapons();
        Profile.UpdateBase();
        Preferences.Flush();
        return rewards;
    }

    static MissionRewards PayCoins(MissionRewards rewards)
    {
        Profile.UpdateCash(rewards.Total);
        return rewards;
    }

    /// <summary>Unequips the weapons that the player doesn't own and had only for a trial mission.</summary>
    static void ReturnLentWeapons()
    {
        if (!IsLent(Profile.Gun1Name) && !IsLent(Profile.Gun2Name)) return;
        if (IsLent(Profile.Gun1Name)) Profile.Gun1Name = "";
        if (IsLent(Profile.Gun2Name)) Profile.Gun2Name = "";
        if (Profile.Gun1Name == "" && Profile.Gun2Name == "")
        {
            string[] owned = ProfileGunConfigs.OwnedArray;
            Profile.Gun1Name = owned.ElementAtOrDefault(^1) ?? "";
            Profile.Gun2Name = owned.ElementAtOrDefault(^2) ?? "";
        }
        Profile.UpdateEqiupment();

        static bool IsLent(string gun) => gun != "" && !ProfileGunData.GetGunData(gun).isOwned;
    }

    /// <summary>The mission's reward, and coins for kills and headshots in proportion to the catalogue's reward.</summary>
    MissionRewards CommonRewards(float factor = 1)
    {
        int kill = Coins(KillPoints, KillPointsPerBaseReward) + result.MedalCoins;
        return new(RewardIfWon, kill, Coins(HeadshotPoints, HeadshotPointsPerBaseReward));

        int Coins(int points, int pointsPerBaseReward) =>
            (int)MathF.Round(factor * (result.BaseReward * points) / pointsPerBaseReward);
    }

    /// <summary>After a win: a first clear unlocks the next mission, which the menus then select.</summary>
    void AdvanceProgress(int firstExp, int replayExp)
    {
        Constants.missionExpAdd = isFirstClear ? firstExp : replayExp;
        if (isFirstClear) UnlockNext(progress);
        progress.ResetSelectedIndex();
    }

    void UnlockNext(ProfileStgData map)
    {
        map.AddIndex(result.Kind, 1);
        Profile.UpdateStg(map.map);
    }

    void UpdateStatistics()
    {
        Profile.CheckDay();
        Profile.dailyCount += result.Kills;
        Profile.dailyHeadshot += result.Headshots;
        Profile.UpdateDailyTask();

        Profile.killCount += result.Kills;
        Profile.headshotCount += result.Headshots;
        Profile.specialKillCount += result.SpecialKills;
        if (result.HeroHealth >= HeroController.maxHp) Profile.noHurtMissionCount++;
        if (result.Kind == CMissionName.ACTIVITY) Profile.actMissionCount++;
        if (Won(CMissionName.Sniper)) Profile.sniperMissionCount++;
        if (Won(CMissionName.MoneyEasy)) Profile.moneyMissionCount++;
        if (Won(CMissionName.Boss)) Profile.bossKillCount = Math.Max(Profile.bossKillCount, result.Map + 1);
        Profile.UpdateAchievement();

        bool Won(CMissionName kind) => result.IsWon && result.Kind == kind;
    }
}
