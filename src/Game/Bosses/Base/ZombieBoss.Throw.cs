namespace Linxi.Game;

// What some bosses throw can be shot in the air.
public abstract partial class ZombieBoss
{
    const float AimHeight = 3, ThrowArc = -20;

    // It bursts before his face, not round his head.
    const float ShortOfEye = 2.4f;

    protected void Hurl(GameItemBossProp thing, float damage, float speed)
    {
        thing.dmgToHero = damage;
        specialAttacks++;
        var aim = Vector3.UnitY * AimHeight + (Owner.Position - Victim.Position).Flat.Normalized * ShortOfEye;
        thing.ThrowTrace(Victim, thing.Owner.Position, Victim, aim, ThrowArc, speed);
    }
}
