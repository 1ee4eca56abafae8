namespace Linxi.Game;

// Thrown objects that can be shot in the air.
public abstract partial class ZombieBoss
{
    const float AimHeight = 3, ThrowArc = -20;

    // The object bursts before the hero's face, not around his head.
    const float ShortOfEye = 2.4f;

    protected void Hurl(GameItemBossProp thing, float damage, float speed)
    {
        thing.dmgToHero = damage;
        specialAttacks++;
        var aim = Vector3.UnitY * AimHeight + (Owner.Position - Victim.Position).Flat.Normalized * ShortOfEye;
        thing.ThrowTrace(Victim, thing.Owner.Position, Victim, aim, ThrowArc, speed);
    }
}
