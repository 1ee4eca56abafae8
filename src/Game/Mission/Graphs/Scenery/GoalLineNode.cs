namespace Linxi.Game;

/// <summary>Changes the goal line once the mission asks for something else.</summary>
public sealed class GoalLineNode : LogicNode
{
    /// <summary>The word key of the new goal line.</summary>
    public string showWord = "";

    protected override string? Mistake =>
        WordResources.GetWord(showWord) == "" ? $"there is no word \"{showWord}\"" : base.Mistake;

    protected override void OnUpdateStart()
    {
        GameMenu.INSTANCE!.gameInfomation.ShowGoal(showWord);
        DoFinish();
    }
}
