/*
 * Goes from lying straight to the base class's idle state through Recover, and replaces arrival
 * and attack with their crawling forms.
 */
namespace Linxi.Game;

/// <summary>Never gets up after its fall: it crawls, and strikes from the ground.</summary>
public sealed class ZombieFallCrawl : ZombieFlatFaller
{
    protected override Gait Gait => Gait.Crawling;
    protected override bool CanFlinch => false;
    protected override string RestingState => "MOVE";

    protected override void Recover()
    {
        state = STATE_IDLE;
        anim.CrossFade(RestingState, 0.3f);
    }

    protected override void Arrive() => ArriveCrawling(STATE_ATTACK);

    protected override void ProcessAttack() => ProcessCrawlAttack();

    protected override void Moved()
    {
        // Limits CrawlForward to STATE_MOVE, so it isn't called while falling, lying or attacking.
        if (state == STATE_MOVE) CrawlForward();
    }

    protected override void PlayDieAnim() => PlayDeath("DIE_GROUND");
}
