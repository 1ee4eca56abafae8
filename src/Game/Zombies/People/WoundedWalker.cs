namespace Linxi.Game;

/// <summary>Somebody who limps to his destination, and cowers for a while when shot at. Parameters: health, top speed.</summary>
public abstract class WoundedWalker : WalkingPerson
{
    public const int STATE_MOVE = 1, STATE_SCARED = 2, STATE_ARRIVED = 3;

    const float ScaredTime = 5, ScaredInterval = 2, RespiteAfterScare = 0.5f;

    double lastScaredTime = double.NegativeInfinity;

    protected WoundedWalker() => state = STATE_MOVE;

    protected override bool ShowsBlows => state != STATE_ARRIVED;

    /// <summary>Called when the hero shoots at the person, which scares him but does no harm.</summary>
    public void HitByHero()
    {
        if (isDead || MissionHasEnded || Time.Now - lastScaredTime <= ScaredInterval) return;
        lastScaredTime = Time.Now;
        Stop();
        Enter(STATE_SCARED, "SCARED", 0.15f);
        Say();
    }

    protected override void ReadParameters(ParameterReader parameters) =>
        parameters.ReadPositive(ref maxBlood).ReadPositive(ref desireSpeed);

    protected override void ProcessState()
    {
        timer += Time.Delta;
        switch (state)
        {
            case STATE_MOVE when Walk(targetPos): Enter(STATE_ARRIVED, "IDLE", 0.2f); break;
            case STATE_SCARED when timer >= ScaredTime: Recover(); break;
            case STATE_ARRIVED: ProcessArrived(); break;
        }
    }

    protected virtual void ProcessArrived() { }

    void Recover()
    {
        lastScaredTime = Time.Now - ScaredInterval + RespiteAfterScare;
        Enter(STATE_MOVE, "MOVE", 0.4f);
    }
}
