namespace Linxi.Game;

/// <summary>A grenade with a fuse. It explodes on the ground, at the first contact after its time.</summary>
public sealed class GunGrenade : Component, IContactListener
{
    const float slowDivide = 1.2f;

    // Without a contact it has left the level.
    const float MaxFlightTime = 10;

    static readonly Vector3 HandOffset = new(0.5f, -0.3f, -0.5f), Lob = new(0, 0.5f, 0);

    public string boomPrefabName = "Effect/GrenadeBoom2";
    public float maxTime = 2.5f;

    float timer;
    bool isBoomed;

    public void Throw(Vector3 worldPosition, Vector3 worldForward, float power = 13)
    {
        Owner.Rotation = Quaternion.LookRotation(worldForward);
        Owner.Position = worldPosition + Owner.Rotation.Rotate(HandOffset);
        Owner.Require<RigidBody>().Velocity = (worldForward + Lob) * power;
    }

    public void ContactBegan(Contact contact) => Owner.Require<RigidBody>().Velocity /= slowDivide;

    public void ContactStays(Contact contact)
    {
        if (timer >= maxTime) Boom();
    }

    public void Boom()
    {
        if (isBoomed) return;
        isBoomed = true;
        var ground = Physics.Raycast(Owner.Position, -Vector3.UnitY, 1000, LayerMask.All);
        PrefabResources.Spawn(boomPrefabName, ground?.Point ?? Owner.Position);
        Owner.Destroy();
    }

    protected override void Step()
    {
        timer += Time.Delta;
        if (timer >= MaxFlightTime) Owner.Destroy();
    }
}
