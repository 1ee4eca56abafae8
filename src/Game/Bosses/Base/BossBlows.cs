namespace Linxi.Game;

/// <summary>Walks up to the victim and strikes a number of times. An animation event tells when a blow lands.</summary>
sealed class BossBlows(ZombieBoss boss, int count, float speed, float startInterval, float interval, Action strike) : BossAct
{
    readonly SceneObject victim = boss.Quarry;

    float timer;
    bool isStriking;

    /// <summary>The distance beyond which the boss follows his victim again.</summary>
    public float LostDistance { get; init; } = 20;

    /// <summary>Whether the time of the approach counts towards the first blow.</summary>
    public bool CountsApproach { get; init; }

    /// <summary>Whether the interval runs from the moment in which a blow lands, instead of from its start.</summary>
    public bool RestsAfterBlow { get; init; }

    /// <summary>Whether the boss holds everything that he strikes with.</summary>
    public Func<bool>? IsArmed { get; init; }

    /// <summary>Whether the boss has arrived and strikes.</summary>
    public bool IsClose { get; private set; }

    public override void Step()
    {
        if (boss.Quarry != victim) boss.Done();
        else if (!IsClose) Approach();
        else
        {
            boss.Brake();
            boss.FaceVictim();
            if (isStriking || IsArmed?.Invoke() != false) Strike();
        }
    }

    public override void Landed()
    {
        isStriking = false;
        if (RestsAfterBlow) timer = 0;
        if (--count <= 0) boss.Done();
    }

    void Approach()
    {
        IsClose = boss.WalkToVictim(speed);
        timer = CountsApproach ? timer + Time.Delta : interval - startInterval;
    }

    void Strike()
    {
        timer += Time.Delta;
        if (timer < interval && isStriking) return;
        IsClose = boss.VictimDistance <= LostDistance;
        if (timer < interval || !IsClose) return;
        (timer, isStriking) = (0, true);
        strike();
    }
}
