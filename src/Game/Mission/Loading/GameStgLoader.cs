/*
 * Runs a mission load as a chain of coroutines. StartLoad clears what the last load left and picks
 * the script bundle; Load then runs the stages in order, since the script names the level and
 * lists the templates and enemies that later stages preload. Stages report trouble through the
 * static failure field, which Load checks after each of them. Conclude waits for that chain, calls
 * Complete or Fail, and destroys the loader's object. MissionRequest.HandOver must have written
 * the public static fields before StartLoad, and the delegates must be set by then too.
 */
using System.Collections;
using System.Xml;

namespace Linxi.Game;

/// <summary>Loads the mission that its static fields select: script, level, templates and finally the hero.</summary>
public sealed class GameStgLoader : Component
{
    /// <summary>
    /// Shares of the progress bar. They add up to 0.9; the animations, the preloading and the hero
    /// report nothing, and Complete fills in the rest.
    /// </summary>
    const float StgDataBundleLoadPercent = 0.1f, SceneBundleLoadPercent = 0.5f, SceneInstantiatePercent = 0.3f;
    const string HeroTemplate = "Main/Hero";
    static readonly string[] Bullets = ["Weapon/Bullet/BulletNormal", "Weapon/Bullet/BulletNormalShotgun"];

    public static bool isSniper;
    public static int mapIndex;
    public static CMissionName missionName = CMissionName.MainLine;
    /// <summary>
    /// 1 for a cap mission, otherwise 0; InitState compares it with 1.
    /// </summary>
    public static int isCapMission;
    /// <summary>
    /// Supplies the name of the script inside its bundle. Without it the name is empty, and
    /// ReadScript looks for that.
    /// </summary>
    public static StgDataConfigure? stgConfig;
    public static int baseReward;
    public static float actScoreMul = 1;

    /// <summary>The activity whose leaderboard gets the score; null if there is none.</summary>
    public static MissionActData? activity;

    /// <summary>Overrides the bundle that belongs to the kind of mission, for scripts outside the catalogue.</summary>
    public static string? scriptBundleName;

    /// <summary>
    /// Sum of the weights reported so far, from 0 up to about 0.9.
    /// </summary>
    float progress;

    /// <summary>
    /// These results are static because they outlive the loader: GameStgUnloader releases the
    /// bundles by name after the mission, when this component is long destroyed.
    /// </summary>
    public static string stgDataBundleName { get; private set; } = "";
    public static string sceneName { get; private set; } = "";
    public static string sceneBundleName { get; private set; } = "";
    public static StgData? stgData { get; private set; }

    /// <summary>The error of the last load, until it has been shown to the player.</summary>
    public static string? failure { get; set; }

    public Action<GameStgLoader, float>? loadRoutineDelegate { get; set; }
    public Action<GameStgLoader>? loadEndDelegate { get; set; }
    public Action<GameStgLoader>? loadFailedDelegate { get; set; }

    /// <summary>Loading the level blocks a frame for long, so it waits until the loading screen has faded in.</summary>
    public Func<bool> CanBlockFrame { get; set; } = () => true;

