namespace Linxi.Game;

/// <summary>Base of the fallers that land flat on the ground and lie there for a moment.</summary>
public abstract class ZombieFlatFaller : ZombieFaller
{
    public const int STATE_FALL_GROUND = 11;

    float groundTime;

    public override string StateMachine => "CommonFall2";

    protected override void Land()
    {
        state = STATE_FALL_GROUND;
        timer = 0;
        groundTime = Rng.Gameplay.Range(1f, 3f);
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
        timer = 0;
        Recover();
    }

    protected abstract void Recover();
}
