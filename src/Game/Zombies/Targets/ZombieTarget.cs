namespace Linxi.Game;

/// <summary>Somebody or something that zombies go for instead of the hero. The mission fails when it is lost.</summary>
public class ZombieTarget : StgPrefabAbs
{
    // A target on another floor loses against a much farther one on the zombie's own.
    const float HeightWeight = 25;
    const float HighestCost = 1_000_000;

    public float maxBlood = 20;

    /// <summary>How it answers a blow, to the ear and to the eye.</summary>
    public string? blowSound;
    public UITweener? jolt;

    /// <summary>Where a walking person goes first, and next.</summary>
    public Vector3 targetPos, targetPos2 = new(10, 0, 0);

    public static List<ZombieTarget> targets { get; } = [];

    /// <summary>May be true while <see cref="Get(Vector3)"/> finds nobody: destroyed targets only leave the list there.</summary>
    public static bool isExist => targets.Count > 0;

    public float blood { get; private set; }

    public static void Clear() => targets.Clear();

    public static ZombieTarget? Get(SceneObject zombieTrans) => Get(zombieTrans.Position);

    /// <summary>The nearest target; of two that are equally near, the newer.</summary>
    public static ZombieTarget? Get(Vector3 zombiePos)
    {
        targets.RemoveAll(static target => target.IsDestroyed);
        (ZombieTarget? Target, float Cost) best = (null, HighestCost);
        for (int i = targets.Count - 1; i >= 0; i--)
        {
            var offset = targets[i].Owner.Position - zombiePos;
            float cost = Math.Abs(offset.Y) * HeightWeight + offset.Length();
            if (cost < best.Cost) best = (targets[i], cost);
        }
        return best.Target;
    }

    /// <summary>Where somebody who comes from there can strike it.</summary>
    public virtual Vector3 PointFor(Vector3 striker) => Owner.Position;

    // It is there before its event goes on, so that the very next wave already finds it.
    public override void Show()
    {
        blood = maxBlood;
        targets.Add(this);
        base.Show();
    }

    public virtual void Hit(float dmg)
    {
        if (blood <= 0) return;
        blood -= dmg;
        ShowBlow();
        if (blood <= 0) Lost();
    }

    protected virtual void ShowBlow()
    {
        jolt?.Replay();
        if (blowSound != null) AudioManager.INSTANCE.PlayAt(blowSound, Owner.Position);
    }

    protected virtual void Lost() => HeroController.INSTANCE?.MissionFailed();
}
