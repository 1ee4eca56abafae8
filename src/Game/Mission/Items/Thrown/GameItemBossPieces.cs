namespace Linxi.Game;

/// <summary>A thrown object whose parts fly apart when it is shot down.</summary>
public abstract class GameItemBossPieces : GameItemBossProp
{
    const float PieceSeconds = 4;

    /// <summary>The speed of the pieces, and the range of their torque on each axis.</summary>
    protected abstract float Speed { get; }
    protected abstract int Torque { get; }

    /// <summary>The direction in which a piece flies, given the horizontal direction to the hero.</summary>
    protected abstract Vector3 DirectionOf(SceneObject piece, Vector3 toHero);

    protected override void BoomOnTarget()
    {
        HurtTarget();
        Owner.Destroy();
    }

    protected override void BoomOnAir()
    {
        AudioManager.INSTANCE.PlayBlast("Effect/grenade_boom", Owner.Position);
        PrefabResources.Spawn("Effect/FirehoseBrokenEffect", Owner.Position);
        var toHero = ((HeroController.INSTANCE?.Owner.Position ?? Vector3.Zero) - Owner.Position).Flat.Normalized;
        foreach (var piece in Owner.GetAllBelow<RigidBody>())
        {
            var source = piece.Owner;
            source.SetParent(null, keepWorldPose: true);
            piece.Kinematic = false;
            piece.Velocity = DirectionOf(source, toHero) * Speed;
            piece.AddTorque(new(Spin(), Spin(), Spin()));
            source.Get<Collider>()?.On = true;
            source.Add(new DestroySelf { destroyTime = PieceSeconds, shrinks = true });
        }
        Owner.Destroy();

        float Spin() => Rng.Gameplay.Range(-Torque, Torque);
    }
}
