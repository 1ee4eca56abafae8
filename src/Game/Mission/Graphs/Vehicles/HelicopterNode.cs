namespace Linxi.Game;

/// <summary>
/// The base of nodes that act on the helicopter of a <see cref="HelicopterBornNode"/>. Without one they finish at once.
/// </summary>
public abstract class HelicopterNode : LogicNode
{
    protected sealed override void OnUpdateStart()
    {
        if (LogicRoot.helicopter is { } helicopter) Use(helicopter);
        else
        {
            Log.Warning($"{this}: there is no helicopter");
            DoFinish();
        }
    }

    protected abstract void Use(Helicopter helicopter);
}
