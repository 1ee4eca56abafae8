namespace Linxi.Game;

/// <summary>A crosshair whose arms keep their size and open sideways.</summary>
public class GameAimPointNormal2 : GameAimPointAbs
{
    const float BaseAccOffset = 10;

    protected override Vector3 Outwards => -Vector3.UnitX;

    public override void SetAcc(float acc)
    {
        foreach (var sprite in spriteTrans)
            sprite.LocalPosition = Outwards * (BaseAccOffset + acc);
    }
}
