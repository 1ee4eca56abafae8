using System.Collections;

namespace Linxi.Game;

// Some bosses follow paths over roofs and walls, where no agent can go.
public abstract partial class ZombieBoss
{
    const float FallGravity = -40, LedgeReach = 6, MinDrop = 2, MaxDrop = 60;

    protected virtual string TakeOffCry => "";
    protected virtual string LandingCry => "";
    protected virtual float LandingCryDelay => 0.1f;

    /// <summary>The normal of the surface on which the boss stands, or from which he hangs.</summary>
    internal Vector3 Surface { get; set; } = Vector3.UnitY;

    /// <summary>Called by the animation event at which the feet leave the ground.</summary>
    public virtual void AnimatorEventJumpStart() => anim.CrossFade("jumpair", 0.05f);

    internal virtual void BeginRun() { }

    internal virtual void BeginLeap()
    {
        anim.CrossFade("jumpstart", 0.1f);
        Cry(TakeOffCry, ZombieAudioType.ATTACK);
    }

    internal virtual void BeginLanding()
    {
        anim.CrossFade("jumpend", 0.1f);
        Cry(LandingCry, ZombieAudioType.ATTACK, LandingCryDelay);
    }

    /// <summary>Turns towards a direction by a fraction of the angle, on the current surface.</summary>
    internal void TurnTo(Vector3 direction, float fraction)
    {
        if (Facing(direction, Surface) is { } rotation) Owner.Rotation = AbsTween.SLerp(Owner.Rotation, rotation, fraction);
    }

    /// <summary>
    /// The rotation of somebody who stands on a surface and looks in a direction. Null for one straight up or down from it.
    /// </summary>
    public static Quaternion? Facing(Vector3 direction, Vector3 normal)
    {
        var axis = Vector3.Cross(Vector3.UnitY, normal).Normalized;
        float lean = Vector3.UnitY.AngleTo(normal) * Geometry.ToRadians;
        // Below a ceiling any axis will do.
        if (axis == Vector3.Zero) axis = Vector3.UnitX;
        var upright = Quaternion.CreateFromAxisAngle(axis, lean);
        var ahead = Quaternion.Conjugate(upright).Rotate(direction).Flat;
        return ahead == Vector3.Zero ? null : upright * Quaternion.LookRotation(ahead);
    }

    /// <summary>Lets the dead boss fall to the ground below him or, from a ledge, to the ground below that.</summary>
    IEnumerator FallDown()
    {
        var ahead = Owner.Forward.Flat == Vector3.Zero ? Vector3.UnitZ : Owner.Forward.Flat.Normalized;
        var start = Owner.Position;
        var ground = GroundBelow(start + ahead * LedgeReach) is { } below && start.Y - below.Y > MinDrop
            ? below
            : GroundBelow(start) ?? start;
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
