namespace Linxi.Game;

/// <summary>The standard crosshair. Its gap shows the spread of hip fire.</summary>
public sealed class GameAimPointNormal : GameAimPointAbs
{
    const float BaseAccOffset = 5;
    const float SpreadPerUnit = 0.0004f;

    static readonly Vector3 baseAccScale = new(4, 15, 1), baseAccScaleAdd = new(0.02f, 0.2f, 0);

    public float arrowBaseScale { get; private set; } = 1;

    /// <summary>The maximum sideways deviation of a shot per unit of distance.</summary>
    public float Spread => arrowScale * arrowBaseScale * SpreadPerUnit;

    protected override Vector3 Outwards => Vector3.UnitY;

    public override void SetAcc(float acc)
    {
        arrowBaseScale = acc;
        foreach (var sprite in spriteTrans)
        {
            sprite.LocalPosition = Outwards * (BaseAccOffset + acc);
            sprite.LocalScale = baseAccScale + baseAccScaleAdd * acc;
        }
    }
}
