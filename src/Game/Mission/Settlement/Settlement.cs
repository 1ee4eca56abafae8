namespace Linxi.Game;

/// <summary>Pays a finished mission into the profile, moves the player on, and writes all of it to the disk at once.</summary>
public sealed partial class Settlement
{
    /// <summary>A special zombie is worth this many common ones.</summary>
    const int SpecialWorth = 10;

    readonly MissionTally tally;
    readonly ProfileStgData progress;
    readonly int selected;
    readonly bool isFirstClear;

    Settlement(MissionTally tally)
    {
        this.tally = tally;
        progress = ProfileStgData.GetStgData(tally.Map);
        selected = progress.GetSelectedIndex(tally.Kind);
        isFirstClear = tally.IsWon && selected == progress.GetIndex(tally.Kind);
    }

    int RewardIfWon => tally.IsWon ? tally.Reward : 0;

    int KillPoints => tally.Kills + SpecialWorth * tally.SpecialKills;

    int HeadshotPoints => tally.Headshots + SpecialWorth * tally.SpecialHeadshots;

    public static MissionRewards Settle(MissionTally tally)
    {
        MissionReturn.isFromGame = true;
        MissionReturn.firstClear = null;
        Constants.missionExpAdd = 0;
        var settlement = new Settlement(tally);
        var rewards = settlement.SettleKind();
        settlement.Count();
        GiveBackLentWeapons();
        Profile.UpdateBase();
        Preferences.Flush();
        return rewards;
    }

    static MissionRewards PayCoins(MissionRewards rewards)
    {
        Profile.UpdateCash(rewards.Total);
        return rewards;
    }

    /// <summary>A trial puts a weapon into the player's hands that he does not own.</summary>
    static void GiveBackLentWeapons()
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
    MissionRewards CommonRewards(float share = 1)
    {
        return new(RewardIfWon, Coins(KillPoints, per: 500) + tally.MedalCoins, Coins(HeadshotPoints, per: 300));

        int Coins(int points, int per) => (int)MathF.Round(share * (tally.BaseReward * points) / per);
    }

    /// <summary>After a win: a first clear opens the next mission, and the menus select it.</summary>
    void MoveOn(int firstExp, int replayExp)
    {
        Constants.missionExpAdd = isFirstClear ? firstExp : replayExp;
        if (isFirstClear) Advance(progress);
        progress.ResetSelectedIndex();
    }

    void Advance(ProfileStgData map)
    {
        map.AddIndex(tally.Kind, 1);
        Profile.UpdateStg(map.map);
    }

    void Count()
    {
        Profile.dailyCount += tally.Kills;
        Profile.dailyHeadshot += tally.Headshots;
        Profile.UpdateDailyTask();

        Profile.killCount += tally.Kills;
        Profile.headshotCount += tally.Headshots;
        Profile.specialKillCount += tally.SpecialKills;
        if (tally.HeroHealth >= HeroController.maxHp) Profile.noHurtMissionCount++;
        if (tally.Kind == CMissionName.ACTIVITY) Profile.actMissionCount++;
        if (Won(CMissionName.Sniper)) Profile.sniperMissionCount++;
        if (Won(CMissionName.MoneyEasy)) Profile.moneyMissionCount++;
        if (Won(CMissionName.Boss)) Profile.bossKillCount = Math.Max(Profile.bossKillCount, tally.Map + 1);
        Profile.UpdateAchievement();

        bool Won(CMissionName kind) => tally.IsWon && tally.Kind == kind;
    }
}
