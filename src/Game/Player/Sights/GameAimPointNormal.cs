namespace Linxi.Game;

/// <summary>The usual crosshair. Its gap is no decoration: a shot from the hip scatters by it.</summary>
public sealed class GameAimPointNormal : GameAimPointAbs
{
    const float baseAccOffset = 5;

    static readonly Vector3 baseAccScale = new(4, 15, 1), baseAccScaleAdd = new(0.02f, 0.2f, 0);

    public float arrowBaseScale { get; private set; } = 1;

    /// <summary>How far a shot may stray to each side for every unit that it flies.</summary>
    public float Spread => arrowScale * arrowBaseScale * 0.0004f;

    protected override Vector3 Outwards => Vector3.UnitY;

    public override void SetAcc(float acc)
    {
        arrowBaseScale = acc;
        foreach (var sprite in spriteTrans)
        {
            sprite.LocalPosition = Outwards * (baseAccOffset + acc);
            sprite.LocalScale = baseAccScale + baseAccScaleAdd * acc;
        }
    }
}
