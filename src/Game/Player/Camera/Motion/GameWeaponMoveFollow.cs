/*
 * Input passed to Move adds up in the owner's local rotation, which Step keeps pulling towards
 * identity, so the sway needs no state of its own.
 */
namespace Linxi.Game;

/// <summary>Weapon sway: the model turns with look input and settles again.</summary>
public sealed class GameWeaponMoveFollow : Component
{
    const float MaxAngle = 10;
    const float RecoveryRate = 5;

    public float sensitiveX = 0.15f, sensitiveY = 0.1f;

    public void Move(Vector2 delta)
    {
        if (delta == Vector2.Zero) return;
        var angles = Owner.LocalEuler + new Vector3(delta.Y * sensitiveY, delta.X * sensitiveX, 0);
        Owner.LocalEuler = new Vector3(ClampAngle(angles.X), ClampAngle(angles.Y), ClampAngle(angles.Z));
    }

    protected override void Step() =>
        Owner.LocalRotation = Quaternion.Slerp(Owner.LocalRotation, Quaternion.Identity, RecoveryRate * Time.Delta);

    /// <summary>
    /// The wrap has to come first: 357 becomes -3, where the clamp alone would give 10.
    /// </summary>
    static float ClampAngle(float angle) => Math.Clamp(Geometry.Wrap180(angle), -MaxAngle, MaxAngle);
}
