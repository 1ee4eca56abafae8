namespace Linxi.Game;

/// <summary>Any mission of the catalogue or of the scripts, started without the menu, for the bot and for developers.</summary>
public sealed record MissionChoice(int Map, CMissionName Kind, int Index, StgDataConfigure Config)
{
    const string BundleFolder = "bundles/";

    public static IEnumerable<MissionChoice> All =>
        from map in StgDataMapResource.INSTANCE.dataMap.Index()
        from kind in Enum.GetValues<CMissionName>()
        from mission in map.Item.Get(kind)!.datas.Index()
        where mission.Item.configureName != ""
        select new MissionChoice(map.Index, kind, mission.Index, mission.Item);

    /// <summary>The bundle of a script that the catalogue doesn't list, or null.</summary>
    public string? ScriptBundle { get; init; }

    public string Name => Config.configureName;

    int Reward => IsCleared ? MissionRules.Of(Map, Kind).ReplayReward(Config.baseReward) : Config.baseReward;

    /// <summary>Whether the mission was won before, in the story's order or out of it.</summary>
    bool IsCleared => Index < ProfileStgData.GetStgData(Map).GetIndex(Kind)
        || Kind == CMissionName.MainLine && ProfileStgData.firstPassList.Contains(ProfileStgData.Id(Map, Index));

    /// <summary>Finds a mission of the catalogue, or any other stage script by its file: "learn_0", "ACT/stand/data".</summary>
    public static MissionChoice Named(string script) =>
        All.FirstOrDefault(mission => mission.Name.Equals(script, StringComparison.OrdinalIgnoreCase))
        ?? Unlisted(script)
        ?? throw new StartFailure($"There is no stage script \"{script}\".");

    /// <summary>Starts the mission with one or two weapons.</summary>
    public void Start(IReadOnlyList<string> weapons)
    {
        new MissionRequest(Config)
        {
            Map = Map,
            Kind = Kind,
            Index = Index,
            ScriptBundle = ScriptBundle,
            Reward = Reward,
            Gun1 = new(weapons[0]),
            Gun2 = new(weapons.ElementAtOrDefault(1) ?? ""),
            DamageDivisor = weapons.Min(DamageDivisorFor),
        }.Start();
        if (Kind == CMissionName.MainLine) RecordUtil.recordStart(Map, Index);
    }

    static MissionChoice? Unlisted(string script)
    {
        var file = Assets.Files.FirstOrDefault(file => file.Extension == ".xml" && file.Folder.StartsWith(BundleFolder)
            && file.Path.EndsWith("/" + script, StringComparison.OrdinalIgnoreCase));
        if (file == null) return null;
        string bundle = file.Folder[BundleFolder.Length..];
        var kind = bundle.StartsWith("ACT/") ? CMissionName.ACTIVITY : CMissionName.MainLine;
        return new(0, kind, 0, new StgDataConfigure { configureName = file.Name }) { ScriptBundle = bundle };
    }

    /// <summary>
    /// Divides the damage so that a weapon below the recommended score does as much as one that just meets it. Where nothing is
    /// recommended, any weapon does about the health of a walker in a second, a sniper rifle more with each shot.
    /// </summary>
    float DamageDivisorFor(string weapon)
    {
        float score = ProfileGunData.GetScore(weapon);
        if (Config.GetWeaponDamageReduce() is > 0 and var divisor)
            return divisor * GunScore.DamageRateOf(Math.Min(0, score - Config.GetRecommandWeaponScore()), 0);
        return ProfileGunConfigs.GetGunType(weapon) == GunType.Sniper
            ? 0.0455f * GunScore.DamageRateOf(score, GunScore.SniperBasePoints)
            : 10 * GunScore.DamageRateOf(score, GunScore.BasePoints) / 95;
    }
}
