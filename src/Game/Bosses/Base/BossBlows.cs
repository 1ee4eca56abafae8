namespace Linxi.Game;

/// <summary>Goes up to the hero and strikes him a number of times. The clip of the blow tells when it lands.</summary>
/// <param name="strike">Begins a blow, or returns false while he isn't ready for one.</param>
sealed class BossBlows(ZombieBoss boss, int count, float speed, float startInterval, float interval, Func<bool> strike) : BossAct
{
    float timer;

    /// <summary>Beyond this he follows him again.</summary>
    public float LostDistance { get; init; } = 20;

    /// <summary>The time of his way counts towards the first blow.</summary>
    public bool CountsWay { get; init; }

    /// <summary>He has arrived and strikes.</summary>
    public bool IsClose { get; private set; }

    public override void Step()
    {
        if (!IsClose)
        {
            IsClose = boss.WalkToVictim(speed);
            timer = CountsWay ? timer + Time.Delta : interval - startInterval;
            return;
        }
        boss.Brake();
        boss.FaceVictim();
        timer += Time.Delta;
        if (timer >= interval && strike()) timer = 0;
        IsClose = boss.VictimDistance <= LostDistance;
    }

    public override void Landed()
    {
        timer = 0;
        if (--count <= 0) boss.Done();
    }
}
