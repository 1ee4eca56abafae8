namespace Linxi.Game;

// What some bosses throw can be shot in the air.
public abstract partial class ZombieBoss
{
    const float AimHeight = 3, ThrowArc = -20;

    protected void Hurl(GameItemBossProp thing, float damage, float speed)
    {
        thing.dmgToHero = damage;
        specialAttacks++;
        thing.ThrowTrace(Victim, thing.Owner.Position, Victim, Vector3.UnitY * AimHeight, ThrowArc, speed);
    }
}
