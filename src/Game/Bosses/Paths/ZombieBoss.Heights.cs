using System.Collections;

namespace Linxi.Game;

// Some bosses follow paths over roofs and walls, where no agent can go.
public abstract partial class ZombieBoss
{
    const float FallGravity = -40, LedgeReach = 6, MinDrop = 2, MaxDrop = 60;

    protected virtual string TakeOffCry => "";
    protected virtual string LandingCry => "";
    protected virtual float LandingCryDelay => 0.1f;

    internal virtual void BeginRun() { }

    internal virtual void BeginLeap()
    {
        anim.CrossFade("jumpstart", 0.1f);
        Cry(TakeOffCry, ZombieAudioType.ATTACK);
    }

    internal virtual void BeginLanding()
    {
        anim.CrossFade("jumpend", 0.1f);
        AudioManager.INSTANCE.PlayDelay($"Zombie/{VoiceFolder}/{LandingCry}", LandingCryDelay);
    }

    internal void SpeedUp(float rate, float limit) => currentSpeed = Math.Min(currentSpeed + rate * Time.Delta, limit);

    /// <summary>To the ground below him; or, if he stands at a ledge, to what lies below that.</summary>
    protected IEnumerator FallDown()
    {
        var ahead = Owner.Forward.Flat == Vector3.Zero ? Vector3.UnitZ : Owner.Forward.Flat.Normalized;
        var start = Owner.Position;
        var ground = GroundBelow(start + ahead * LedgeReach) is { } below && start.Y - below.Y > MinDrop ? below : GroundBelow(start) ?? start;
        Quaternion tilted = Owner.Rotation, upright = Quaternion.LookRotation(ahead);
        float seconds = MathF.Sqrt(2 * Math.Max(start.Y - ground.Y, 0) / -FallGravity);
        for (float time = 0; time < seconds; time += Time.Delta)
        {
            float fallen = time / seconds;
            Owner.Position = Vector3.Lerp(start, ground, fallen) with { Y = start.Y + FallGravity * time * time / 2 };
            Owner.Rotation = AbsTween.SLerp(tilted, upright, fallen);
            yield return null;
        }
        (Owner.Position, Owner.Rotation) = (ground, upright);
    }

    static Vector3? GroundBelow(Vector3 place) =>
        Physics.Raycast(place + Vector3.UnitY * MinDrop, -Vector3.UnitY, MaxDrop, LayerMask.Of("Scene"))?.Point;
}
