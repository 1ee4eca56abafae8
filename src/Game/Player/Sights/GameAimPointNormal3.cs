namespace Linxi.Game;

/// <summary>The sideways crosshair with marks that light up when a blast has reached an enemy.</summary>
public sealed class GameAimPointNormal3 : GameAimPointNormal2
{
    /// <summary>The fades on the marks' sprites.</summary>
    public UITweener[] tweenAlphaColor = [];

    public override void Show()
    {
        if (isShown) return;
        foreach (var fade in tweenAlphaColor)
            Paint(fade.Owner, alpha: 0);
        base.Show();
    }

    public override void ShowHit()
    {
        foreach (var fade in tweenAlphaColor)
        {
            Paint(fade.Owner, alpha: 1);
            (fade.delay, fade.duration) = (0.5f, 0.3f);
            fade.Replay();
            fade.Owner.Get<TweenScale>()?.Replay();
        }
    }

    static void Paint(SceneObject mark, float alpha) => mark.Get<Sprite>()?.Color = Color.White with { A = alpha };
}
