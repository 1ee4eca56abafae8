namespace Linxi.Game;

/// <summary>Writes to the log what a mission waits for once nothing has come, ended or been hurt in it for a minute.</summary>
sealed class Standstill : Component
{
    const float Patience = 60, CheckInterval = 1;

    (int Events, int Blocking, int Zombies, float Health) last;
    float checkTimer, stillFor;

    protected override void Step()
    {
        if (HeroController.INSTANCE is not { IsPlaying: true } mission || (checkTimer += Time.Delta) < CheckInterval) return;
        var zombies = StgZombieBornDealer.zombies;
        var now = (mission.eventIndex, mission.Blocking.Count, zombies.Count, zombies.Sum(static zombie => zombie.hp));
        bool wasPatient = stillFor < Patience;
        stillFor = now == last ? stillFor + checkTimer : 0;
        (last, checkTimer) = (now, 0);
        if (!wasPatient || stillFor < Patience) return;
        string missing = string.Join("; ", mission.Blocking.Select(static dealer => dealer.Status));
        Log.Info($"The mission stands still. It waits for {(missing == "" ? "its goal" : missing)}");
    }
}
