namespace Linxi.Game;

/// <summary>Wins the mission after so many kills. Text: a part of the type's name, or nothing for all; the number.</summary>
public sealed class CountNumber : StgPrefabAbs
{
    string zombieType = "";
    int zombieTotalCount = 3, kills;

    protected override void Created() => StgZombieBornDealer.zombieDieAct += CountZombieDie;

    protected override void Started()
    {
        var fields = new BehaviourText(behaviour.Replace('，', ',')).Read(ref zombieType).Read(ref zombieTotalCount);
        if (!fields.IsSound) Log.Warning("parse failed " + behaviour);
    }

    void CountZombieDie(string typeName)
    {
        if (typeName.Contains(zombieType) && ++kills >= zombieTotalCount) HeroController.INSTANCE?.MissionCompleted();
    }
}
