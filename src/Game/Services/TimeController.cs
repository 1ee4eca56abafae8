namespace Linxi.Game;

/// <summary>
/// Keeps the server's clock set: asks for the time once a minute until it is known. At startup the notices ask first.
/// </summary>
public sealed class TimeController : Component
{
    const float SecondsBetweenAttempts = 60, FirstWait = 1;

    double nextAttempt;

    protected override void Created() => nextAttempt = Clock.Uptime + FirstWait;

    protected override void Step()
    {
        if (ServerClock.IsSet) nextAttempt = 0;
        else if (Clock.Uptime >= nextAttempt && !TimeData.isWorking)
        {
            nextAttempt = Clock.Uptime + SecondsBetweenAttempts;
            TimeData.Load(act: null, fact: null);
        }
    }
}
