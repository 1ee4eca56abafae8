/*
 * Launches a grenade whose fuse only arms it: once maxTime has passed, ContactStays calls the base
 * class's Boom, which runs Explode a single time and destroys the object.
 */
namespace Linxi.Game;

/// <summary>A grenade with a fuse. It explodes on the ground, at the first contact after its time.</summary>
public sealed class GunGrenade : ThrownGrenade, IContactListener
{
    static readonly Vector3 Lob = new(0, 0.5f, 0);

    public string boomPrefabName = "Effect/GrenadeBoom2";
    public float maxTime = 2.5f;

    public void Throw(Vector3 worldPosition, Vector3 worldForward, float power = 13)
    {
        Owner.Rotation = Quaternion.LookRotation(worldForward);
        Owner.Position = worldPosition + Owner.Rotation.Rotate(HandOffset);
        // With a level unit forward and power 13, the speed is 13 ahead and 6.5 up.
        Owner.Require<RigidBody>().Velocity = (worldForward + Lob) * power;
    }

    public void ContactStays(Contact contact)
    {
        if (timer >= maxTime) Boom();
    }

    protected override void Explode()
    {
        var ground = Physics.Raycast(Owner.Position, -Vector3.UnitY, 1000, LayerMask.All);
        PrefabResources.Spawn(boomPrefabName, ground?.Point ?? Owner.Position);
    }
}
