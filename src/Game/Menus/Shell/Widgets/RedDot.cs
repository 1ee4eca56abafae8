namespace Linxi.Game;

/// <summary>A mark on a button that something waits behind it. What that is, a subclass reads from the profile.</summary>
public abstract class RedDot : Component
{
    public SceneObject dot;

    protected abstract bool IsDue { get; }

    protected override void Enabled() => Step();

    protected override void Step() => dot.Active = IsDue;
}
