namespace Linxi.Game;

/// <summary>Wins the mission. Its event never finishes, so no other event follows.</summary>
public sealed class GameItemGameWin : StgPrefabAbs
{
    protected override void Created() => HeroController.INSTANCE?.MissionCompleted();

    public override void Show() { }
}
