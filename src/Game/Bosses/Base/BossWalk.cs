/*
 * Repeats WalkTo in every step until it reports arrival or the path's end.
 */
namespace Linxi.Game;

/// <summary>Walks to a place.</summary>
sealed class BossWalk(ZombieBoss boss, Vector3 place, float speed) : BossAct
{
    public override void Step()
    {
        if (boss.WalkTo(place, speed)) boss.Done();
    }
}
