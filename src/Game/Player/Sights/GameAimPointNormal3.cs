namespace Linxi.Game;

/// <summary>The sideways crosshair with hit markers, which flash when an explosion has hit an enemy.</summary>
public sealed class GameAimPointNormal3 : GameAimPointNormal2
{
    /// <summary>The fade-outs on the hit markers' sprites.</summary>
    public UITweener[] tweenAlphaColor = [];

    public override void Show()
    {
        if (isShown) return;
        foreach (var fade in tweenAlphaColor)
            SetAlpha(fade.Owner, alpha: 0);
        base.Show();
    }

    public override void ShowHit()
    {
        foreach (var fade in tweenAlphaColor)
        {
            SetAlpha(fade.Owner, alpha: 1);
            fade.delay = 0.5f;
            fade.duration = 0.3f;
            fade.Replay();
            fade.Owner.Get<TweenScale>()?.Replay();
        }
    }

    static void SetAlpha(SceneObject mark, float alpha) => mark.Get<Sprite>()?.Color = Color.White with { A = alpha };
}
