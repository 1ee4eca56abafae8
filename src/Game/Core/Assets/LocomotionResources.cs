namespace Linxi.Game;

/// <summary>The enemies' animation state machines, from one bundle. Wait for <see cref="isLoad"/> before using them.</summary>
public static class LocomotionResources
{
    const string BundleName = "anicontrol";

    static Bundle? assetbundle;

    public static bool isLoad => assetbundle != null;

    public static bool isDoing { get; private set; }

    /// <summary>Starts the one load; after a failure the next call tries again.</summary>
    public static void LoadAll()
    {
        if (isLoad || isDoing) return;
        isDoing = true;
        var loader = AssetBundleLoader.GetLoader(BundleName);
        loader.loadEnd = loader.loadFailed = LoadEnd;
        loader.Load();
    }

    public static AnimationStateMachine? Get(string name)
    {
        var stateMachine = assetbundle?.Get<AnimationStateMachine>(name);
        if (stateMachine == null) Log.Warning(isLoad ? $"AnimatorController {name} not found" : "assetbundle not load");
        return stateMachine;
    }

    /// <summary>Preloads every state machine with its clips, so that spawning an enemy causes no hitch.</summary>
    public static void ReadAll()
    {
        foreach (var file in assetbundle?.Files ?? [])
            assetbundle!.Get<AnimationStateMachine>(file.Name);
    }

    public static void Clear()
    {
        assetbundle?.Unload();
        assetbundle = null;
    }

    static void LoadEnd(AssetBundleLoader loader)
    {
        isDoing = false;
        assetbundle = loader.bundle;
    }
}
