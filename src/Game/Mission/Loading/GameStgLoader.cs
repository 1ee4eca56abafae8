using System.Collections;
using System.Xml;

namespace Linxi.Game;

/// <summary>Loads the mission that its static fields name: script, level, templates and at last the hero.</summary>
public sealed class GameStgLoader : Component
{
    const float stgDataBundleLoadPercent = 0.1f, sceneBundleLoadPercent = 0.5f, sceneInstantiatePercent = 0.3f;
    const string HeroTemplate = "Main/Hero";

    public static bool isSniper;
    public static int mapIndex;
    public static CMissionName missionName = CMissionName.MainLine;
    public static int isCapMission;
    public static StgDataConfigure? stgConfig;
    public static int baseReward;
    public static float actScoreMul = 1;

    float progress;

    public static string stgDataBundleName { get; private set; } = "";
    public static string sceneName { get; private set; } = "";
    public static string sceneBundleName { get; private set; } = "";
    public static StgData? stgData { get; private set; }

    /// <summary>Why the last load failed, until somebody has told the player.</summary>
    public static string? failure { get; set; }

    public Action<GameStgLoader, float>? loadRoutineDelegate { get; set; }
    public Action<GameStgLoader>? loadEndDelegate { get; set; }
    public Action<GameStgLoader>? loadFailedDelegate { get; set; }

    /// <summary>Reading the level holds up the picture, so it waits for this: no screen should freeze half faded in.</summary>
    public Func<bool> MayStall { get; set; } = () => true;

    /// <summary>Read ahead, so that the first shot, hit and kill of a mission need no disk.</summary>
    public static IEnumerable<string> AlwaysLoadPrefabs =>
    [
        .. Bloody("Effect/Blood/BloodSplatLarge", "Effect/Blood/BloodSplatReborn", "Effect/Blood/BloodSplatSpoiler"),
        .. Bloody("Effect/Blood/BloodSplatSuperLarge", "Effect/Blood/BloodUI1", "Effect/Blood/BloodUIBoomHead"),
        .. Bloody("Effect/Blood/BloodUIGrain", "Effect/ZombieAttack", "Effect/ZombieAttacked", "Effect/ZombieAttacked2"),
        .. Bloody("Effect/ZombieAttackedPus"),
        "Effect/Blood/PusSplatLarge", "Effect/BloodBoxEffect", "Effect/GrenadeNormalBoom", "Effect/OilBox_Explosion",
        "UI/AimPointNormal", "UI/GameContinuousKill3", "UI/GameContinuousKill5", "UI/GameContinuousKill10",
        "UI/GameGetScoreEffect", "UI/GameHeadshotEffect", "UI/GameModeHeadshotEffect", "UI/GameModeKillEffect",
        "UI/GameUIGoldBoomEffect", "Add/GrenadeNormal", "Weapon/Bullet/BulletBoomSand", "Weapon/Bullet/BulletBoomMetal",
        "Weapon/Bullet/BulletBoomSandNoHole", "Weapon/Bullet/BulletBoomMetalNoHole", "Weapon/Bullet/BulletNormal",
        "Weapon/Bullet/BulletNormalShotgun", "Weapon/shell", "Weapon/shellShotgun", "Effect/FireSmoke", "Effect/HitGround",
        "Effect/BoxBrokenEffect", "Effect/GiftBoxBoom", "UI/GameAddCoin", "UI/TalkView",
    ];

    /// <summary>Ends in exactly one of the end and the failure callback.</summary>
    public void StartLoad()
    {
        Log.Info("load 1");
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
        IEnumerator[] stages = [LoadScript(), LoadLevelBundle(), LoadLevel(), LoadAnimations(), CreateHero()];
        foreach (var stage in stages)
        {
            yield return stage;
            if (failure != null) break;
        }
        if (failure == null) End();
        else GiveUp();
        Owner.Destroy();
    }

    IEnumerator LoadScript()
    {
        Log.Info($"{stgDataBundleName} {mapIndex}");
        yield return LoadBundle(stgDataBundleName);
        if (failure == null) ReadScript(stgConfig?.configureName ?? "");
        Advance(stgDataBundleLoadPercent);
    }

    IEnumerator LoadLevelBundle()
    {
        yield return LoadBundle(sceneBundleName);
        Log.Info("load 3");
        Advance(sceneBundleLoadPercent);
    }

    IEnumerator LoadLevel()
    {
        yield return Wait.Until(MayStall);
        Log.Info($"load 5.5 {sceneName}");
        var level = Scenes.Load(sceneName);
        yield return level;
        failure = level.Failure;
        Log.Info($"load 5.5 {sceneName} Done");
        Advance(sceneInstantiatePercent);
    }

    static IEnumerator LoadAnimations()
    {
        Log.Info("load 5.5 locomotion ");
        LocomotionResources.LoadAll();
        while (LocomotionResources.isDoing)
            yield return null;
        if (!LocomotionResources.isLoad) failure = "The animations cannot be loaded";
    }

    // One step for each heavy piece, so that the loading screen keeps moving.
    static IEnumerator CreateHero()
    {
        Log.Info("load 6");
        if (PrefabResources.Get(HeroTemplate)?.Get<HeroController>() == null
            || PrefabResources.Get(GameMenu.TemplatePath)?.Get<GameMenu>() == null)
        {
            failure = "The hero or his display is missing";
            yield break;
        }
        yield return null;
        ClipManager.ReadAll();
        yield return null;
        foreach (string path in AlwaysLoadPrefabs.Concat(TemplatesOfScript()))
            PrefabResources.Load(path);
        yield return null;
        PrepareZombies();
        yield return null;
        Log.Info("load 6.1");
        PrefabResources.Spawn(HeroTemplate);
        Assets.Get<Template>("Effect/AdditionEffect" + sceneName)?.Copy().Active = true;
    }

    static IEnumerator LoadBundle(string name)
    {
        var loader = AssetBundleLoader.GetLoader(name);
        loader.loadEnd = _ => AssetBundleStorer.Add(name, loader.bundle!);
        loader.loadFailed = _ => failure = loader.loadError;
        loader.Load();
        while (!loader.isDone)
            yield return null;
    }

    static void ReadScript(string name)
    {
        Log.Info($"load 2:{name}");
        if (AssetBundleStorer.Get(stgDataBundleName)?.Get<TextAsset>(name) is not { } script)
        {
            failure = $"There is no stage script \"{name}\"";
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
            failure = $"{script.File}: {error.Message}";
        }
    }

    // Reading a model takes several frames' worth of time, which must not fall into a fight.
    static IEnumerable<string> TemplatesOfScript() =>
        stgData!.evtList.OfType<StgEventPlacing>().Select(placing => placing.TemplatePath).Distinct();

    static void PrepareZombies()
    {
        ZombieTypeManager.LoadAll();
        LocomotionResources.ReadAll();
        foreach (int type in stgData!.evtList.SelectMany(stgEvent => stgEvent.Waves).Select(wave => wave.type).Distinct())
            ZombieBornPool.Prepare(type);
    }

    void Advance(float share) => loadRoutineDelegate?.Invoke(this, progress += share);

    void End()
    {
        Log.Info("load 7");
        loadRoutineDelegate?.Invoke(this, 1);
        loadEndDelegate?.Invoke(this);
    }

    void GiveUp()
    {
        Log.Warning($"The mission cannot be loaded: {failure}");
        ReleaseBundles();
        loadFailedDelegate?.Invoke(this);
    }
}
