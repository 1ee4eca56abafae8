/*
 * Moves a zombie through crawling, an arrival whose outcome the subclass decides, and the attack
 * that follows. Arriving to stand up starts a clock, and until that has run out the zombie can't
 * flinch, is still moved forward by code, and dies on the ground.
 */
namespace Linxi.Game;

/// <summary>
/// Base of the zombies that crawl to their goal at half a walker's speed, and there either stand up or attack from the ground.
/// </summary>
public abstract class ZombieCrawler : ZombieAbs
{
    public const int STATE_CRAWL_ATTACK = 10;

    const float StandUpSeconds = 2;

    double standStart;

    public bool isStand { get; private set; }
    /// <summary>
    /// isStand turns true at once on arrival, this one only 2 seconds later: a zombie that arrives
    /// at 10 is up from 12 on.
    /// </summary>
    public bool isZombieStand => isStand && Time.Now - standStart >= StandUpSeconds;

    public override string StateMachine => "CommonCrawl1";

    protected abstract bool StaysLow { get; }
    protected override Gait Gait => isStand ? Gait.Risen : Gait.Crawling;
    protected override bool CanFlinch => isZombieStand;
    protected override string LocomotionState => isStand ? base.LocomotionState : "MOVE";

    protected override void SetProp()
    {
        SetStateMachine();
        anim.Speed = Rng.Gameplay.Range(0.9f, 1.1f);
    }

    protected override void ProcessState()
    {
        if (state == STATE_CRAWL_ATTACK) ProcessCrawlAttack();
        else base.ProcessState();
    }

    protected override void Arrive()
    {
        ArriveCrawling(StaysLow ? STATE_CRAWL_ATTACK : STATE_ATTACK);
        if (StaysLow) return;
        isStand = true;
        standStart = Time.Now;
        anim.SetBool("Stand", true);
    }

    protected override void Moved()
    {
        if (!isZombieStand) MoveForward(Gait.Crawling.SpeedFactor);
    }

    protected override void PlayDieAnim() => PlayDeath(isZombieStand ? DefaultDeathState : "DIE_GROUND");
}
