namespace Linxi.Game;

/// <summary>A bullet with a camera of its own. Until it arrives, the mission stands all but still.</summary>
public abstract class SniperBulletBase : GunBulletBase
{
    const float WatchRate = 3;

    /// <summary>The parent of the camera, which shakes relative to it.</summary>
    public SceneObject eye;
    public Camera mainCam;
    public CameraShakeEffect shakeEffect;

    /// <summary>The visible bullet.</summary>
    public SceneObject bullet;

    CameraTakeover? view;
    TimeHold? time;

    /// <summary>Whether the mission is over before the camera gives the view back.</summary>
    protected static bool IsLastPicture => HeroController.INSTANCE is { IsWinning: true } or { IsPlaying: false };

    protected bool IsFilming => view != null && !Time.Stopped;

    protected void TakeView(float speed)
    {
        bullet.Active = true;
        view = new CameraTakeover(this, mainCam);
        GameSlowMotion.INSTANCE.Clear();
        time = Time.Hold(speed);
        RealTimeScale.timeScale = 0;
    }

    /// <summary>Sets the time scale, unless the mission is decided: its result must not wait for slow motion.</summary>
    protected void SlowTo(float speed) => time?.Value = GameMenu.IsUndecided ? speed : 1;

    /// <summary>Turns the camera after the body as it falls.</summary>
    protected void WatchVictim()
    {
        if (target.Alive() is not { } part || HitTags.FamilyOf(part) != HitFamily.Enemy) return;
        var towards = Quaternion.LookRotation(part.Position - eye.Position);
        eye.Rotation = Quaternion.Slerp(eye.Rotation, towards, WatchRate * Time.RealDelta);
    }

    protected void ShakeAtImpact(float cycle, int count = int.MaxValue)
    {
        bullet.Active = false;
        shakeEffect.StartShake(0.3f, 0.2f, 0.1f, cycle, 10, count);
    }

    protected override void ProcessHitScene(SceneObject scenery) =>
        ShowImpact(Surface.Of(scenery) with { PitchRange = Surface.WidePitch });

    protected override void ShowWound()
    {
        if (Profile.isNoBlood) return;
        string splat = "Effect/Blood/BloodSplatLarge" + Profile.RiverCrabString;
        EffectPools.Show(splat, targetPos + targetNormal * 0.1f, Quaternion.LookRotation(targetNormal));
    }

    // Also called when the mission is quit during the flight.
    protected override void Disabled()
    {
        if (view == null) return;
        view.GiveBack();
        time!.Release();
        RealTimeScale.timeScale = 1;
        view = null;
    }
}
