namespace Linxi.Game;

/// <summary>Goes up to the hero and strikes him a number of times. The clip of the blow tells when it lands.</summary>
/// <param name="strike">Begins a blow, or returns false while he isn't ready for one.</param>
sealed class BossBlows(ZombieBoss boss, int count, float speed, float startInterval, float interval, Func<bool> strike) : BossAct
{
    const float LostDistance = 20;

    float timer;
    bool isClose;

    public override void Step()
    {
        if (!isClose)
        {
            isClose = boss.WalkToVictim(speed);
            timer = interval - startInterval;
            return;
        }
        boss.Brake();
        boss.FaceVictim();
        timer += Time.Delta;
        if (timer >= interval && strike()) timer = 0;
        isClose = boss.VictimDistance <= LostDistance;
    }

    public override void Landed()
    {
        timer = 0;
        if (--count <= 0) boss.Done();
    }
}
