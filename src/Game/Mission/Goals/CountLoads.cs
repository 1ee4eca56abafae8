namespace Linxi.Game;

/// <summary>Shows how many of his loads the porter has brought. The last one wins the mission.</summary>
public sealed class CountLoads : StgPrefabAbs
{
    ZombieTargetPersonPorter? porter;

    protected override void Step()
    {
        porter ??= ZombieTarget.targets.OfType<ZombieTargetPersonPorter>().FirstOrDefault();
        if (porter == null || GameMenu.INSTANCE?.gameInfomation is not { } goal) return;
        goal.countBack.Active = true;
        goal.ShowCount(porter.alreadyFinished, porter.targetItemCount);
    }
}
