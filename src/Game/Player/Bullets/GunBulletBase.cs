namespace Linxi.Game;

/// <summary>Carries a shot that is already decided, in a straight line and on game time, and deals it on arrival.</summary>
public abstract class GunBulletBase : Component
{
    /// <summary>The least push along the shot.</summary>
    const float minForceY = 0.3f;

    public float baseDmg = 1;
    public float basePower = 1;

    SceneObject? target;
    Vector3 originalPos;
    float timer;
    long launchStep;
    bool isArrived;

    public Vector3 targetPos { get; private set; }

    protected Vector3 targetNormal { get; private set; }
    protected float distance { get; private set; }
    protected abstract float bulletSpeed { get; }

    /// <summary>From a pool without a limit: a bullet taken out of its flight would lose its hit.</summary>
    public static GunBulletBase? Take(SceneObject template, Vector3 start) =>
        EffectPools.Of(template, limit: int.MaxValue).Take(start, Quaternion.Identity).Get<GunBulletBase>();

    public void SetTarget(RayHit hit) => Launch(hit.Point, hit.Object, hit.Normal);

    public void SetTarget(Vector3 point) => Launch(point, struck: null, Vector3.Zero);

    protected override void Step()
    {
        if (Time.Steps == launchStep) return;
        if (isArrived) Owner.Active = false;
        else Fly();
    }

    /// <summary>Draws what it leaves behind, so many seconds into its flight.</summary>
    protected virtual void Trace(float seconds) { }

    protected virtual void ProcessHitScene(SceneObject scenery) =>
        Surface.Of(scenery).Answer(targetPos + targetNormal * 0.025f, targetNormal);

    /// <summary>The share of its damage that is left at the end of its flight.</summary>
    protected virtual float DamageLeft => 1;

    /// <summary>Asked once for the blood at the wound, and once for the blood on the screen.</summary>
    protected virtual bool DrawsBlood() => true;

    /// <summary>Flies this step's share at once, so that a near hit shows in the picture of the shot.</summary>
    void Launch(Vector3 point, SceneObject? struck, Vector3 normal)
    {
        (originalPos, targetPos, target, targetNormal) = (Owner.Position, point, struck, normal);
        (distance, timer, launchStep) = (Vector3.Distance(originalPos, targetPos), 0, Time.Steps);
        Owner.LookAt(targetPos);
        Fly();
    }

    void Fly()
    {
        float maxTime = distance / bulletSpeed;
        timer = Math.Min(timer + Time.Delta, maxTime);
        isArrived = timer >= maxTime;
        Owner.Position = isArrived ? targetPos : Vector3.Lerp(originalPos, targetPos, timer / maxTime);
        Trace(timer);
        if (isArrived) HitEffect();
    }

    void HitEffect()
    {
        if (target.Alive() is not { } struck) return;
        switch (HitTags.FamilyOf(struck))
        {
            case HitFamily.Scene:
                ProcessHitScene(struck);
                break;
            case HitFamily.Enemy:
                if (struck.Root.Get<ZombieAbs>() is { } enemy) ProcessHitZombie(enemy, HitTags.PartOf(struck));
                Surface.PlayHit("Gun/hit_zombie", Surface.WidePitch);
                break;
            case HitFamily.Interactive:
                struck.Get<GameItemInteractive>()?.Hit(baseDmg, basePower, (targetPos - originalPos).Normalized, targetPos, true);
                break;
        }
    }

    void ProcessHitZombie(ZombieAbs enemy, BodyPart part)
    {
        ShowBlood();
        float dmg = baseDmg * (part.IsHead ? 2 : 1) * DamageLeft;
        Kills.CountShot(enemy, dmg, part.IsHead);
        enemy.Hit(dmg, part.Blend, PushOn(enemy, part), basePower);
    }

    void ShowBlood()
    {
        if (DrawsBlood())
        {
            BloodSequence.Show("Effect/Blood/BloodUIGrain", targetPos);
            BloodSequence.Show("Effect/Blood/BloodUI1", targetPos);
        }
        if (DrawsBlood() && GameCameraController.INSTANCE is { } rig)
            ZombieAttackedBlood.Show("Effect/ZombieAttacked", Vector3.Distance(targetPos, rig.mainCameraTrans.Position));
    }

    /// <summary>To the enemy's right in x, and backwards in y.</summary>
    Vector2 PushOn(ZombieAbs enemy, BodyPart part)
    {
        var back = -enemy.Owner.Forward.Flat.Normalized;
        var side = new Vector3(-back.Z, 0, back.X);
        var shot = (targetPos - originalPos).Flat.Normalized;
        var push = new Vector2(Vector3.Dot(side, shot) + part.Twist, Vector3.Dot(back, shot) * basePower) * part.Push;
        return Math.Abs(push.Y) >= minForceY ? push : push with { Y = push.Y < 0 ? -minForceY : minForceY };
    }
}
