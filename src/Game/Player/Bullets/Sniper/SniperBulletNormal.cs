/*
 * Films a shot on real time in two stages: Follow moves the bullet until it arrives, then Watch
 * films the victim and ends the shot. SetOut must take the view first, since Step does nothing
 * without it.
 */
namespace Linxi.Game;

/// <summary>The simple bullet camera: it stays behind and turns after the bullet.</summary>
public sealed class SniperBulletNormal : SniperBulletBase
{
    const float StartSpeed = 0.00001f, FlightSpeed = 0.001f;
    const float StartSeconds = 0.5f, ShakeSeconds = 0.5f, WatchSeconds = 2;
    const float SpinSpeed = 1_000_000;

    float seconds, sinceArrival;

    protected override float bulletSpeed => 40_000;

    protected override void SetOut()
    {
        seconds = sinceArrival = 0;
        var hero = GameCameraController.INSTANCE!.sceneCamera.Owner;
        (eye.Position, eye.Rotation) = (hero.Position, hero.Rotation);
        TakeView(StartSpeed);
    }

    protected override void Step()
    {
        if (!IsFilming) return;
        seconds += Time.RealDelta;
        if (isArrived) Watch();
        else Follow();
    }

    void Follow()
    {
        // At a time scale of 0.001 the bullet covers 40 units per real second, so after the
        // half-second wait a target 100 units away takes 2.5 seconds.
        float flown = Math.Max(seconds - StartSeconds, 0) * FlightSpeed * bulletSpeed / distance;
        SlowTo(flown > 0 ? FlightSpeed : StartSpeed);
        Owner.Position = Vector3.Lerp(originalPos, targetPos, Math.Min(flown, 1));
        bullet.LocalRotation *= Quaternion.FromEuler(0, 0, SpinSpeed * FlightSpeed * Time.RealDelta);
        eye.Rotation = Quaternion.Slerp(eye.Rotation, Quaternion.LookRotation(targetPos - eye.Position), Math.Min(3 * flown, 1));
        if (flown < 1) return;
        ShakeAtImpact(cycle: 0.05f);
        SlowTo(1);
        Arrive();
    }

    void Watch()
    {
        sinceArrival += Time.RealDelta;
        // The shake was started without a count, so it must be stopped here. Its strength then
        // fades within half a second.
        if (sinceArrival >= ShakeSeconds) shakeEffect.StopShake(2);
        WatchVictim(speed: 1);
        // Once the mission is over, this camera keeps the picture.
        if (sinceArrival >= WatchSeconds && !IsLastPicture) Owner.Active = false;
    }
}
