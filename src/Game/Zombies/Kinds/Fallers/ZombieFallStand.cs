/*
 * Puts STATE_STAND between lying and idle: Recover enters it and ProcessStand counts it out. Only
 * then is isStand set, which allows flinching and switches to the upright death.
 */
namespace Linxi.Game;

/// <summary>Picks itself up after its fall and is a walker from then on.</summary>
public sealed class ZombieFallStand : ZombieFlatFaller
{
    public const int STATE_STAND = 12;

    const float RiseTime = 1.5f;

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

    protected override void PlayDieAnim() => PlayDeath(isStand ? PlainDeath : "DIE_GROUND");

    void ProcessStand()
    {
        // Counts from 0, because ProcessFallGround clears the timer before it calls Recover.
        timer += Time.Delta;
        if (timer >= RiseTime) (state, timer, isStand) = (STATE_IDLE, 0, true);
    }
}
