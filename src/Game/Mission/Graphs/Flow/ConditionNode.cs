namespace Linxi.Game;

/// <summary>Goes on with <c>next</c> if the condition on its object holds, and with <c>otherwise</c> if not.</summary>
public sealed class ConditionNode : LogicNode
{
    public List<LogicNode> otherwise = [];

    bool CheckResult;

    public override IEnumerable<LogicNode> Followers => next.Concat(otherwise);

    protected override string? Mistake =>
        Owner.Get<ConditionTask>() == null ? "it needs a condition, such as Compare" : base.Mistake;

    protected override void OnUpdateStart()
    {
        CheckResult = Owner.Require<ConditionTask>().Check();
        DoFinish();
    }

    protected override void StartOutConnections() => StartAll(CheckResult ? next : otherwise);
}
