namespace Linxi.Game;

/// <summary>A mission of the catalogue that the player can start.</summary>
public sealed record MissionChoice(int Map, CMissionName Kind, int Index, StgDataConfigure Config)
{
    const int ReplayDivisor = 20;

    public static IEnumerable<MissionChoice> All =>
        from map in StgDataMapResource.INSTANCE.dataMap.Index()
        from kind in Enum.GetValues<CMissionName>()
        from mission in map.Item.Get(kind)!.datas.Index()
        where mission.Item.configureName != ""
        select new MissionChoice(map.Index, kind, mission.Index, mission.Item);

    public string Name => Config.configureName;
    public bool IsCleared => Index < Progress.GetIndex(Kind) || WasWonOutOfTurn;
    public bool IsNext => Index == Progress.GetIndex(Kind);
    public int Reward => IsCleared ? Config.baseReward / ReplayDivisor : Config.baseReward;

    ProfileStgData Progress => ProfileStgData.GetStgData(Map);
    bool WasWonOutOfTurn => Kind == CMissionName.MainLine && ProfileStgData.firstPassList.Contains(ProfileStgData.Id(Map, Index));

    /// <summary>Sets the static parameters of the loader and loads the mission, with one or two weapons.</summary>
    public void Start(IReadOnlyList<string> weapons)
    {
        GameStgLoader.missionName = Kind;
        GameStgLoader.mapIndex = Map;
        GameStgLoader.stgConfig = Config;
        GameStgLoader.baseReward = Reward;
        GameStgLoader.isCapMission = 0;
        GameStgLoader.isSniper = false;
        GameStgLoader.actScoreMul = 1;
        StgZombieBornDealer.hpMul = 1;
        Progress.SetSelectedIndex(Kind, Index);
        ProfileStgData.isDlc = false;
        Arm(weapons);
        AudioManager.INSTANCE.StopBG();
        Scenes.Load(GameStgLoaderController.SceneName);
    }

    void Arm(IReadOnlyList<string> weapons)
    {
        GameMenuController.item1Name = Profile.Item1Name;
        GameMenuController.item2Name = Profile.Item2Name;

        // Weapons cannot be upgraded yet, so the divisor is limited to what the equipped ones can cope with.
        float configured = Config.GetWeaponDamageReduce() is > 0 and var reduce ? reduce : 1;
        GameWeaponController.SetLoadout(weapons, Math.Min(configured, weapons.Min(DamageDivisorFor)));
    }

    // With this divisor a weapon of any score deals about the health of one walker per second.
    static float DamageDivisorFor(string weapon) => 10 * MathF.Pow(2, (ProfileGunData.GetScore(weapon) - 106) / 100f) / 95;
}
