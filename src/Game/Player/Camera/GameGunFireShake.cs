namespace Linxi.Game;

/// <summary>A node that a shot pushes back and tilts up, and that eases back to rest.</summary>
public sealed class GameGunFireShake : Component
{
    public Vector3 basePos;

    /// <summary>Degrees of tilt for a unit of force; at 0 the node's rotation is left alone.</summary>
    public float forceRotMulX = 0.75f;

    /// <summary>Length of the push for a unit of force; at 0 the node's position is left alone.</summary>
    public float forceMulZ = 0.0005f;

    public void ApplyFire(float force, float randomForce = 0)
    {
        var jitter = Rng.Play.InsideBox(new(randomForce, randomForce, 0));
        Owner.LocalPosition += Owner.LocalRotation.Turn(jitter with { Z = -force } * forceMulZ);
        if (forceRotMulX != 0) Owner.LocalEuler -= Vector3.UnitX * forceRotMulX * force;
    }

    protected override void Step()
    {
        float seconds = Time.RealDelta;
        if (forceMulZ > 0) Owner.LocalPosition = Vector3.Lerp(Owner.LocalPosition, basePos, 3 * seconds);
        if (forceRotMulX > 0) Owner.LocalRotation = Quaternion.Slerp(Owner.LocalRotation, Quaternion.Identity, 5 * seconds);
    }
}
