/*
 * Adds marks to the scope that jump apart on each shot and close again through Settle; arrowScale
 * holds their spread.
 */
namespace Linxi.Game;

/// <summary>A sight with marks that spread with each shot.</summary>
public sealed class GameScopeNormal : GameScopeImage
{
    public SceneObject[] arrowTrans = [];
    public float arrowOffset = 10;
    public float arrowScaleUp = 4;

    float arrowScale = 1;

    public GameScopeNormal() => (speed, radius) = (2, 7.75f);

    public override void Show()
    {
        base.Show();
        Spread(1);
    }

    public override void Shoot(float fireForce)
    {
        base.Shoot(fireForce);
        Spread(arrowScale + arrowScaleUp);
    }

    protected override void Settle(float seconds)
    {
        base.Settle(seconds);
        // Wide marks close faster, since the step grows with the square: at speed 2 and 0.01
        // seconds, 5 falls to 4.5 but 2 only to 1.92.
        Spread(Math.Max(1, arrowScale - arrowScale * arrowScale * seconds * speed));
    }

    void Spread(float to)
    {
        arrowScale = to;
        foreach (var mark in arrowTrans)
            mark.LocalPosition = Vector3.UnitY * (arrowScale - 1) * arrowOffset;
    }
}
