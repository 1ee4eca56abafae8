namespace Linxi.Game;

/// <summary>Wins the mission. Its event never ends, so nothing of the script follows it.</summary>
public sealed class GameItemGameWin : StgPrefabAbs
{
    protected override void Created() => HeroController.INSTANCE?.MissionCompleted();

    public override void Show() { }
}
