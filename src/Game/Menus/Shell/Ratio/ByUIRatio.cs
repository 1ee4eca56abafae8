namespace Linxi.Game;

/// <summary>Fits its object to the shape of the window, at first and whenever that changes. Layouts are made for 16:9.</summary>
public abstract class ByUIRatio : Component
{
    protected const float OriginRatio = 16 / 9f;

    Vector2 adaptedTo;

    /// <summary>Of the window to 16:9; above 1 it is wider.</summary>
    protected static float Wideness => Screen.Aspect / OriginRatio;

    /// <summary>As the layout has it. What is left alone keeps it, however often the window changes.</summary>
    protected Vector3 OwnScale { get; private set; }

    protected override void Created()
    {
        OwnScale = Owner.LocalScale;
        LateStep();
    }

    protected override void LateStep()
    {
        if (adaptedTo == Screen.Size) return;
        adaptedTo = Screen.Size;
        Adapt();
    }

    protected abstract void Adapt();
}
