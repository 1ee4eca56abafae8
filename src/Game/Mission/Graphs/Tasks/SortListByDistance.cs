namespace Linxi.Game;

/// <summary>Sorts a list of objects by their distance from the graph's place, the nearest first.</summary>
public sealed class SortListByDistance : ActionTask
{
    public VariableParameter targetList, saveAs;
    public bool reverse;

    protected override string? Mistake =>
        targetList == null || saveAs == null ? "SortListByDistance needs targetList and saveAs" : null;

    public override void Execute()
    {
        if (targetList.In(blackBoard) is not { } targets || saveAs.In(blackBoard) is not { } result) return;
        var sorted = targets.objects.Where(target => !target.IsDestroyed)
            .OrderBy(target => Vector3.Distance(target.Position, root.Owner.Position)).ToList();
        if (reverse) sorted.Reverse();
        result.objects = sorted;
    }
}
