namespace Linxi.Game;

/// <summary>Wins or loses the mission, and ends the graph.</summary>
public sealed class EndNode : LogicNode
{
    public bool isWin = true;

    protected override void OnUpdateStart()
    {
        if (isWin) HeroController.INSTANCE?.MissionCompleted();
        else HeroController.INSTANCE?.MissionFailed();
        DoFinish();
        root.Finish();
    }
}
