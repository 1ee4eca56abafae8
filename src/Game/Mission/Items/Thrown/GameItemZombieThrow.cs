namespace Linxi.Game;

/// <summary>
/// Something thrown at the hero or at a person. It flies an arc of fixed time, and can be shot down on its way.
/// </summary>
public abstract class GameItemZombieThrow : GameItemInteractive
{
    const float FlashSeconds = 0.5f;

    public float hp = 1;
    public float dmgToHero = 1;

    /// <summary>The rotation in flight, in degrees per second about the object's own axes.</summary>
    public Vector3 tumble;

    SceneObject? target, targetTrans;
    Vector3 startPos, offset;
    float funA, time, timer;

    protected bool isThrown { get; private set; }

    public bool isExploded { get; private set; }

    /// <summary>The point at which the flight ends.</summary>
    protected Vector3 targetPos { get; private set; }

    protected virtual bool CanBeHit => true;
    protected virtual Color HitFlash => new(0.1f, 0.36f, 0, 0.35f);
    protected virtual float CameraImpulse => 220;

    /// <summary>
    /// Throws the object along an arc. A negative <paramref name="arc"/> lifts the middle of the flight by a quarter of its
    /// amount.
    /// </summary>
    public void Throw(SceneObject? victim, Vector3 from, Vector3 to, float arc, float speed)
    {
        (target, startPos, targetPos, funA) = (victim, from, to, arc);
        time = Vector3.Distance(from, to) / speed;
        timer = 0;
        isThrown = true;
        Owner.SetParent(null, keepWorldPose: true);
        Owner.Active = true;
    }

    /// <summary>Throws the object at a moving target. The duration of the flight doesn't change with the distance.</summary>
    public void ThrowTrace(SceneObject? victim, Vector3 from, SceneObject followed, Vector3 above, float arc, float speed)
    {
        (targetTrans, offset) = (followed, above);
        Throw(victim, from, followed.Position + above, arc, speed);
    }

    public override void Hit(float dmg, float force, Vector3 forceDir, Vector3 postion, bool isHitByBullet)
    {
        if (isExploded || !CanBeHit) return;
        hp -= dmg;
        if (hp <= 0) Burst(BoomOnAir);
    }

    protected override void Step()
    {
        if (!isThrown || isExploded) return;
        if (targetTrans.Alive() is { } followed) targetPos = followed.Position + offset;
        timer += Time.Delta;
        float t = timer < time ? timer / time : 1;
        Owner.Position = Vector3.Lerp(startPos, targetPos, t) + Vector3.UnitY * (funA * t * (t - 1));
        Owner.Rotation *= Quaternion.FromEuler(tumble * Time.Delta);
        if (t >= 1) Burst(BoomOnTarget);
    }

    protected abstract void BoomOnTarget();
    protected abstract void BoomOnAir();

    /// <summary>Damages its target; a hit on the hero also shows on the screen.</summary>
    protected void HurtTarget()
    {
        if (!Damage(dmgToHero)) return;
        GameMenu.INSTANCE!.colorFlash.FlashToForced(HitFlash, FlashSeconds);
        GameCameraController.INSTANCE!.ApplyForce(new(-CameraImpulse, 0, 0));
        OnHeroHit();
    }

    protected virtual void OnHeroHit() { }

    /// <summary>Damages the target. Returns true if it is the hero.</summary>
    protected bool Damage(float amount)
    {
        if (HeroController.INSTANCE is { } hero && target == hero.Owner)
        {
            hero.Hit(amount, isRight: false);
            return true;
        }
        target.Alive()?.Get<ZombieTarget>()?.Hit(amount);
        return false;
    }

    void Burst(Action boom)
    {
        isExploded = true;
        boom();
    }
}
