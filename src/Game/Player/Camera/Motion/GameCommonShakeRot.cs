namespace Linxi.Game;

/// <summary>A damped spring that turns its object back to rest after each impulse.</summary>
public sealed class GameCommonShakeRot : Component
{
    const float DampingInterval = 0.25f, Damping = 1.2f;

    /// <summary>The angular acceleration for each degree of displacement.</summary>
    public float backAccAdd = 1;

    Vector3 speed;
    float timer;

    Vector3 Angles
    {
        get
        {
            var angles = Owner.LocalEuler;
            return new Vector3(Geometry.Wrap180(angles.X), Geometry.Wrap180(angles.Y), Geometry.Wrap180(angles.Z));
        }
    }

    /// <summary>Adds an angular velocity, in degrees per second about the object's own axes. It shows in the same step.</summary>
    public void AddForce(Vector3 force)
    {
        speed += force;
        Turn();
    }

    protected override void Step()
    {
        speed -= Angles * (backAccAdd * Time.Delta);
        Turn();
        timer += Time.Delta;
        if (timer < DampingInterval) return;
        timer = 0;
        speed /= Damping;
    }

    void Turn() => Owner.LocalEuler = Angles + speed * Time.Delta;
}
