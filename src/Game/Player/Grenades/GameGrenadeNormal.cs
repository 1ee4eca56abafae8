/*
 * Throws a grenade that hurts zombies and objects around it, less with distance, and then scatters
 * smaller ones. Throw spawns the prefab and gives it its speed and spin, Step decides when it goes
 * off, and Explode deals the damage and throws the children through the same Throw. Children carry
 * a flag that keeps them from scattering again, so the chain ends after one generation.
 */
namespace Linxi.Game;

/// <summary>The hand grenade: it explodes after its fuse time and the first contact, and scatters three more.</summary>
public sealed class GameGrenadeNormal : ThrownGrenade
{
    const string GrenadePrefabName = "Add/GrenadeNormal", ChildPrefabName = "Add/GrenadeNormalChild";
    const string BoomPrefabName = "Effect/GrenadeNormalBoom", BoomChlldPrefabName = "Effect/GrenadeNormalBoomChild";
    const int ChildCount = 3;
    const float TumbleSpeed = 8;

    static readonly Vector3 Lob = new(0, 0.35f, 0);

    public float minTime = 1;
    public float boomDmg = 100;
    public float boomRange = 20;
    public bool isChild;

    public static GameGrenadeNormal? Throw(Vector3 position, Vector3 forward, float power = 20) =>
        Throw(position + Quaternion.LookRotation(forward).Rotate(HandOffset), forward, power, GrenadePrefabName);

    public static GameGrenadeNormal? Throw(Vector3 position, Vector3 forward, float power, string name)
    {
        if (PrefabResources.Spawn(name, position, Quaternion.LookRotation(forward)) is not { } thrown) return null;
        var grenade = thrown.Add<GameGrenadeNormal>();
        var body = thrown.Require<RigidBody>();
        // The sum isn't normalised, so the lob adds to the power: a level throw at 20 flies 20
        // forward and 7 up.
        body.Velocity = (forward + Lob) * power;
        body.AngularVelocity = thrown.Right * TumbleSpeed;
        return grenade;
    }

    protected override void Step()
    {
        base.Step();
        // The later condition decides: with a minimum of 1 s, a contact at 0.4 s waits until 1 s,
        // and one at 3 s sets it off then.
        if (isCollided && timer >= minTime) Boom();
    }

    protected override void Explode()
    {
        GameCameraController.INSTANCE?.cameraShake.StartShake(0, 0.05f, 0, 0.1f, 10, 3);
        PrefabResources.Spawn(isChild ? BoomChlldPrefabName : BoomPrefabName, Owner.Position);

        var blast = new Blast(Owner.Position, boomRange);
        foreach (var zombie in StgZombieBornDealer.zombies)
        {
            float falloff = blast.FalloffAt(Vector3.Distance(zombie.Owner.Position, blast.Center));
            // Beyond the range the falloff is negative and the zombie is skipped. At 5 of 20 it is
            // 0.75, so 100 damage becomes 75.
            if (falloff >= 0) blast.Strike(zombie, boomDmg * falloff);
        }
        blast.StrikeObjects(boomDmg, force: 1);

        for (int i = 0; i < (isChild ? 0 : ChildCount); i++)
            ThrowChild();
        AudioManager.INSTANCE.PlayBlast("Effect/grenade_boom", Owner.Position, isChild ? 0.5f : 1);
    }

    void ThrowChild()
    {
        var position = Owner.Position + new Vector3(0, 1.5f, 0) + Rng.Gameplay.InsideBox(new(1, 0.5f, 1));
        var forward = Lob + Rng.Gameplay.InsideBox(new(1, 0.15f, 1));
        if (Throw(position, forward, Rng.Gameplay.Range(10f, 15), ChildPrefabName) is not { } child) return;
        child.minTime = Rng.Gameplay.Range(0.5f, 2);
        // Must be set before the child explodes, or it would scatter three more itself.
        child.isChild = true;
    }
}
