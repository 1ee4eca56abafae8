namespace Linxi.Game;

/// <summary>Loses the mission a moment after it is placed, unless that has ended by then.</summary>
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
