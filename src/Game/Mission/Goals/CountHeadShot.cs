namespace Linxi.Game;

/// <summary>Wins the mission after a number of headshot kills. Parameters: number.</summary>
public sealed class CountHeadShot : StgPrefabAbs
{
    const int DefaultCount = 10;

    int totalHeadShotCount = DefaultCount, currentHeadShot;

    protected override void Created() => StgZombieBornDealer.zombieHeadShotAct += OnHeadShot;

    protected override void Started()
    {
        totalHeadShotCount = int.TryParse(behaviour, out int count) && count > 0 ? count : DefaultCount;
        GameMenu.INSTANCE?.gameInfomation.ShowCounter(StgType.THeadshot);
        ShowCount();
    }

    void OnHeadShot()
    {
        currentHeadShot++;
        ShowCount();
        if (currentHeadShot == totalHeadShotCount) HeroController.INSTANCE?.MissionCompleted();
    }

    void ShowCount() => GameMenu.INSTANCE?.gameInfomation.ShowCount(currentHeadShot, totalHeadShotCount);
}
