namespace Linxi.Game;

/// <summary>A crosshair: its arms open with every shot and every movement of the look, and close again.</summary>
public abstract class GameAimPointAbs : GameScopeAbs
{
    const float arrowOffset = 20, arrowForceMul = 0.5f;

    /// <summary>Played whenever it appears.</summary>
    public UITweener[] tweeners = [];

    public SceneObject[] arrowTrans = [], spriteTrans = [];

    /// <summary>How far it is open; 1 is closed.</summary>
    public float arrowScale { get; private set; } = 1;

    public bool isShown => Owner.Active;

    /// <summary>The way that an arm moves when it opens, in its parent's space.</summary>
    protected abstract Vector3 Outwards { get; }

    public override void Show()
    {
        if (isShown) return;
        Open(1);
        foreach (var tween in tweeners)
            tween.Replay();
        Owner.Active = true;
    }

    public override void Shoot(float fireForce) => Open(arrowScale + fireForce * arrowForceMul);

    protected override void Step() => Open(Math.Max(1, arrowScale - arrowScale * arrowScale * UpdateRealTimeDelta()));

    void Open(float scale)
    {
        arrowScale = scale;
        foreach (var arm in arrowTrans)
            arm.LocalPosition = Outwards * (arrowScale - 1) * arrowOffset;
    }
}
