namespace Linxi.Game;

/// <summary>A dynamic crosshair: its arms spread with every shot and look movement, and close again.</summary>
public abstract class GameAimPointAbs : GameScopeAbs
{
    const float ArrowOffset = 20, ArrowForceMul = 0.5f;

    /// <summary>The tweens that replay whenever the crosshair appears.</summary>
    public UITweener[] tweeners = [];

    public SceneObject[] arrowTrans = [], spriteTrans = [];

    /// <summary>The current spread; 1 is closed.</summary>
    public float arrowScale { get; private set; } = 1;

    public bool isShown => Owner.Active;

    /// <summary>The direction in which an arm moves when it opens, in its parent's space.</summary>
    protected abstract Vector3 Outwards { get; }

    public override void Show()
    {
        if (isShown) return;
        Open(1);
        foreach (var tween in tweeners)
            tween.Replay();
        Owner.Active = true;
    }

    public override void Shoot(float fireForce) => Open(arrowScale + fireForce * ArrowForceMul);

    protected override void Step() => Open(Math.Max(1, arrowScale - arrowScale * arrowScale * UpdateRealTimeDelta()));

    void Open(float scale)
    {
        arrowScale = scale;
        foreach (var arm in arrowTrans)
            arm.LocalPosition = Outwards * (arrowScale - 1) * ArrowOffset;
    }
}
