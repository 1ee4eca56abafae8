namespace Linxi.Game;

/// <summary>A wounded person to escort: the mission is won when she arrives.</summary>
public sealed class ZombieTargetPersonWounded : WoundedWalker
{
    const float CompletionDelay = 1;

    protected override void ProcessArrived()
    {
        if (timer >= CompletionDelay) HeroController.INSTANCE!.MissionCompleted();
    }
}
