namespace Linxi.Game;

/// <summary>A person or object that zombies attack instead of the hero. The mission fails when it is destroyed.</summary>
public class ZombieTarget : StgPrefabAbs
{
    // A target on another floor loses to a much farther one on the zombie's own floor.
    const float HeightWeight = 25;
    const float MaxCost = 1_000_000;

    public float maxBlood = 20;

    /// <summary>The feedback for a hit.</summary>
    public string? hitSound;
    public UITweener? hitTween;

    /// <summary>The two destinations of a walking person.</summary>
    public Vector3 targetPos, targetPos2 = new(10, 0, 0);

    public static List<ZombieTarget> targets { get; } = [];

    /// <summary>May be true while <see cref="Get(Vector3)"/> finds none, as only that removes destroyed targets.</summary>
    public static bool isExist => targets.Count > 0;

    public float blood { get; private set; }

    public static void Clear() => targets.Clear();

    public static ZombieTarget? Get(SceneObject zombieTrans) => Get(zombieTrans.Position);

    /// <summary>The nearest target, or the newer of two that are equally near.</summary>
    public static ZombieTarget? Get(Vector3 zombiePos)
    {
        targets.RemoveAll(static target => target.IsDestroyed);
        (ZombieTarget? Target, float Cost) best = (null, MaxCost);
        for (int i = targets.Count - 1; i >= 0; i--)
        {
            var offset = targets[i].Owner.Position - zombiePos;
            float cost = Math.Abs(offset.Y) * HeightWeight + offset.Length();
            if (cost < best.Cost) best = (targets[i], cost);
        }
        return best.Target;
    }

    /// <summary>The point that an attacker at the given position should walk to.</summary>
    public virtual Vector3 PointFor(Vector3 attacker) => Owner.Position;

    // The target is registered before the script continues, so that the next wave already finds it.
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
        PlayHitFeedback();
        if (blood <= 0) OnHealthDepleted();
    }

    /// <summary>Takes it out of the level.</summary>
    public void Remove()
    {
        targets.Remove(this);
        Owner.DestroyNow();
    }

    /// <summary>Leaves it to the zombies.</summary>
    public virtual void GiveUp() => Remove();

    protected virtual void PlayHitFeedback()
    {
        hitTween?.Replay();
        if (hitSound != null) AudioManager.INSTANCE.PlayAt(hitSound, Owner.Position);
    }

    protected virtual void OnHealthDepleted() => HeroController.INSTANCE?.MissionFailed();
}
