/*
 * Inserts STATE_FALL_GROUND after the landing: Land picks how long it lasts, and ProcessFallGround
 * ends it by calling Recover, where the subclass has to set the next state.
 */
namespace Linxi.Game;

/// <summary>Crashes flat onto the ground and lies there for a moment.</summary>
public abstract class ZombieFlatFaller : ZombieFaller
{
    public const int STATE_FALL_GROUND = 11;

    float groundTime;

    protected override string Machine => "CommonFall2";

    protected override void Land()
    {
        (state, timer) = (STATE_FALL_GROUND, 0);
        groundTime = Rng.Play.Range(1f, 3f);
        anim.CrossFade("FALLOFF", 0.05f);
    }

    protected override void ProcessState()
    {
        if (state == STATE_FALL_GROUND) ProcessFallGround();
        else base.ProcessState();
    }

    protected virtual void ProcessFallGround()
    {
        timer += Time.Delta;
        if (timer < groundTime) return;
        // Cleared before Recover, so that a state entered there can count from 0.
        timer = 0;
        Recover();
    }

    protected abstract void Recover();
}
