/*
 * Moves the boss in two stages, told apart by spider.IsSeen: a swirl of 0.5 seconds with the body
 * still visible, then node.transportTime seconds hidden. One timer serves both stages and restarts
 * at the switch; at the end Step places the body and calls Done. Leave shows the body again and
 * pops the screen effect that Begin pushed, so the two must stay paired.
 */
namespace Linxi.Game;

/// <summary>The Spider vanishes in a swirl of air, and is somewhere else after a while.</summary>
sealed class SpiderTransport(ZombieJiayeziBoss spider, JiayeziTransportNode node) : BossAct
{
    const float SwirlSeconds = 0.5f, AirSeconds = 0.8f, AirSize = 2;

    float timer;

    public override void Begin()
    {
        spider.agent.On = false;
        ScreenEffect.INSTANCE?.PushEffect(CEffect.DumpicateNoEffect);
        ScreenEffect.INSTANCE?.CreateAirEffect(AirDistortEffect.DismissCircle, new()
        {
            pos = spider.Owner.Position,
            rotation = Quaternion.LookRotation(HeroController.INSTANCE!.Owner.Position - spider.Owner.Position),
            duration = AirSeconds,
            scaleV3 = new(AirSize),
        });
    }

    public override void Step()
    {
        timer += Time.Delta;
        if (spider.IsSeen)
        {
            if (timer <= SwirlSeconds) return;
            spider.IsSeen = false;
            timer = 0;
        }
        else if (timer > node.transportTime)
        {
            (spider.Owner.Position, spider.Owner.Rotation) = (node.destPosition, Quaternion.FromEuler(node.destRotation));
            // Taken from the rotation assigned just above, so it has to come after it.
            spider.Surface = spider.Owner.Up;
            spider.Done();
        }
    }

    public override void Leave()
    {
        spider.IsSeen = true;
        ScreenEffect.INSTANCE?.PopEffect(CEffect.DumpicateNoEffect);
    }
}
