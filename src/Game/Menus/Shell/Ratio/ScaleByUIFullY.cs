namespace Linxi.Game;

/// <summary>Scales an object of known size to the window's height.</summary>
public sealed class ScaleByUIFullY : ByUIRatio
{
    public float OriginX = 100, OriginY = 100;
    public bool IsConstraint = true, IsScaleX = true, IsScaleY = true;

    protected override void Adapt()
    {
        float y = UICamera.Height / OriginY, x = IsConstraint ? y : UICamera.Width / OriginX;
        Owner.LocalScale = new(IsScaleX ? x : OwnScale.X, IsScaleY ? y : OwnScale.Y, 1);
    }
}
