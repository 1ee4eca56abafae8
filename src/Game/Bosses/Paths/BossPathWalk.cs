/*
 * Gets its route from setOff only when the act begins, steps it until it reports arrival, and
 * frees it on leaving.
 */
namespace Linxi.Game;

/// <summary>Follows a path to its end.</summary>
sealed class BossPathWalk(ZombieBoss boss, Func<BossRoute> setOff) : BossAct
{
    BossRoute? route;

    public override bool CanBreakOff => false;

    public override void Begin() => route = setOff();

    public override void Step()
    {
        if (route?.Step() == true) boss.Done();
    }

    public override void Leave() => route?.Leave();
}
