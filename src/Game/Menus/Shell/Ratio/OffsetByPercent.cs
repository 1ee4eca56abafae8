namespace Linxi.Game;

/// <summary>Places its object at a share of the window's width and height, measured from the middle.</summary>
public sealed class OffsetByPercent : ByUIRatio
{
    public float percentX, percentY;
    public bool IsMoveX = true, IsMoveY = true;

    protected override void Adapt()
    {
        var place = Owner.LocalPosition;
        if (IsMoveX) place.X = UICamera.Width * percentX;
        if (IsMoveY) place.Y = UICamera.Height * percentY;
        Owner.LocalPosition = place;
    }
}
