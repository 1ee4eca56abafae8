/*
 * Move adds a share of the look input to the owner's local angles, within 10 degrees of rest, and
 * Step keeps easing the rotation back to rest.
 */
namespace Linxi.Game;

/// <summary>Lets the weapon sway with the look and settle again.</summary>
public sealed class GameWeaponMoveFollow : Component
{
    const float maxAngle = 10;

    public float sensitiveX = 0.15f, sensitiveY = 0.1f;

    public void Move(Vector2 delta)
    {
        if (delta == Vector2.Zero) return;
        var angles = Owner.LocalEuler + new Vector3(delta.Y * sensitiveY, delta.X * sensitiveX, 0);
        Owner.LocalEuler = new Vector3(ClampAngle(angles.X), ClampAngle(angles.Y), ClampAngle(angles.Z));
    }

    protected override void Step() =>
        Owner.LocalRotation = Quaternion.Slerp(Owner.LocalRotation, Quaternion.Identity, 5 * Time.Delta);

    /// <summary>
    /// Wraps first, so that 355 counts as -5 instead of being clamped to 10.
    /// </summary>
    static float ClampAngle(float angle) => Math.Clamp(Geometry.Wrap180(angle), -maxAngle, maxAngle);
}