    /// <summary>The templates that are preloaded, so that the first shot, hit and kill of a mission don't hitch.</summary>
    public static IEnumerable<string> AlwaysLoadPrefabs =>
    [
        .. BloodVariants(
            "Effect/Blood/BloodSplatLarge", "Effect/Blood/BloodSplatReborn", "Effect/Blood/BloodSplatSpoiler",
            "Effect/Blood/BloodSplatSuperLarge", "Effect/Blood/BloodUI1", "Effect/Blood/BloodUIBoomHead",
            "Effect/Blood/BloodUIGrain",
            "Effect/ZombieAttack", "Effect/ZombieAttacked", "Effect/ZombieAttacked2", "Effect/ZombieAttackedPus"),
        "Effect/Blood/PusSplatLarge", "Effect/BloodBoxEffect", "Effect/GrenadeNormalBoom", "Effect/OilBox_Explosion",
        "UI/AimPointNormal", "UI/GameContinuousKill3", "UI/GameContinuousKill5", "UI/GameContinuousKill10",
        "UI/GameGetScoreEffect", "UI/GameHeadshotEffect", "UI/GameKillSpecialEffect", "UI/GameModeHeadshotEffect",
        "UI/GameModeKillEffect", "UI/GameUIGoldBoomEffect", "UI/GameAddCoin", "UI/TalkView", "Add/GrenadeNormal",
        "Weapon/Bullet/BulletBoomSand", "Weapon/Bullet/BulletBoomMetal", "Weapon/Bullet/BulletBoomSandNoHole",
        "Weapon/Bullet/BulletBoomMetalNoHole", "Weapon/shell", "Weapon/shellShotgun", "Effect/FireSmoke", "Effect/HitGround",
        "Effect/Surfacing", "Effect/BoxBrokenEffect", "Effect/GiftBoxBoom", "Effect/BottleBrokenEffect", "Item/StoneBreakEffect",

        // The loading screen after the mission shows it at once.
        "UI/Backdrop",
    ];

    /// <summary>
    /// Loads the mission, and calls either <see cref="loadEndDelegate"/> or <see cref="loadFailedDelegate"/>, once.
    /// </summary>
    public void StartLoad()
    {
        Log.Info("load 1");
        // LoadLevel changes the scene while the coroutines of this component are still running, so
        // its object has to outlast the change.
        Owner.Survive();
        // The field is static: an error left from an earlier load would end Load after its first
        // stage.
        failure = null;
        // ReadScript sets this only on success. After a failed script, Fail would otherwise
        // release a bundle under the previous mission's level name.
        sceneBundleName = "";
        TonedDownMode.MissionBegins();
        Physics.WarmUp();
        InitState();
        // Conclude waits on Load from outside, so it also gets to handle a load that ended with an
        // error instead of a failure message.
        StartCoroutine(Conclude(StartCoroutine(Load())));
    }

    /// <summary>
    /// The first match wins, so the order matters: an explicit bundle beats everything, and a cap
    /// mission, which is also of the kind WeaponLearn, must be tested before that kind. A main line
    /// mission on map 3 falls through to "_StgDatas_3".
    /// </summary>
    public static void InitState() => stgDataBundleName = scriptBundleName ?? (
        isSniper ? "_StgDatas_Sniper"
        : isCapMission == 1 ? "ACT/" + Constants.capMissionName
        : missionName == CMissionName.ACTIVITY ? activity?.ScriptBundle ?? ""
        : missionName == CMissionName.WeaponLearn ? "_StgDatas_0"
        : "_StgDatas_" + mapIndex);

    /// <summary>
    /// Works on the static names, so it serves both a failed load and the unloader after a mission.
    /// </summary>
    public static void ReleaseBundles()
    {
        AssetBundleStorer.ReleaseForced(stgDataBundleName);
        AssetBundleStorer.ReleaseForced(sceneBundleName);
    }

    static IEnumerable<string> BloodVariants(params string[] paths) => paths.Select(path => path + Profile.RiverCrabString);

    IEnumerator Load()
    {
        // Creating these iterators runs none of their code. Each body starts only when it is
        // yielded, so LoadLevelBundle reads the sceneBundleName that LoadScript has just set.
        IEnumerator[] stages = [LoadScript(), LoadLevelBundle(), LoadLevel(), LoadAnimations(), PreloadFight(), CreateHero()];
        foreach (var stage in stages)
        {
            yield return stage;
            if (failure != null) yield break;
        }
    }

    IEnumerator Conclude(Coroutine load)
    {
        yield return load;
        // A message set by a stage takes precedence over the coroutine's own error.
        failure ??= load.Error?.Message;
        if (failure == null) Complete();
        else Fail();
        Owner.Destroy();
    }

