/*
 * Gives a walker a weapon that a subclass names through WeaponTemplate. SetProp hangs it on the
 * hand chosen by WeaponHand, the clip's event calls AnimationWeaponAttack to strike with it, and
 * PlayDieAnim nearly always throws it away through FlingWeapon.
 */
namespace Linxi.Game;

/// <summary>A walker with a weapon in its hand, which flies off when it dies.</summary>
public abstract class ZombieWeapon : ZombieAbs
{
    const float KeepsWeaponChance = 0.0035f;
    const float WeaponLifetime = 5, SpinSpeed = 25;

    SceneObject? weaponTrans;

    public override string StateMachine => "CommonWeapon1";
    public override IEnumerable<string> Templates => [WeaponTemplate];

    protected abstract string WeaponTemplate { get; }

    /// <summary>The hand with the weapon.</summary>
    HumanoidBone WeaponHand => isMirror ? HumanoidBone.LeftHand : HumanoidBone.RightHand;

    public void AnimationWeaponAttack(float angle)
    {
        if (LandAttack(isRight: isMirror)) ShowAttackBlood(0, false, angle);
    }

    protected override void SetProp()
    {
        SetStateMachine(mirrored: true);
        // WeaponHand reads isMirror, so the state machine is set up before the node is looked up.
        // Without a node the walker stays unarmed and weaponTrans null, which the methods below
        // allow for.
        if (anim.Bone(WeaponHand)?.Children.FirstOrDefault(child => child.Name == "WeaponNode") is not { } node) return;
        weaponTrans = PrefabResources.Spawn(WeaponTemplate, parent: node);
    }

    protected override void ShowAttackBlood(int dir, bool isMirror, float angle)
    {
        // Marks appear at the weapon's collider, or else at the hand. The parameter isMirror hides
        // the member of that name here, but WeaponHand still reads the member.
        var point = weaponTrans?.GetBelow<Collider>()?.Bounds.Center ?? anim.Bone(WeaponHand)?.Position;
        if (point != null) ShowMarks("Effect/ZombieAttack", point.Value, dir, angle);
    }

    protected override void PlayDieAnim()
    {
        // About 35 in 10,000 keep hold of it.
        if (Rng.Gameplay.Value > KeepsWeaponChance) FlingWeapon();
        PlayDeath(DefaultDeathState);
    }

    void FlingWeapon()
    {
        if (weaponTrans.Alive()?.GetBelow<RigidBody>() is not { } body) return;
        var random = Rng.Gameplay;
        weaponTrans!.SetParent(null, keepWorldPose: true);
        weaponTrans.Add(new DestroySelf { destroyTime = WeaponLifetime, shrinks = true });
        // A kinematic body isn't moved by velocities, so this comes before they are set.
        body.Kinematic = false;
        body.Velocity = new Vector3(random.Range(-2f, 2f), random.Range(5f, 10f), random.Range(-2f, 2f));
        body.AngularVelocity = Owner.Up * SpinSpeed;
    }
}
