namespace Linxi.Game;

// What each kind of mission pays, and what it opens.
public sealed partial class Settlement
{
    const int BossAppearsAt = 11;
    const int NarrowEscapeHealth = 15;
    const float RepeatedBossShare = 0.05f;

    static readonly int[] MoneyMissionBands =
        [0, 5, 10, 15, 20, 25, 30, 50, 70, 90, 110, 130, 150, 170, 210, 240, 260, 300, 400, 500, 750, 1000, 100000];

    static int moneyFinishCount, mainFailedCount;

    int MissionKey => ProfileStgData.Id(tally.Map, selected);

    MissionRewards SettleKind() => tally switch
    {
        { Kind: CMissionName.ACTIVITY } => Activity(),
        { IsDlc: true, Kind: CMissionName.MainLine } => DownloadableMap(),
        { IsDlc: true } => default,
        { Kind: CMissionName.MainLine } => tally.IsWon ? StoryWon() : StoryLost(),
        { Kind: CMissionName.MoneyEasy } => Money(),
        { Kind: CMissionName.Boss } => tally.IsWon ? BossWon() : BossLost(),
        { Kind: CMissionName.Sniper } => Sniper(),
        { Kind: CMissionName.WeaponLearn } => tally.IsCapMission ? CapMission() : WeaponTrial(),
        _ => default,
    };

    MissionRewards StoryWon()
    {
        MoveOn(firstExp: 10, replayExp: 1);
        if (isFirstClear)
        {
            MissionReturn.firstClear = (tally.Map, selected);
            MissionReturn.bossAppear |= progress.mainMissionIndex == BossAppearsAt;
            bool wasNarrow = tally.HeroHealth <= NarrowEscapeHealth && ProfileStgData.GetStgData(0).mainMissionIndex > 3;
            if (wasNarrow && Rng.Play.Range(0f, 1f) > 0.5f) MissionReturn.SetOffers(true);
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
        if (++mainFailedCount % 2 == 0) MissionReturn.SetOffers(true);
        if (RecordUtil.StartLevelName != "") RecordUtil.recordEvent("FAIL_MISSION", RecordUtil.StartLevelName);
        RecordUtil.recordEvent("MISSION_FAILED", MissionKey);
        return PayCoins(CommonRewards());
    }

    MissionRewards Money()
    {
        MissionReturn.SetOffers(++moneyFinishCount % 4 == 1);
        if (tally.IsWon)
        {
            Constants.missionExpAdd = 3;
            Advance(progress);
            progress.ResetSelectedIndex();
        }
        return PayCoins(CommonRewards());
    }

    MissionRewards BossWon()
    {
        ProfileStgData.currentBlock = Math.Max(ProfileStgData.currentBlock, tally.Map + 1);
        Profile.UpdateStg(tally.Map);
        MoveOn(firstExp: 30, replayExp: 3);
        if (!isFirstClear)
        {
            var (mission, kill, headshot) = CommonRewards(RepeatedBossShare);
            return PayCoins(new(mission, Math.Max(kill / 20, 1), Math.Max(headshot / 20, 1)));
        }
        MissionReturn.bossDefeat = true;
        RecordUtil.recordEvent("MISSION_BOSS_COMPLETE", $"{tally.Map};{MoneyMissionBand()}");
        return PayCoins(CommonRewards());
    }

    MissionRewards BossLost()
    {
        MissionReturn.SetOffers(true);
        RecordUtil.recordEvent("MISSION_BOSS_FAILED", tally.Map);
        return PayCoins(CommonRewards(RepeatedBossShare));
    }

    MissionRewards Sniper()
    {
        if (tally.IsWon) MoveOn(firstExp: 10, replayExp: 0);
        else RecordUtil.recordEvent("MISSION_SNIPER_FAILED", ProfileStgData.sniperMissionIndex);
        if (isFirstClear) RecordUtil.recordEvent("MISSION_SNIPER_COMPLETE", selected);
        int kill = 5 * KillPoints + tally.MedalCoins;
        int headshot = 10 * HeadshotPoints;
        Profile.UpdateSilver(RewardIfWon);
        Profile.UpdateCash(kill + headshot);
        return new(RewardIfWon, kill, headshot);
    }

    MissionRewards CapMission()
    {
        Constants.missionExpAdd = 3;
        int coins = tally.Reward > 0 ? tally.Score : tally.Score / 100;
        Profile.UpdateCap(RewardIfWon);
        Profile.UpdateCash(coins);
        return new(RewardIfWon, coins, 0);
    }

    MissionRewards WeaponTrial()
    {
        if (!tally.IsWon) return default;
        Constants.missionExpAdd = 3;
        ProfileStgData.weaponLearnDate = Clock.Utc;
        Advance(ProfileStgData.GetStgData(0));
        return PayCoins(new(tally.Reward, tally.Score / 10, 0));
    }

    MissionRewards DownloadableMap()
    {
        if (tally.IsWon) MoveOn(firstExp: 10, replayExp: 1);
        Profile.UpdateGold(RewardIfWon);
        if (RewardIfWon > 0) Profile.UpdateSilver(1);
        return new(RewardIfWon, 0, 0);
    }

    /// <summary>Pays nothing: the score is only shown.</summary>
    MissionRewards Activity()
    {
        Constants.missionExpAdd = 3;
        return new(0, (int)MathF.Round(tally.ScoreFactor * tally.Score), 0);
    }

    /// <summary>About how many money missions it took the player to get this far, such as "20-25".</summary>
    static string MoneyMissionBand()
    {
        int played = Enumerable.Range(0, 4).Sum(map => ProfileStgData.GetStgData(map).moneyEasyMissionIndex);
        int upper = Math.Clamp(MoneyMissionBands.Count(bound => bound <= played), 1, MoneyMissionBands.Length - 1);
        return $"{MoneyMissionBands[upper - 1]}-{MoneyMissionBands[upper]}";
    }
}
