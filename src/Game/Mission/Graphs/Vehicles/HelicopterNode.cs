namespace Linxi.Game;

/// <summary>
/// Does something with the helicopter that a <see cref="HelicopterBornNode"/> has placed; without one it finishes.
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
