/*
 * Checks the panes once, when the node acts, and measures to each pane's object position, with the
 * range itself included.
 */
namespace Linxi.Game;

/// <summary>Shatters every pane near a point.</summary>
public sealed class BreakGlassNode : LogicNode
{
    public Vector3 triggerPosition;
    public float range;

    protected override void OnUpdateStart()
    {
        foreach (var pane in Scene.All<CShatterTool>())
            if (Vector3.Distance(pane.Owner.Position, triggerPosition) <= range) pane.RemoveAllPoly();
        DoFinish();
    }
}
