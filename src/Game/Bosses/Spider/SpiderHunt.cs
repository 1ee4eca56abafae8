namespace Linxi.Game;

/// <summary>
/// The Spider follows a path to the hero and strikes him a number of times: from the wall, if the path ends there, or from close
/// by.
/// </summary>
sealed class SpiderHunt(ZombieJiayeziBoss spider, JiayeziAttackNode node, Func<BossRoute> setOff) : BossAct
{
    const float BlowSeconds = 2, Braking = 40, MinFloorNormal = 0.2f;

    readonly float interval = Math.Max(node.attackInterval, BlowSeconds);
    BossRoute? route;
    float timer;
    int count = node.attackCount;

    /// <summary>Whether the Spider has arrived and strikes.</summary>
    public bool IsStriking { get; private set; }

    public override void Begin() => route = setOff();

    public override void Step()
    {
        if (route != null) Follow();
        else if (!IsStriking) CloseIn();
        else Strike();
    }

    public override void Landed() => count--;

    public override void Leave() => route?.Leave();

    void Follow()
    {
        if (!route!.Step()) return;
        route.Leave();
        route = null;
        if (spider.Surface.Y <= MinFloorNormal) Arrive();
    }

    void CloseIn()
    {
        if (spider.WalkToVictim(node.moveSpeed)) Arrive();
    }

    void Arrive()
    {
        IsStriking = true;
        spider.bossHurtCount = 1;
        timer = interval - node.startAttackInterval;
    }

    void Strike()
    {
        spider.Brake(Braking);
        spider.FaceVictim();
        timer += Time.Delta;
        if (count <= 0)
        {
            if (timer >= BlowSeconds) spider.Done();
        }
        else if (timer > interval)
        {
            timer = 0;
            spider.Strike();
        }
    }
}
