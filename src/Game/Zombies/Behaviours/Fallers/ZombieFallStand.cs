/*
 * Inserts a timed rise between lying and idling; until that is over, the zombie neither flinches
 * nor dies standing.
 */
namespace Linxi.Game;

/// <summary>A faller that stands up after its fall and walks from then on.</summary>
public sealed class ZombieFallStand : ZombieFlatFaller
{
    public const int STATE_STAND = 12;

    const float StandUpSeconds = 1.5f;

    public bool isStand { get; private set; }

    protected override bool CanFlinch => isStand;

    protected override void Recover()
    {
        state = STATE_STAND;
        anim.CrossFade("STAND", 0.3f);
    }

    protected override void ProcessState()
    {
        if (state == STATE_STAND) ProcessStand();
        else base.ProcessState();
    }

    protected override void PlayDieAnim() => PlayDeath(isStand ? DefaultDeathState : "DIE_GROUND");

    void ProcessStand()
    {
        // Counts from zero, because ProcessFallGround clears the timer just before it calls
        // Recover.
        timer += Time.Delta;
        if (timer < StandUpSeconds) return;
        state = STATE_IDLE;
        timer = 0;
        isStand = true;
    }
}
