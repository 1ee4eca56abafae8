namespace Linxi.Game;

/// <summary>
/// A dot on a button that shows while something new is behind it. Subclasses read from the profile whether it is.
/// </summary>
public abstract class RedDot : Component
{
    public SceneObject dot;

    protected abstract bool IsDue { get; }

    protected override void Enabled() => Step();

    protected override void Step() => dot.Active = IsDue;
}
