/*
 * Uses the base states until Arrive, where StaysLow picks between STATE_CRAWL_ATTACK, run by
 * ProcessState, and STATE_ATTACK with getting up. Gait and RestingState change as soon as isStand
 * is set, while flinching, crawling forward and the death animation go by isZombieStand.
 */
namespace Linxi.Game;

/// <summary>Crawls to its goal at half a walker's pace, and there either stands up to fight or strikes from the ground.</summary>
public abstract class ZombieCrawler : ZombieAbs
{
    public const int STATE_CRAWL_ATTACK = 10;

    const float RiseTime = 2;

    double standStart;

    public bool isStand { get; private set; }
    /// <summary>
    /// Stays false while it is getting up: when that began at 10 seconds, it turns true at 12.
    /// </summary>
    public bool isZombieStand => isStand && Time.Now - standStart >= RiseTime;

    protected abstract bool StaysLow { get; }
    protected override Gait Gait => isStand ? Gait.Risen : Gait.Crawling;
    protected override bool CanFlinch => isZombieStand;
    protected override string RestingState => isStand ? base.RestingState : "MOVE";

    protected override void SetProp()
    {
        Equip("CommonCrawl1");
        anim.Speed = Rng.Play.Range(0.9f, 1.1f);
    }

    protected override void ProcessState()
    {
        if (state == STATE_CRAWL_ATTACK) ProcessCrawlAttack();
        else base.ProcessState();
    }

    protected override void Arrive()
    {
        ArriveCrawling(StaysLow ? STATE_CRAWL_ATTACK : STATE_ATTACK);
        // Without this return a crawler that stays low would be marked as standing.
        if (StaysLow) return;
        (isStand, standStart) = (true, Time.Now);
        anim.SetBool("Stand", true);
    }

    protected override void Moved()
    {
        if (!isZombieStand) CrawlForward();
    }

    protected override void PlayDieAnim() => PlayDeath(isZombieStand ? PlainDeath : "DIE_GROUND");
}
