namespace Linxi.Game;

/// <summary>Makes something of a known size as wide as the window, and higher in a wide one so that it keeps its shape.</summary>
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
