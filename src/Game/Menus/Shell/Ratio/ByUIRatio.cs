namespace Linxi.Game;

/// <summary>Fits its object to the window's aspect ratio, also after a resize. Layouts are made for 16:9.</summary>
public abstract class ByUIRatio : Component
{
    protected const float OriginRatio = 16 / 9f;

    Vector2 adaptedTo;

    /// <summary>The window's aspect ratio relative to 16:9. Above 1, it is wider.</summary>
    protected static float Wideness => Screen.Aspect / OriginRatio;

    /// <summary>The scale in the layout, which axes that aren't fitted keep.</summary>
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