    IEnumerator LoadScript()
    {
        Log.Info($"{stgDataBundleName} {mapIndex}");
        yield return LoadBundle(stgDataBundleName);
        // LoadBundle ends normally even when it fails, so the script may only be read if no
        // failure was recorded.
        if (failure == null) ReadScript(stgConfig?.configureName ?? "");
        AddProgress(StgDataBundleLoadPercent);
    }

    IEnumerator LoadLevelBundle()
    {
        yield return LoadBundle(sceneBundleName);
        Log.Info("load 3");
        AddProgress(SceneBundleLoadPercent);
    }

    IEnumerator LoadLevel()
    {
        string[] guns = [GameWeaponController.gun1Name, GameWeaponController.gun2Name];
        // Reads the files of the coming stages ahead, before the level load blocks.
        // ScriptTemplates needs stgData, which LoadScript has filled by now.
        yield return ReadAhead.Of(
        [
            $"Scenes/{sceneName}", $"bundles/{sceneBundleName}/{sceneName}", HeroTemplate, GameMenu.TemplatePath,
            .. guns.Select(gun => ProfileGunConfigs.AssetPath(gun, "Hand")), .. Bullets, .. AlwaysLoadPrefabs, .. ScriptTemplates(),
        ]);
        yield return Wait.Until(CanBlockFrame);
        Log.Info($"load 5.5 {sceneName}");
        var level = Scenes.Load(sceneName);
        yield return level;
        // Null on success, which leaves the load running.
        failure = level.Failure;
        Log.Info($"load 5.5 {sceneName} Done");
        AddProgress(SceneInstantiatePercent);
    }

    static IEnumerator LoadAnimations()
    {
        Log.Info("load 5.5 locomotion ");
        LocomotionResources.LoadAll();
        // Polls once per frame; isLoad is only meaningful after isDoing has turned false.
        while (LocomotionResources.isDoing)
            yield return null;
        if (!LocomotionResources.isLoad) failure = "The animations cannot be loaded";
    }

    // Each part has a step of its own, and pauses between its pieces, so that the loading screen stays animated.
    static IEnumerator PreloadFight()
    {
        yield return FrameBudget.Pause();
        Log.Info("load 6");
        // Checks for the components as well as the templates, so that a damaged one ends the load
        // here and not when CreateHero spawns the hero.
        if (PrefabResources.Get(HeroTemplate)?.Get<HeroController>() == null
            || PrefabResources.Get(GameMenu.TemplatePath)?.Get<GameMenu>() == null)
        {
            failure = "The hero or his display is missing";
            yield break;
        }
        yield return FrameBudget.Pause();
        yield return null;
        var enemies = ScriptEnemies();
        yield return ReadAhead.Of(enemies.SelectMany(enemy => enemy.Templates.Append(ZombieTypeItem.Folder + enemy.typeName)));
        foreach (var enemy in enemies)
        {
            // A damaged enemy doesn't end the loop. The failure is checked after the bullets,
            // whose message replaces this one if both are damaged.
            if (!enemy.Preload()) failure = "The animations are damaged";
            yield return FrameBudget.Pause();
        }
        if (Bullets.Any(path => PrefabResources.Get(path) == null)) failure = "The bullets are damaged";
        if (failure != null) yield break;
        yield return null;
        yield return PreloadSounds(enemies);
        yield return null;
        // The same paths were read ahead in LoadLevel; here the templates themselves are loaded,
        // with a pause after each.
        foreach (string path in AlwaysLoadPrefabs.Concat(ScriptTemplates()))
        {
            PrefabResources.Load(path);
            yield return FrameBudget.Pause();
        }
        yield return null;
        yield return CShatterTool.Rehearse(ScriptTemplates());
    }

    /// <summary>
    /// Runs last, so the hero appears only when the level, animations and templates are in place.
    /// </summary>
    static IEnumerator CreateHero()
    {
        yield return null;
        Log.Info("load 6.1");
        PrefabResources.Spawn(HeroTemplate);

        // What a level adds to each of its missions, if anything.
        Assets.Get<Template>("Effect/AdditionEffect" + sceneName)?.Copy().Active = true;
    }

