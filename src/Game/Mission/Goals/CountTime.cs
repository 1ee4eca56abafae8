namespace Linxi.Game;

/// <summary>Wins the mission when its game time has run out. Text: the seconds.</summary>
public sealed class CountTime : StgPrefabAbs
{
    const float DefaultSeconds = 15;

    float time;

    protected override void Started()
    {
        Fields.Read(ref time);
        if (time <= 0) time = DefaultSeconds;
    }

    protected override void Step()
    {
        if ((time -= Time.Delta) > 0) return;
        On = false;
        HeroController.INSTANCE?.MissionCompleted();
    }
}
