namespace Linxi.Game;

/// <summary>The scene's object pools for effects of shots, one for each template.</summary>
public sealed class EffectPools : Component
{
    /// <summary>The maximum of one effect at a time; beyond it the oldest is reused.</summary>
    public const int Limit = 48;

    readonly Dictionary<SceneObject, EffectPool> pools = [];

    static EffectPools INSTANCE => field = field.Alive() ?? new SceneObject(nameof(EffectPools)).Add<EffectPools>();

    public static SceneObject? Show(string path, Vector3 position, Quaternion rotation, SceneObject? parent = null) =>
        PrefabResources.Get(path) is { } template ? Of(template, Limit).Take(position, rotation, parent) : null;

    public static EffectPool Of(SceneObject template, int limit)
    {
        var pools = INSTANCE.pools;
        return pools.TryGetValue(template, out var known) ? known : pools[template] = new(template, limit);
    }

    // Until the next mission's first effect, the pools would keep this one's weapons and zombies in memory.
    protected override void Destroyed() => pools.Clear();
}