    static IEnumerator LoadBundle(string name)
    {
        var loader = AssetBundleLoader.GetLoader(name);
        // Both callbacks are attached before Load, so that neither outcome can be missed, however
        // early it comes.
        loader.loadEnd = _ => AssetBundleStorer.Add(name, loader.bundle!);
        loader.loadFailed = _ => failure = loader.loadError;
        loader.Load();
        while (!loader.isDone)
            yield return null;
    }

    static void ReadScript(string name)
    {
        Log.Info($"load 2:{name}");
        // Covers both a bundle that isn't stored and a bundle without a text of this name.
        if (AssetBundleStorer.Get(stgDataBundleName)?.Get<TextAsset>(name) is not { } script)
        {
            failure = $"There is no stage script \"{name}\"";
            return;
        }
        // Only malformed XML becomes a failure with the script's file name; other exceptions leave
        // the method. A script whose map is "Town" gives the bundle "_SceneTown".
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

    // Loading a model takes several frames, which must not happen during a fight.
    static IEnumerable<string> ScriptTemplates() =>
        stgData!.evtList.OfType<StgEventPlacing>().Select(placing => placing.TemplatePath).Distinct();

    /// <summary>
    /// Waves of all events in the script; requires that ReadScript has succeeded.
    /// </summary>
    static IEnumerable<StgZombieWave> ScriptWaves() => stgData!.evtList.SelectMany(stgEvent => stgEvent.Waves);

    /// <summary>One instance of each kind of enemy in the script, which knows what has to be preloaded for it.</summary>
    static List<ZombieAbs> ScriptEnemies()
    {
        ZombieTypeManager.LoadAll();
        // Type and behaviour count together: three waves of one type with two behaviours give two
        // samples.
        var spawned = ScriptWaves().Select(wave => (wave.type, wave.behaviour)).Distinct()
            .Select(kind => ZombieBornPool.Sample(kind.type, kind.behaviour));
        // Paths without a template drop out here.
        var placed = ScriptTemplates().Select(Assets.Get<Template>).OfType<Template>().ToList();
        // Adds the templates that born nodes inside the placed objects refer to, one level deep.
        // The inner ToList finishes the query before AddRange changes the list that it reads.
        placed.AddRange(placed.SelectMany(item => item.Root.GetAllBelow<PrefabBornNode>())
            .Select(node => node.prefabName).OfType<Template>().Distinct().ToList());
        // Placed objects without a ZombieAbs at their root, such as scenery, are filtered out.
        return [.. spawned.Concat(placed.Select(item => item.Root.Get<ZombieAbs>())).OfType<ZombieAbs>()];
    }

    static IEnumerator PreloadSounds(List<ZombieAbs> enemies)
    {
        // The voices are gathered once, when the method is called; the returned routine then tests
        // each clip against the set.
        var voices = enemies.SelectMany(enemy => enemy.Voices).ToHashSet();
        return ClipManager.Preload(clip => ZombieVoice.IsHeardAmong(voices, clip));
    }

    /// <summary>
    /// Passes on the running total, not the single weight. Without a listener the sum isn't
    /// evaluated, so progress stays as it was.
    /// </summary>
    void AddProgress(float weight) => loadRoutineDelegate?.Invoke(this, progress += weight);

    void Complete()
    {
        Log.Info("load 7");
        activity?.Begin();
        // The loading screen hides only once its bar is full, and the weights alone stop short of
        // that.
        loadRoutineDelegate?.Invoke(this, 1);
        loadEndDelegate?.Invoke(this);
    }

    void Fail()
    {
        Log.Warning($"The mission cannot be loaded: {failure}");
        // Comes before the delegate, which on the loading screen goes on to load the menu.
        ReleaseBundles();
        loadFailedDelegate?.Invoke(this);
    }
}
