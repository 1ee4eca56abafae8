namespace Linxi.Game;

/// <summary>The bolt of an energy weapon. An effect of its own replaces blood, dust and bullet holes.</summary>
public class GunBulletTec : GunBulletBase
{
    /// <summary>The bolt itself, visible until it arrives.</summary>
    public SceneObject flightObj;

    /// <summary>The effect at the point of impact.</summary>
    public SceneObject hitEffectObj;

    protected override float bulletSpeed => 500;
    protected override float RestTime => 2;

    protected override void SetOut()
    {
        hitEffectObj.Active = false;
        base.SetOut();
    }

    protected override void Trace(float seconds) => flightObj.Active = !isArrived;

    protected override void HitEffect(SceneObject hitObject)
    {
        hitEffectObj.Rotation = Quaternion.LookRotation(targetNormal);
        hitEffectObj.Active = true;
        base.HitEffect(hitObject);
    }

    protected override void ProcessHitScene(SceneObject scenery) { }

    protected override void ShowWound() { }
}
