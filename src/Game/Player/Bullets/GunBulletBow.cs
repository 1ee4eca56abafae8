namespace Linxi.Game;

/// <summary>An arrow. It sticks in whatever cannot move.</summary>
public sealed class GunBulletBow : GunBulletBase
{
    /// <summary>The template of the glow before the eye when the string is released.</summary>
    public const string Glow = "Weapon/Bullet/ArrowGlow";

    const float StuckTime = 3, MaxTilt = 0.2f;

    bool isImmediateDestroy;

    protected override float bulletSpeed => 100;
    protected override float RestTime => isImmediateDestroy ? 0 : StuckTime;

    protected override void SetOut()
    {
        isImmediateDestroy = false;
        base.SetOut();
        EffectPools.Show(Glow, originalPos, Owner.Rotation, GameCameraController.INSTANCE?.mainCameraTrans);
    }

    protected override void HitEffect(SceneObject hitObject)
    {
        isImmediateDestroy = HitTags.FamilyOf(hitObject) is HitFamily.Enemy or HitFamily.Interactive;
        base.HitEffect(hitObject);
    }

    protected override void ProcessHitScene(SceneObject scenery)
    {
        var surface = Surface.Of(scenery);
        ShowImpact(surface with { Sound = surface.Sound.Replace("Gun/", "Bow/") });
        isImmediateDestroy = surface.IsLoose;
        if (isImmediateDestroy) return;

        var (right, up) = (Rng.Cosmetic.Range(-MaxTilt, MaxTilt), Rng.Cosmetic.Range(-MaxTilt, MaxTilt));
        Owner.LookAt(targetPos + Owner.Forward + Owner.Right * right + Owner.Up * up);
        Owner.SetParent(scenery, keepWorldPose: true);
    }
}
