namespace Linxi.Game;

/// <summary>The fastest of the common zombies: it either jogs or sprints.</summary>
public sealed class ZombieWalkerFastFixed : ZombieWalkerSlowFixed
{
    const float JogSpeed = 4.5f, SprintSpeed = 6;

    protected override bool SteersIntoTurns => true;

    protected override void SetProp()
    {
        SetStateMachine(mirrored: true);
        bool sprints = Rng.Gameplay.Value > 0.5f;
        desireSpeed = sprints ? SprintSpeed : JogSpeed;
        acc = desireSpeed / 2;
        anim.SetFloat("MoveType", sprints ? 0.5f : 1);
    }
}
