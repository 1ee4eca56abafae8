namespace Linxi.Game;

// The rewards and the progress of each mission type.
public sealed partial class Settlement
{
    const int NarrowWinHealth = 15;
    const float BossReplayFactor = 0.05f;
    const int BossReplayDivisor = 20;
    const int SideMissionExp = 3;
    const int MissionsBeforeRating = 8;
    const int SniperKillCoins = 5, SniperHeadshotCoins = 10;

    static readonly int[] MoneyMissionBuckets =
        [0, 5, 10, 15, 20, 25, 30, 50, 70, 90, 110, 130, 150, 170, 210, 240, 260, 300, 400, 500, 750, 1000, 100000];

    static int moneyFinishCount, mainFailedCount;

    int MissionKey => ProfileStgData.Id(result.Map, selected);

    MissionRewards SettleByType() => result switch
    {
        { Kind: CMissionName.ACTIVITY } => Activity(),
        { IsDlc: true, Kind: CMissionName.MainLine } => DownloadableMap(),
        { IsDlc: true } => default,
        { Kind: CMissionName.MainLine } => result.IsWon ? StoryWon() : StoryLost(),
        { Kind: CMissionName.MoneyEasy } => Money(),
        { Kind: CMissionName.Boss } => result.IsWon ? BossWon() : BossLost(),
        { Kind: CMissionName.Sniper } => Sniper(),
        { Kind: CMissionName.WeaponLearn } => result.IsCapMission ? CapMission() : WeaponTrial(),
        _ => default,
    };

    MissionRewards StoryWon()
    {
        AdvanceProgress(firstExp: 10, replayExp: 1);
        if (isFirstClear)
        {
            if (SaleControl.WinMission(result.Map, selected)) MissionReturn.showPack = true;
            MissionReturn.bossAppear |= progress.mainMissionIndex == MissionUnlock.BossLevel;
            MissionReturn.asksForRating |= result.Map == 0 && progress.mainMissionIndex == MissionsBeforeRating;
            bool wasNarrow = result.HeroHealth <= NarrowWinHealth && ProfileStgData.GetStgData(0).mainMissionIndex > 3;
            if (wasNarrow && Rng.Gameplay.Range(0f, 1f) > 0.5f) MissionReturn.showPack = true;
            RecordUtil.recordEvent("MISSION_COMPLETE", MissionKey);
        }
        if (RecordUtil.StartLevelName != "") RecordUtil.recordEvent("FINISH_MISSION", RecordUtil.StartLevelName);
        if (!ProfileStgData.firstPassList.Contains(MissionKey))
        {
            ProfileStgData.firstPassList.Add(MissionKey);
            Profile.UpdateFirstPass();
            RecordUtil.recordEvent("FIRST_FINISH_MISSION", MissionKey);
        }
        return PayCoins(CommonRewards());
    }

    MissionRewards StoryLost()
    {
        if (++mainFailedCount % 2 == 0) MissionReturn.showPack = true;
        if (RecordUtil.StartLevelName != "") RecordUtil.recordEvent("FAIL_MISSION", RecordUtil.StartLevelName);
        RecordUtil.recordEvent("MISSION_FAILED", MissionKey);
        return PayCoins(CommonRewards());
    }

    MissionRewards Money()
    {
        MissionReturn.showPack = ++moneyFinishCount % 4 == 1;
        if (result.IsWon)
        {
            Constants.missionExpAdd = SideMissionExp;
            UnlockNext(progress);
            progress.ResetSelectedIndex();
        }
        return PayCoins(CommonRewards());
    }

    MissionRewards BossWon()
    {
        ProfileStgData.currentBlock = Math.Max(ProfileStgData.currentBlock, result.Map + 1);
        Profile.UpdateStg(result.Map);
        AdvanceProgress(firstExp: 30, replayExp: 3);
        if (!isFirstClear)
        {
            var (mission, kill, headshot) = CommonRewards(BossReplayFactor);
            return PayCoins(
                new(mission, Math.Max(kill / BossReplayDivisor, 1), Math.Max(headshot / BossReplayDivisor, 1)));
        }
        MissionReturn.bossDefeat = true;
        RecordUtil.recordEvent("MISSION_BOSS_COMPLETE", $"{result.Map};{MoneyMissionBucket()}");
        return PayCoins(CommonRewards());
    }

    MissionRewards BossLost()
    {
        MissionReturn.showPack = true;
        RecordUtil.recordEvent("MISSION_BOSS_FAILED", result.Map);
        return PayCoins(CommonRewards(BossReplayFactor));
    }

    MissionRewards Sniper()
    {
        if (result.IsWon) AdvanceProgress(firstExp: 10, replayExp: 0);
        else RecordUtil.recordEvent("MISSION_SNIPER_FAILED", ProfileStgData.sniperMissionIndex);
        if (isFirstClear) RecordUtil.recordEvent("MISSION_SNIPER_COMPLETE", selected);
        int kill = SniperKillCoins * KillPoints + result.MedalCoins;
        int headshot = SniperHeadshotCoins * HeadshotPoints;
        Profile.UpdateSilver(RewardIfWon);
        Profile.UpdateCash(kill + headshot);
        return new(RewardIfWon, kill, headshot);
    }

    MissionRewards CapMission()
    {
        Constants.missionExpAdd = SideMissionExp;
        int coins = result.Reward > 0 ? result.Score : result.Score / 100;
        Profile.UpdateCap(RewardIfWon);
        Profile.UpdateCash(coins);
        return new(RewardIfWon, coins, 0);
    }

    MissionRewards WeaponTrial()
    {
        if (!result.IsWon || DailyChallenge.IsDone) return default;
        Constants.missionExpAdd = SideMissionExp;
        ProfileStgData.weaponLearnDate = ServerClock.Utc;
        UnlockNext(ProfileStgData.GetStgData(0));
        return PayCoins(new(result.Reward, result.Score / 10, 0));
    }

    MissionRewards DownloadableMap()
    {
        if (result.IsWon) AdvanceProgress(firstExp: 10, replayExp: 1);
        Profile.UpdateGold(RewardIfWon);
        if (RewardIfWon > 0) Profile.UpdateSilver(1);
        return new(RewardIfWon, 0, 0);
    }

    /// <summary>
    /// Stores the score until the server has it, in the same write as the profile. An activity pays nothing here.
    /// </summary>
    MissionRewards Activity()
    {
        Constants.missionExpAdd = SideMissionExp;
        if (result.Activity != "") ActScores.INSTANCE.AddScore(new() { actID = result.Activity, score = result.FullScore });
        return new(0, result.FullScore, 0);
    }

    /// <summary>The range in which the number of played money missions lies, such as "20-25", for analytics.</summary>
    static string MoneyMissionBucket()
    {
        int played = Enumerable.Range(0, 4).Sum(map => ProfileStgData.GetStgData(map).moneyEasyMissionIndex);
        int upper = Math.Clamp(MoneyMissionBuckets.Count(bound => bound <= played), 1, MoneyMissionBuckets.Length - 1);
        return $"{MoneyMissionBuckets[upper - 1]}-{MoneyMissionBuckets[upper]}";
    }
}
