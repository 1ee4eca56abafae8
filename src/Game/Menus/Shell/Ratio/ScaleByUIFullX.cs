namespace Linxi.Game;

/// <summary>Scales an object of known size to the window's width, and larger in a wide window.</summary>
public sealed class ScaleByUIFullX : ByUIRatio
{
    public float OriginX = 100, OriginY = 100;
    public bool IsConstraint = true, IsScaleX = true, IsScaleY = true;

    protected override void Adapt()
    {
        float growth = Math.Max(Wideness, 1), x = UICamera.Width * growth / OriginX;
        float y = IsConstraint ? x : growth * UICamera.Height / OriginY;
        Owner.LocalScale = new(IsScaleX ? x : growth * OwnScale.X, IsScaleY ? y : OwnScale.Y, 1);
    }
}
