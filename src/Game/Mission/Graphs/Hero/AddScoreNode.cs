namespace Linxi.Game;

/// <summary>Adds to the score of an activity, or takes from it.</summary>
public sealed class AddScoreNode : LogicNode
{
    public FloatParameter? scoreAmount;

    protected override void OnUpdateStart()
    {
        if (scoreAmount != null) Kills.AddScore(scoreAmount.WholeIn(blackBoard));
        DoFinish();
    }
}
