namespace Linxi.Game;

/// <summary>Changes the goal line. Its parameter is the new line's word key.</summary>
public sealed class GameItemGoalLine : StgPrefabAbs
{
    public override void Show()
    {
        GameMenu.INSTANCE!.gameInfomation.ShowGoal(behaviour);
        FinishAndDestroy();
    }
}
