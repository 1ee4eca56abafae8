namespace Linxi.Game;

/// <summary>Fails the mission shortly after it has been spawned, unless the mission has ended by then.</summary>
public sealed class GameItemMissionFailed : Component
{
    public float delay = 2;

    float timer;

    protected override void Step()
    {
        if ((timer += Time.UnpausedDelta) < delay) return;
        On = false;
        HeroController.INSTANCE?.MissionFailed();
    }
}
