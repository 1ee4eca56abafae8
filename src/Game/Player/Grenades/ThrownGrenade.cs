namespace Linxi.Game;

/// <summary>A grenade in the air. Each contact slows it.</summary>
public abstract class ThrownGrenade : Component, IContactListener
{
    const float SlowDivide = 1.2f;

    // A grenade that still flies after this time has left the level.
    const float MaxFlightTime = 10;

    protected static readonly Vector3 HandOffset = new(0.5f, -0.3f, -0.5f);

    bool isBoomed;

    /// <summary>Seconds since the throw.</summary>
    protected float timer { get; private set; }

    protected bool isCollided { get; private set; }

    public void ContactBegan(Contact contact)
    {
        isCollided = true;
        Owner.Require<RigidBody>().Velocity /= SlowDivide;
    }

    public void Boom()
    {
        if (isBoomed) return;
        isBoomed = true;
        Explode();
        Owner.Destroy();
    }

    protected override void Step()
    {
        timer += Time.Delta;
        if (timer >= MaxFlightTime) Owner.Destroy();
    }

    protected abstract void Explode();
}
