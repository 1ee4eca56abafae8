namespace Linxi.Game;

/// <summary>
/// Faces the hero and throws at him, a number of times. An animation event tells when an object leaves the hand.
/// </summary>
/// <param name="lead">The time before the first throw; <paramref name="interval"/> is that before each further one.</param>
/// <param name="letGo">Removes what the boss still holds when the act ends.</param>
sealed class BossThrows(ZombieBoss boss, int count, float lead, float interval, Action begin, Action? letGo = null) : BossAct
{
    float timer = interval - lead;
    bool isThrowing;

    /// <summary>Whether both times are steps instead of seconds.</summary>
    public bool CountsSteps { get; init; }

    public override void Step()
    {
        if (count <= 0)
        {
            boss.Done();
            return;
        }
        boss.Brake();
        boss.FaceVictim();
        timer += CountsSteps ? 1 : Time.Delta;
        if (isThrowing || timer < interval) return;
        isThrowing = true;
        begin();
    }

    public void Released()
    {
        (isThrowing, timer) = (false, 0);
        if (--count <= 0) boss.Done();
    }

    public override void Leave() => letGo?.Invoke();
}
