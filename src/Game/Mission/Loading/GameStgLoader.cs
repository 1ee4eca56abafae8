using System.Collections;
using System.Xml;

namespace Linxi.Game;

/// <summary>Loads the mission that its static fields name: script, level, templates and at last the hero.</summary>
public sealed class GameStgLoader : Component
{
    const float stgDataBundleLoadPercent = 0.1f, sceneBundleLoadPercent = 0.5f, sceneInstantiatePercent = 0.3f;
    const string HeroTemplate = "Main/Hero", HudTemplate = "UI/GameUIRoot";

    public static bool isSniper;
    public static int mapIndex;
    public static CMissionName missionName = CMissionName.MainLine;
    public static int isCapMission;
    public static StgDataConfigure? stgConfig;
    public static int baseReward;
    public static float actScoreMul = 1;

    public static string stgDataBundleName { get; private set; } = "";
    public static string sceneName { get; private set; } = "";
    public static string sceneBundleName { get; private set; } = "";
    public static StgData? stgData { get; private set; }

    /// <summary>Why the last load failed, until somebody has told the player.</summary>
    public static string? failure { get; set; }

    public Action<GameStgLoader, float>? loadRoutineDelegate { get; set; }
    public Action<GameStgLoader>? loadEndDelegate { get; set; }
    public Action<GameStgLoader>? loadFailedDelegate { get; set; }

    /// <summary>Read ahead, so that the first shot, hit and kill of a mission need no disk.</summary>
    public static IEnumerable<string> AlwaysLoadPrefabs =>
    [
        .. Bloody("Effect/Blood/BloodSplatLarge", "Effect/Blood/BloodSplatReborn", "Effect/Blood/BloodSplatSpoiler",
            "Effect/Blood/BloodSplatSuperLarge", "Effect/Blood/BloodUI1", "Effect/Blood/BloodUIBoomHead", "Effect/Blood/BloodUIGrain",
            "Effect/ZombieAttacked2", "Effect/ZombieAttack", "Effect/ZombieAttacked", "Effect/ZombieAttackedPus"),
        "Effect/Blood/PusSplatLarge", "UI/AimPointNormal", "UI/GameContinuousKill3", "UI/GameContinuousKill5",
        "UI/GameContinuousKill10", "UI/GameGetScoreEffect", "UI/GameHeadshotEffect",
        "UI/GameModeHeadshotEffect", "UI/GameModeKillEffect", "UI/GameUIGoldBoomEffect", "Add/GrenadeNormal", "Effect/BloodBoxEffect",
        "Weapon/Bullet/BulletBoomSand", "Weapon/Bullet/BulletBoomMetal", "Effect/GrenadeNormalBoom", "Effect/OilBox_Explosion",
    ];

    /// <summary>Ends in exactly one of the end and the failure callback.</summary>
    public void StartLoad()
    {
        Owner.Survive();
        failure = null;
        sceneBundleName = "";
        InitState();
        Run(Load());
    }

    public static void InitState() => stgDataBundleName =
        isSniper ? "_StgDatas_Sniper"
        : isCapMission == 1 ? "ACT/" + Constants.capMissionName
        : missionName == CMissionName.ACTIVITY ? MissionActDatas.Get(mapIndex)?.STAGE_FILE_ID ?? ""
        : missionName == CMissionName.WeaponLearn ? "_StgDatas_0"
        : "_StgDatas_" + mapIndex;

    public static void ReleaseBundles()
    {
        AssetBundleStorer.ReleaseForced(stgDataBundleName);
        AssetBundleStorer.ReleaseForced(sceneBundleName);
    }

    static IEnumerable<string> Bloody(params string[] paths) => paths.Select(path => path + Profile.RiverCrabString);

    IEnumerator Load()
    {
        ClipManager.ReadAll();
        yield return LoadBundle(stgDataBundleName);
        ReadScript();
        if (failure != null) yield break;

        loadRoutineDelegate?.Invoke(this, stgDataBundleLoadPercent);
        yield return LoadBundle(sceneBundleName);
        if (failure != null) yield break;

        loadRoutineDelegate?.Invoke(this, stgDataBundleLoadPercent + sceneBundleLoadPercent);
        var level = Scenes.Load(sceneName);
        yield return level;
        if (level.Failure != null) Fail(level.Failure);
        if (failure != null) yield break;

        loadRoutineDelegate?.Invoke(this, stgDataBundleLoadPercent + sceneBundleLoadPercent + sceneInstantiatePercent);
        LocomotionResources.LoadAll();
        while (LocomotionResources.isDoing) yield return null;
        if (!LocomotionResources.isLoad) Fail("The animations cannot be loaded");
        else CreateHero();
    }

    IEnumerator LoadBundle(string name)
    {
        var loader = AssetBundleLoader.GetLoader(name);
        loader.loadEnd = _ => AssetBundleStorer.Add(name, loader.bundle!);
        loader.loadFailed = _ => Fail(loader.loadError);
        loader.Load();
        while (!loader.isDone) yield return null;
    }

    void ReadScript()
    {
        string name = stgConfig?.configureName ?? "";
        if (AssetBundleStorer.Get(stgDataBundleName)?.Get<TextAsset>(name) is not { } script)
        {
            Fail($"There is no stage script \"{name}\"");
            return;
        }
        try
        {
            stgData = StgDataManager.LoadStgData(script);
            sceneName = stgData.dataHead.map;
            sceneBundleName = "_Scene" + sceneName;
        }
        catch (XmlException error)
        {
            Fail($"{script.File}: {error.Message}");
        }
    }

    void CreateHero()
    {
        if (PrefabResources.Get(HeroTemplate) == null || PrefabResources.Get(HudTemplate) == null)
        {
            Fail("The hero or his display is missing");
            return;
        }
        foreach (string path in AlwaysLoadPrefabs.Concat(TemplatesOfScript())) PrefabResources.Load(path);
        PrepareZombies();
        PrefabResources.Spawn(HeroTemplate);
        Assets.Get<Template>("Effect/AdditionEffect" + sceneName)?.Copy().Active = true;
        loadRoutineDelegate?.Invoke(this, 1);
        loadEndDelegate?.Invoke(this);
        Owner.Destroy();
    }

    // Reading a model takes several frames' worth of time, which must not fall into a fight.
    static IEnumerable<string> TemplatesOfScript() =>
        stgData!.evtList.OfType<StgEventPlacing>().Select(placing => placing.TemplatePath).Distinct();

    static void PrepareZombies()
    {
        LocomotionResources.ReadAll();
        foreach (int type in stgData!.evtList.SelectMany(stgEvent => stgEvent.Waves).Select(wave => wave.type).Distinct())
        {
            ZombieBornPool.Prepare(type);
        }
    }

    void Fail(string reason)
    {
        if (failure != null) return;
        failure = reason;
        Log.Warning($"The mission cannot be loaded: {reason}");
        ReleaseBundles();
        loadFailedDelegate?.Invoke(this);
        Owner.Destroy();
    }
}
