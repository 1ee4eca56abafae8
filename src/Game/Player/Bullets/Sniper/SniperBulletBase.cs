namespace Linxi.Game;

/// <summary>A bullet with a camera of its own. Until it arrives, the mission stands all but still.</summary>
public abstract class SniperBulletBase : GunBulletBase
{
    const float WatchRate = 3;

    // Where a whole body fills the picture, and where only a part of it would be seen.
    const float FullView = 5, TooNear = 3;

    // The room around the line of sight. With less, a post beside it would fill half of the picture.
    const float SightRadius = 0.4f;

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

    /// <summary>
    /// Turns the camera after the body as it falls, and moves it closer. If something hides the body, it cuts to another place.
    /// </summary>
    protected void WatchVictim(float speed)
    {
        if (target.Alive() is not { } part || HitTags.FamilyOf(part) != HitFamily.Enemy) return;
        var trunk = part.Root.Get<ZombieAbs>()?.zombieBodyCollider?.Owner ?? part;
        var body = trunk.Position + Vector3.UnitY * SightRadius;
        if (!IsInView(body, eye.Position) && FindView(body) is { } place)
        {
            eye.Position = place;
            eye.LookAt(body);
        }
        var line = body - eye.Position;
        eye.Position += line.Normalized * Math.Clamp(line.Length() - FullView, 0, speed * Time.RealDelta);
        eye.Rotation = Quaternion.Slerp(eye.Rotation, Quaternion.LookRotation(line), WatchRate * Time.RealDelta);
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

    /// <summary>The nearest place around the body from which nothing hides it.</summary>
    Vector3? FindView(Vector3 body)
    {
        float yaw = (eye.Position - body).Yaw;
        foreach (float turn in (ReadOnlySpan<float>)[0, 35, -35, 70, -70, 110, -110, 150, -150])
        {
            var place = body + Quaternion.FromEuler(-30, yaw + turn, 0).Rotate(Vector3.UnitZ * (FullView + 1));
            if (IsInView(body, place)) return place;
        }
        return null;
    }

    static bool IsInView(Vector3 body, Vector3 from)
    {
        var line = from - body;
        float length = line.Length();
        return length > TooNear && Physics.SphereCast(body, SightRadius, line, length, LayerMask.Of("Scene")) == null;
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
