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

    /// <summary>Set for a script that the catalogue doesn't list.</summary>
    public string? ScriptBundle { get; init; }

    public string Name => Config.configureName;

    /// <summary>How hard it is, the server would tell.</summary>
    bool IsActivity => Kind == CMissionName.ACTIVITY;

    int Reward => IsCleared ? MissionRules.Of(Map, Kind).ReplayReward(Config.baseReward) : Config.baseReward;

    /// <summary>In its turn or out of it.</summary>
    bool IsCleared => Index < ProfileStgData.GetStgData(Map).GetIndex(Kind)
        || Kind == CMissionName.MainLine && ProfileStgData.firstPassList.Contains(ProfileStgData.Id(Map, Index));

    /// <summary>Takes a mission of the catalogue, or any other stage script by its file: "Town_02_09", "ACT/duel/data".</summary>
    public static MissionChoice Named(string script) =>
        All.FirstOrDefault(mission => mission.Name.Equals(script, StringComparison.OrdinalIgnoreCase))
        ?? Unlisted(script)
        ?? throw new StartFailure($"There is no stage script \"{script}\".");

    /// <summary>Starts it with one or two weapons.</summary>
    public void Start(IReadOnlyList<string> weapons)
    {
        // The weapons may be weaker than a player's would be by then, so the divisor is limited to what they can cope with.
        float configured = Config.GetWeaponDamageReduce() is > 0 and var reduce ? reduce : IsActivity ? float.MaxValue : 1;
        new MissionRequest(Config)
        {
            Map = Map,
            Kind = Kind,
            Index = Index,
            ScriptBundle = ScriptBundle,
            Reward = Reward,
            Gun1 = new(weapons[0]),
            Gun2 = new(weapons.ElementAtOrDefault(1) ?? ""),
            DamageDivisor = Math.Min(configured, weapons.Min(DamageDivisorFor)),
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

    // With this divisor a weapon of any score deals about the health of one walker per second; a sniper rifle more with each
    // shot.
    float DamageDivisorFor(string weapon)
    {
        float score = ProfileGunData.GetScore(weapon);
        bool isForScopes = Kind == CMissionName.Sniper || IsActivity && ProfileGunConfigs.GetGunType(weapon) == GunType.Sniper;
        return isForScopes
            ? 0.0455f * MathF.Pow(2, (score + 194) / 100)
            : 10 * MathF.Pow(2, (score - 106) / 100) / 95;
    }
}
