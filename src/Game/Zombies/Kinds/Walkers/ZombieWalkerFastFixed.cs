namespace Linxi.Game;

/// <summary>Either jogs or sprints, the fastest of the common zombies.</summary>
public sealed class ZombieWalkerFastFixed : ZombieWalkerSlowFixed
{
    protected override bool LeansIntoBends => true;

    protected override void SetProp()
    {
        Equip(Machine, mirrored: true);
        bool sprints = Rng.Play.Value > 0.5f;
        desireSpeed = sprints ? 6 : 4.5f;
        acc = desireSpeed / 2;
        anim.SetFloat("MoveType", sprints ? 0.5f : 1);
    }
}
