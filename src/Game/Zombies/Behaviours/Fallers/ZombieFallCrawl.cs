/*
 * Goes from lying still straight to idle in the crawling clip, and uses the crawling attack and
 * the ground death whatever its state.
 */
namespace Linxi.Game;

/// <summary>A faller that never stands up: it crawls, and attacks from the ground.</summary>
public sealed class ZombieFallCrawl : ZombieFlatFaller
{
    protected override Gait Gait => Gait.Crawling;
    protected override bool CanFlinch => false;
    protected override string LocomotionState => "MOVE";

    protected override void Recover()
    {
        state = STATE_IDLE;
        anim.CrossFade(LocomotionState, 0.3f);
    }

    protected override void Arrive() => ArriveCrawling(STATE_ATTACK);

    protected override void ProcessAttack() => ProcessCrawlAttack();

    protected override void Moved()
    {
        // Pushes it in this state only, so that it doesn't slide while it lies or attacks.
        if (state == STATE_MOVE) MoveForward(Gait.Crawling.SpeedFactor);
    }

    protected override void PlayDieAnim() => PlayDeath("DIE_GROUND");
}
