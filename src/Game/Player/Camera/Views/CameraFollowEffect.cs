/*
 * Sends a spawned camera rig from the hero's eye after a moving object while game time is slowed,
 * then hands the view back. Create refuses if the view is taken, otherwise builds the rig and
 * takes over the view. From then on Step chases the target while it lives and drifts straight on
 * once it is gone. Only drifting fills the timer that ends the effect, and Stop undoes the slow
 * motion and the takeover before it destroys the rig.
 */
namespace Linxi.Game;

/// <summary>A camera that leaves the hero to chase an object in slow motion, and returns soon after the object is gone.</summary>
public sealed class CameraFollowEffect(SceneObject target, Camera[] cameras, float speed) : Component
{
    const string Slowness = "Follow";
    const float TurnRate = 2, FieldOfView = 60, ZoomTime = 0.5f;
    const float DriftShare = 0.25f, DriftTime = 0.2f;

    CameraTakeover? takeover;
    float t, timer;

    /// <summary>Starts a chase. Returns null while another camera has the view.</summary>
    /// <param name="scale">The time scale meanwhile.</param>
    public static CameraFollowEffect? Create(SceneObject target, float scale, float speed)
    {
        if (CameraTakeover.IsRunning || HeroController.INSTANCE is not { IsPlaying: true } hero) return null;
        var eye = GameCameraController.INSTANCE!.sceneCamera;
        if (PrefabResources.Spawn("Main/ViewCamera", eye.Owner.Position, eye.Owner.Rotation) is not { } follower) return null;

        hero.weaponController.LeaveSightsAndInjection();
        GameSlowMotion.INSTANCE.Slow(Slowness, scale, GameSlowMotion.UntilStopped, duration: 0);
        // Sorted by depth, so the first camera is the lowest; it starts at the hero's field of
        // view, and LateStep copies its value to the others.
        Camera[] cameras = [.. follower.GetAllBelow<Camera>().OrderBy(camera => camera.Depth)];
        var effect = follower.Add(new CameraFollowEffect(target, cameras, speed));
        cameras[0].FieldOfView = eye.FieldOfView;
        TweenFieldOfView.Begin(follower, ZoomTime, FieldOfView);
        effect.takeover = new CameraTakeover(effect, cameras);
        return effect;
    }

    public void Stop()
    {
        GameSlowMotion.INSTANCE.Stop(Slowness);
        GameMenu.INSTANCE?.gameController.ReleaseFire();
        takeover?.GiveBack();
        Owner.DestroyNow();
    }

    protected override void Step()
    {
        if (Time.Stopped) return;
        if (target.Alive() != null) Chase();
        else Drift();
        if (timer >= DriftTime || HeroController.INSTANCE is not { IsPlaying: true }) Stop();
    }

    protected override void LateStep()
    {
        foreach (var camera in cameras)
            camera.FieldOfView = cameras[0].FieldOfView;
    }

    void Chase()
    {
        var toTarget = target.Position - Owner.Position;
        float distance = toTarget.Length();
        if (distance == 0) return;
        // Reaches 1 after half a second of chasing, at 0.04 per step of 0.02 s; from then on the
        // camera faces the target exactly.
        t = Math.Min(1, t + TurnRate * Time.Delta);
        Owner.Rotation = AbsTween.SLerp(Owner.Rotation, Quaternion.LookRotation(toTarget), t);
        // The smaller value keeps the camera from overshooting: with 0.4 left and a step of 1, it
        // moves 0.4.
        Owner.Position += toTarget / distance * Math.Min(distance, speed * Time.Delta);
    }

    void Drift()
    {
        Owner.Position += Owner.Forward * speed * DriftShare * Time.Delta;
        timer += Time.Delta;
    }
}
