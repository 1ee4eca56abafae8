namespace Linxi.Game;

/// <summary>Wins the mission after a number of kills. Parameters: part of the type name, or empty for all; number.</summary>
public sealed class CountNumber : StgPrefabAbs
{
    string zombieType = "";
    int zombieTotalCount = 3, kills;

    protected override void Created() => StgZombieBornDealer.zombieDieAct += CountZombieDie;

    protected override void Started()
    {
        var fields = new ParameterReader(behaviour.Replace('，', ',')).Read(ref zombieType).Read(ref zombieTotalCount);
        if (!fields.IsValid) Log.Warning("parse failed " + behaviour);
        GameMenu.INSTANCE?.gameInfomation.ShowCounter(StgType.TKill);
        ShowCount();
    }

    void CountZombieDie(string typeName)
    {
        if (!typeName.Contains(zombieType)) return;
        kills++;
        ShowCount();
        if (kills >= zombieTotalCount) HeroController.INSTANCE?.MissionCompleted();
    }

    void ShowCount() => GameMenu.INSTANCE?.gameInfomation.ShowCount(kills, zombieTotalCount);
}
