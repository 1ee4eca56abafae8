namespace Linxi.Game;

/// <summary>Wins the mission after an amount of game time. Parameters: seconds.</summary>
public sealed class CountTime : StgPrefabAbs
{
    const float DefaultSeconds = 15;

    float time;

    protected override void Started()
    {
        Parameters.Read(ref time);
        if (time <= 0) time = DefaultSeconds;
        GameMenu.INSTANCE?.gameInfomation.ShowCounter(StgType.TTime);
    }

    protected override void Step()
    {
        time -= Time.Delta;
        GameMenu.INSTANCE?.gameInfomation.ShowTimeLeft(time);
        if (time > 0) return;
        On = false;
        HeroController.INSTANCE?.MissionCompleted();
    }
}
