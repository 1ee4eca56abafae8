namespace Linxi.Game;

/// <summary>Base of the bullets. The shot's raycast has decided the hit; the bullet flies there and deals the damage.</summary>
public abstract class GunBulletBase : Component
{
    const float MinForceY = 0.3f;
    const float HeadshotFactor = 2;
    const float DecalOffset = 0.025f;

    public float baseDmg = 1;
    public float basePower = 1;

    float timer;
    long launchStep;

    /// <summary>Whatever stops a shot. Pieces that have broken off don't.</summary>
    public static LayerMask Shootable => LayerMask.Except("2DUI", CShatterTool.BreaksLayer);

    public Vector3 targetPos { get; private set; }

    /// <summary>The collider that the shot will hit.</summary>
    protected SceneObject? target { get; private set; }

    protected Vector3 originalPos { get; private set; }
    protected Vector3 targetNormal { get; private set; }
    protected bool isArrived { get; private set; }
    protected float distance { get; private set; }
    protected abstract float bulletSpeed { get; }

    /// <summary>Seconds for which the bullet stays where it has arrived.</summary>
    protected virtual float RestTime => 0;

    /// <summary>The fraction of the damage that is left at the end of the flight.</summary>
    protected virtual float DamageFalloff => 1;

    float maxTime => distance / bulletSpeed;

    /// <summary>Takes a bullet from its pool, which has no limit: reusing a bullet in flight would lose its hit.</summary>
    public static GunBulletBase? Take(SceneObject template, Vector3 start) =>
        EffectPools.Of(template, limit: int.MaxValue).Take(start, Quaternion.Identity).Get<GunBulletBase>();

    internal static float FactorOf(BodyPart part) => part.IsHead ? HeadshotFactor : 1;

    public void SetTarget(RaycastHit hit) => Launch(hit.Point, hit.Object, hit.Normal);

    public void SetTarget(Vector3 point) => Launch(point, hitObject: null, Vector3.Zero);

    protected override void Step()
    {
        if (Time.Steps == launchStep) return;
        timer += Time.Delta;
        if (!isArrived) Fly();
        else if (timer < maxTime + RestTime) Trace(timer);
        else Owner.Active = false;
    }

    /// <summary>Draws the bullet for the time since the shot.</summary>
    protected virtual void Trace(float seconds) { }

    protected virtual void HitEffect(SceneObject hitObject)
    {
        switch (HitTags.FamilyOf(hitObject))
        {
            case HitFamily.Scene:
                ProcessHitScene(hitObject);
                break;
            case HitFamily.Enemy:
                if (hitObject.Root.Get<ZombieAbs>() is { } enemy) ProcessHitZombie(enemy, HitTags.PartOf(hitObject));
                break;
            case HitFamily.Interactive:
                var direction = (targetPos - originalPos).Normalized;
                hitObject.Get<GameItemInteractive>()?.Hit(baseDmg, basePower, direction, targetPos, true);
                break;
        }
    }

    protected virtual void ProcessHitScene(SceneObject scenery) => ShowImpact(Surface.Of(scenery));

    protected void ShowImpact(Surface surface) =>
        surface.At(targetPos, targetNormal).ShowImpact(targetPos + targetNormal * DecalOffset, targetNormal, target);

    /// <summary>Called just before the damage is dealt.</summary>
    protected virtual void CountShot(ZombieAbs enemy, float dmg, bool isHead) => Kills.CountShot(enemy, dmg, isHead);

    /// <summary>Whether to draw blood. Asked once for the wound, and once for the screen.</summary>
    protected virtual bool DrawsBlood() => true;

    protected virtual void ShowWound()
    {
        if (DrawsBlood())
        {
            BloodSequence.Show("Effect/Blood/BloodUIGrain", targetPos);
            BloodSequence.Show("Effect/Blood/BloodUI1", targetPos);
        }
        if (DrawsBlood() && GameCameraController.INSTANCE is { } rig)
            ZombieAttackedBlood.Show("Effect/ZombieAttacked", Vector3.Distance(targetPos, rig.mainCameraTrans.Position));
    }

    /// <summary>
    /// Starts the flight. The bullet moves within the step of the shot, so that a near hit shows in the same frame.
    /// </summary>
    protected virtual void SetOut() => Fly();

    protected void Arrive()
    {
        isArrived = true;
        Owner.Position = targetPos;
        if (target.Alive() is { } hitObject) HitEffect(hitObject);
    }

    void Launch(Vector3 point, SceneObject? hitObject, Vector3 normal)
    {
        originalPos = Owner.Position;
        targetPos = point;
        target = hitObject;
        targetNormal = normal;
        distance = Vector3.Distance(originalPos, targetPos);
        timer = Time.Delta;
        launchStep = Time.Steps;
        Owner.LookAt(targetPos);
        isArrived = false;
        SetOut();
    }

    void Fly()
    {
        if (timer >= maxTime) Arrive();
        else Owner.Position = Vector3.Lerp(originalPos, targetPos, timer / maxTime);
        Trace(Math.Min(timer, maxTime));
    }

    void ProcessHitZombie(ZombieAbs enemy, BodyPart part)
    {
        if (enemy.DeflectsHits) ShowSparks();
        else
        {
            ShowWound();
            Surface.PlayHit("Gun/hit_zombie", Surface.WidePitch);
        }
        float dmg = baseDmg * FactorOf(part) * DamageFalloff;
        CountShot(enemy, dmg, part.IsHead);
        enemy.Hit(dmg, part.Blend, KnockbackOn(enemy, part), basePower);
        // A killing headshot has a sound of its own.
        if (part.IsHead && enemy.hp > 0 && !enemy.DeflectsHits) Surface.PlayHit("Gun/hit_head", Surface.NarrowPitch);
    }

    void ShowSparks() =>
        EffectPools.Show(Surface.LooseMetal.Impact, targetPos + targetNormal * DecalOffset,
            Quaternion.LookRotation(targetNormal));

    /// <summary>The force to the enemy's right in x, and backwards in y.</summary>
    Vector2 KnockbackOn(ZombieAbs enemy, BodyPart part)
    {
        var back = -enemy.Owner.Forward.Flat.Normalized;
        var side = new Vector3(-back.Z, 0, back.X);
        var shot = (targetPos - originalPos).Flat.Normalized;
        var force = new Vector2(Vector3.Dot(side, shot) + part.Twist, Vector3.Dot(back, shot) * basePower) * part.Knockback;
        return Math.Abs(force.Y) >= MinForceY ? force : force with { Y = force.Y < 0 ? -MinForceY : MinForceY };
    }
}
