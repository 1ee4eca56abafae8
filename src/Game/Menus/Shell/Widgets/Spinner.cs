namespace Linxi.Game;

/// <summary>Rotates its object while something is loading.</summary>
public sealed class Spinner : Component
{
    public float speed = 350;

    protected override void Step() => Owner.LocalRotation *= Quaternion.FromEuler(0, 0, -speed * Time.RealDelta);
}
