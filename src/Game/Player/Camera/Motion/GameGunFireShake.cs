namespace Linxi.Game;

/// <summary>Kickback: a node that a shot pushes back and tilts up, and that eases back to rest.</summary>
public sealed class GameGunFireShake : Component
{
    const float PositionRecovery = 3, RotationRecovery = 5;

    public Vector3 basePos;

    /// <summary>Degrees of tilt per unit of force; at 0 the node's rotation is left alone.</summary>
    public float forceRotMulX = 0.75f;

    /// <summary>Distance of the push per unit of force; at 0 the node's position is left alone.</summary>
    public float forceMulZ = 0.0005f;

    public void ApplyFire(float force, float randomForce = 0)
    {
        var jitter = Rng.Gameplay.InsideBox(new(randomForce, randomForce, 0));
        Owner.LocalPosition += Owner.LocalRotation.Rotate(jitter with { Z = -force } * forceMulZ);
        if (forceRotMulX != 0) Owner.LocalEuler -= Vector3.UnitX * forceRotMulX * force;
    }

    protected override void Step()
    {
        float seconds = Time.RealDelta;
        if (forceMulZ > 0) Owner.LocalPosition = Vector3.Lerp(Owner.LocalPosition, basePos, PositionRecovery * seconds);
        if (forceRotMulX > 0)
            Owner.LocalRotation = Quaternion.Slerp(Owner.LocalRotation, Quaternion.Identity, RotationRecovery * seconds);
    }
}
