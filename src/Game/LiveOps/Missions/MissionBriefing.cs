namespace Linxi.Game;

/// <summary>The terms of a mission if it were started now: requirements, reward, and how the equipped weapons suit it.</summary>
public sealed record MissionBriefing(int Map, CMissionName Kind, MissionRules Rules, StgDataConfigure Config)
{
    public MissionObstacle Obstacle { get; init; }

    public int Index { get; init; }

    /// <summary>
    /// The number of missions of this kind on the map, and that of the one shown. A count of 0 means that they are endless.
    /// </summary>
    public int Count { get; init; }
    public int Number { get; init; }
    public bool HasPrevious { get; init; }
    public bool HasNext { get; init; }

    public float NeedScore { get; init; }
    public GunFit Gun1 { get; init; } = GunFit.None;
    public GunFit Gun2 { get; init; } = GunFit.None;

    /// <summary>Divides the damage of every weapon.</summary>
    public float DamageDivisor { get; init; } = 1;

    /// <summary>The reward in the currency of <see cref="Rules"/>. Silver is added to gems.</summary>
    public int Reward { get; init; }
    public int Silver => Rules.Money == MoneyType.Gold && Reward > 0 ? 1 : 0;

    /// <summary>The activity that the mission belongs to, and the state that it had when this briefing was made.</summary>
    public MissionActData? Activity { get; init; }
    public ActState ActivityState { get; init; }

    /// <summary>Whether the briefing shows only that the mission exists.</summary>
    public bool IsSecret => Obstacle is MissionObstacle.MapLocked or MissionObstacle.Unexplored;

    /// <summary>Whether no equipped weapon is both allowed and strong enough.</summary>
    public bool IsTooHard => !Gun1.IsGood && !Gun2.IsGood;

    /// <summary>Whether the day of the challenge or the state of the activity has changed since this briefing was made.</summary>
    public bool IsOutdated => !IsSecret
        && (Kind == CMissionName.WeaponLearn && Obstacle != DailyChallenge.Obstacle
            || Activity?.actState is { } now && now != ActivityState);

    public static MissionBriefing For(int map, CMissionName kind)
    {
        var rules = MissionRules.Of(map, kind);
        int list = kind == CMissionName.Sniper ? 0 : map;
        var missions = StgDataMapResource.INSTANCE.dataMap.ElementAtOrDefault(list)?.Get(kind)?.datas;
        var progress = ProfileStgData.GetStgData(map);
        int index = progress.GetSelectedIndex(kind), next = progress.GetIndex(kind);

        if (!MissionUnlock.IsMapOpen(map) && map != Constants.MAP_NUMBER) return Secret(MissionObstacle.MapLocked);
        if (kind == CMissionName.WeaponLearn && DailyChallenge.Config is { } challenge) return Challenge(map, rules, challenge);
        if (kind == CMissionName.ACTIVITY && MissionActDatas.Get(map) is { } activity) return Contest(map, rules, activity);
        if (missions?.ElementAtOrDefault(index) is not { configureName: not "" } config)
            return Secret(MissionObstacle.Unexplored);

        var briefing = new MissionBriefing(map, kind, rules, config)
        {
            Index = index,
            Number = index + 1,
            Count = missions.Count,
            HasPrevious = index > 0,
            HasNext = index < Math.Min(next, missions.Count - 1),
            NeedScore = config.GetRecommandWeaponScore(),
            DamageDivisor = config.GetWeaponDamageReduce(),
            Reward = index == next ? config.baseReward : rules.ReplayReward(config.baseReward),
        };
        if (kind == CMissionName.MoneyEasy) briefing = briefing.WithTerms(MoneyMission.For(map, config), next);
        return briefing.WithWeapons();

        MissionBriefing Secret(MissionObstacle obstacle) => new(map, kind, rules, new()) { Obstacle = obstacle };
    }

    /// <summary>The daily challenge, which lends its only weapon.</summary>
    static MissionBriefing Challenge(int map, MissionRules rules, StgDataConfigure config) =>
        new(map, CMissionName.WeaponLearn, rules, config)
        {
            Obstacle = DailyChallenge.Obstacle,
            Number = 1,
            Count = 1,
            Gun1 = new(DailyChallenge.Weapon, ProfileGunData.GetScore(DailyChallenge.Weapon), Fits: true),
            Reward = DailyChallenge.Reward,
        };

    static MissionBriefing Contest(int map, MissionRules rules, MissionActData activity)
    {
        rules = rules with { Weapons = [activity.WEAPON_ID] };
        var briefing = new MissionBriefing(map, CMissionName.ACTIVITY, rules, activity.Config)
        {
            Activity = activity,
            ActivityState = activity.actState,
            DamageDivisor = activity.DamageDivisor,
        }.WithWeapons();
        bool isClosed = briefing is { Obstacle: MissionObstacle.None, ActivityState: not ActState.Open };
        return isClosed ? briefing with { Obstacle = MissionObstacle.Closed } : briefing;
    }

    MissionBriefing WithTerms(MoneyMission terms, int played) => this with
    {
        Number = played + 1,
        Count = 0,
        HasPrevious = false,
        HasNext = false,
        NeedScore = terms.NeedScore,
        DamageDivisor = terms.Divisor,
        Reward = terms.Cash,
    };

    MissionBriefing WithWeapons()
    {
        var (first, second) = GunFit.Of(Profile.Gun1Name, Profile.Gun2Name, Rules, NeedScore);
        return this with
        {
            Gun1 = first,
            Gun2 = second,
            DamageDivisor = DamageDivisor > 0 ? DamageDivisor : 1,
            Obstacle = first.Fits || second.Fits ? MissionObstacle.None : MissionObstacle.NoWeapon,
        };
    }
}
