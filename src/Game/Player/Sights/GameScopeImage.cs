namespace Linxi.Game;

/// <summary>A scope: it fades in, scales up a little with each shot, and settles again.</summary>
public class GameScopeImage : GameScopeAbs
{
    public TweenUIPanel panelTweener;
    public SceneObject offsetTrans;

    /// <summary>The radius of the sharp disc in the screen effect.</summary>
    public float radius = 8.75f;

    public float speed = 1;
    public float scaleUp = 0.02f;

    bool isScopeEffectOn;

    /// <summary>Whether the view outside the lens is blurred.</summary>
    protected virtual bool HasScreenEffect => true;

    protected float scale { get; set; } = 1;

    public override void Show()
    {
        panelTweener.Replay();
        scale = 1;
        offsetTrans.LocalScale = Vector3.One;
        Owner.Active = true;
    }

    public override void Shoot(float fireForce) => scale += scaleUp;

    protected override void Step()
    {
        offsetTrans.LocalScale = new Vector3(scale);
        Settle(UpdateRealTimeDelta());
        if (!HasScreenEffect || isScopeEffectOn || panelTweener.Value <= 0.1f) return;
        isScopeEffectOn = true;
        ScreenEffect.INSTANCE?.PushEffect(CEffect.AimHigh, 0.1f, 1,
            new CScreenFloat("_Amp", 0.2f), new CScreenFloat("_Radius", radius));
    }

    protected virtual void Settle(float seconds) => scale = Math.Max(1, scale - scale * seconds * speed);

    protected override void Disabled()
    {
        if (isScopeEffectOn) ScreenEffect.INSTANCE?.PopEffect(CEffect.AimHigh);
        isScopeEffectOn = false;
    }
}
