namespace Linxi.Game;

/// <summary>The enemies' animation state machines, from one bundle. Wait for <see cref="isLoad"/> before using them.</summary>
public static class LocomotionResources
{
    public const string MirrorSuffix = "Mirror";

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

    /// <summary>
    /// Loads a state machine and its mirror image with their clips, so that spawning an enemy causes no hitch. False if one
    /// is damaged.
    /// </summary>
    public static bool Preload(string name) => assetbundle is { } bundle
        && bundle.Files.Where(file => file.Name == name || file.Name == name + MirrorSuffix)
            .Count(file => bundle.Get<AnimationStateMachine>(file.Name) == null) == 0;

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
