namespace Linxi.Game;

/// <summary>Goes up to somebody and strikes a number of times. The clip of the blow tells when it lands.</summary>
sealed class BossBlows(ZombieBoss boss, int count, float speed, float startInterval, float interval, Action strike) : BossAct
{
    readonly SceneObject victim = boss.Quarry;

    float timer;
    bool isStriking;

    /// <summary>Beyond this he follows his victim again.</summary>
    public float LostDistance { get; init; } = 20;

    /// <summary>The time of his approach counts towards the first blow.</summary>
    public bool CountsApproach { get; init; }

    /// <summary>He rests for the whole interval after a blow has landed, instead of from when he began it.</summary>
    public bool RestsAfterBlow { get; init; }

    /// <summary>Whether he has all that he strikes with.</summary>
    public Func<bool>? IsArmed { get; init; }

    /// <summary>He has arrived and strikes.</summary>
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
