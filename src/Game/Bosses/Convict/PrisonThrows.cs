/*
 * Step first follows the route; once that is null, he brakes, faces the hero and runs two clocks,
 * for the next throw and the next roar. Throw and Roar set isBusy, which stops both clocks until
 * an animation event reaches EndThrow or EndRoar.
 */
namespace Linxi.Game;

/// <summary>The Convict follows a path and hurls masonry from its end, with a roar after each throw if there is time.</summary>
sealed class PrisonThrows(ZombiePrisonBoss convict, Func<BossRoute> setOff, int count) : BossAct
{
    const float StartInterval = 2, RoarDelay = 4, Braking = 10;
    const int MinInterval = 5, MaxInterval = 7;

    readonly float interval = Rng.Gameplay.Range(MinInterval, MaxInterval + 1);
    BossRoute? route;
    float timer, roarTimer = float.PositiveInfinity;
    bool isBusy;

    /// <summary>Whether he has arrived, and neither throws nor roars.</summary>
    public bool IsIdle => route == null && !isBusy;

    public override bool CanBreakOff => route == null;

    public override void Begin() => route = setOff();

    public override void Step()
    {
        if (route != null)
        {
            Go();
            return;
        }
        convict.Brake(Braking);
        convict.FaceVictim();
        if (isBusy) return;
        timer += Time.Delta;
        roarTimer -= Time.Delta;
        // With an interval of 6, a roar falls due 4 seconds after a throw ends, and the next throw
        // 2 seconds after that roar. If both are due, the throw goes first.
        if (timer > interval) Throw();
        else if (roarTimer <= 0) Roar();
    }

    public void EndThrow()
    {
        isBusy = false;
        if (--count <= 0) convict.Done();
    }

    public void EndRoar()
    {
        isBusy = false;
        convict.Relax();
    }

    public override void Leave()
    {
        route?.Leave();
        convict.Relax();
    }

    void Go()
    {
        if (!route!.Step()) return;
        route.Leave();
        route = null;
        // Leaves 2 seconds to the first throw: an interval of 6 starts the timer at 4.
        timer = interval - StartInterval;
    }

    void Throw()
    {
        (isBusy, timer, roarTimer) = (true, 0, RoarDelay);
        convict.BeginThrow();
    }

    void Roar()
    {
        (isBusy, roarTimer) = (true, float.PositiveInfinity);
        convict.BeginRoar();
    }
}
