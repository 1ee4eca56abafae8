namespace Linxi.Game;

/// <summary>Keeps its object's size in pixels at any window height. Small windows shrink it.</summary>
public sealed class ScaleByScreenHeight : ByUIRatio
{
    public float ManualHeight = 640, OriginX = 100, OriginY = 100, minHeight = 512;

    protected override void Adapt()
    {
        float factor = Screen.Height > minHeight ? ManualHeight / Screen.Height : 1;
        Owner.LocalScale = new(factor * OriginX, factor * OriginY, 1);
    }
}
