namespace Linxi.Game;

/// <summary>
/// The settings of a new mission. Writes every static field that the loader, the weapons and the HUD read, so that nothing is
/// left over from the mission before.
/// </summary>
public sealed record MissionRequest(StgDataConfigure Config)
{
    /// <summary>The map; for an activity its area.</summary>
    public int Map { get; init; }

    public CMissionName Kind { get; init; }

    /// <summary>
    /// The mission's position in the list of its kind, from which the result screen tells a first clear from a replay.
    /// </summary>
    public int Index { get; init; }

    /// <summary>The bundle of the stage script; null for the one that belongs to the kind and the map.</summary>
    public string? ScriptBundle { get; init; }

    /// <summary>The activity whose leaderboard gets the score; null if there is none.</summary>
    public MissionActData? Activity { get; init; }

    /// <summary>The reward for a win, in the currency of the mission's kind.</summary>
    public int Reward { get; init; }

    /// <summary>
    /// Whether this is the daily trial for bottle caps, which is of the kind <see cref="CMissionName.WeaponLearn"/>.
    /// </summary>
    public bool IsCapMission { get; init; }

    /// <summary>The weapons and items to take along; by default those that are equipped.</summary>
    public MissionGun Gun1 { get; init; } = new(Profile.Gun1Name);
    public MissionGun Gun2 { get; init; } = new(Profile.Gun2Name);
    public string Item1 { get; init; } = Profile.Item1Name;
    public string Item2 { get; init; } = Profile.Item2Name;

    /// <summary>Divides the damage of both weapons.</summary>
    public float DamageDivisor { get; init; } = 1;

    /// <summary>Leaves the current scene for the loading screen. If that is damaged, the menu starts again and tells the player.</summary>
    public void Start()
    {
        HandOver();
        AudioManager.INSTANCE.StopBG();
        var load = Scenes.Load(GameStgLoaderController.SceneName);
        load.Then(null, () =>
        {
            if (load.Failure == null) return;
            GameStgLoader.failure = load.Failure;
            Scenes.Require(MenuLoader.SceneName);
        });
    }

    /// <summary>Writes the settings without leaving the scene, for a screen that runs the loader itself.</summary>
    public void HandOver()
    {
        GameStgLoader.stgConfig = Config;
        GameStgLoader.mapIndex = Map;
        GameStgLoader.missionName = Kind;
        GameStgLoader.scriptBundleName = ScriptBundle;
        GameStgLoader.baseReward = Reward;
        GameStgLoader.activity = Activity;
        GameStgLoader.actScoreMul = Activity?.ScoreFactor ?? 1;
        GameStgLoader.isCapMission = IsCapMission ? 1 : 0;
        GameStgLoader.isSniper = Kind == CMissionName.Sniper;
        ProfileStgData.isDlc = Map >= Constants.DLC_OFFSET;
        ProfileStgData.GetStgData(Map).SetSelectedIndex(Kind, Index);
        StgZombieBornDealer.hpMul = 1;

        (GameWeaponController.gun1Name, GameWeaponController.gun1Reduce, GameWeaponController.isGun1Right) = Gun1;
        (GameWeaponController.gun2Name, GameWeaponController.gun2Reduce, GameWeaponController.isGun2Right) = Gun2;
        GameWeaponController.dmgReduce = DamageDivisor;
        GameMenuController.item1Name = Item1;
        GameMenuController.item2Name = Item2;
    }
}

/// <summary>A weapon to take along; an empty name for none.</summary>
/// <param name="Reduce">Divides the weapon's damage if it is too weak for the mission.</param>
/// <param name="IsRight">Whether the mission allows the weapon; otherwise it stays behind.</param>
public readonly record struct MissionGun(string Name, float Reduce = 1, bool IsRight = true);
