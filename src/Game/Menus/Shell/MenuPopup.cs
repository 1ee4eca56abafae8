namespace Linxi.Game;

/// <summary>A screen that pops up above the page. Its layout has a "window", which bounces as it opens.</summary>
public abstract class MenuPopup : MenuAbs
{
    const float PopSeconds = 0.4f, PopScale = 0.92f, PopShakes = 0.5f;

    public SceneObject window;

    public override void Show()
    {
        base.Show();
        Pop(window);
    }

    internal static void Pop(SceneObject window)
    {
        window.LocalScale = new(PopScale, PopScale, 1);
        var pop = TweenScale.Begin(window, PopSeconds, Vector3.One);
        pop.method = UITweener.Method.DampOut;
        pop.dampShakTimes = PopShakes;
    }

    public virtual void CloseClick()
    {
        AudioManager.INSTANCE.Play("UI/button2");
        Menu.INSTANCE!.Close(this);
    }

    public override void BackClick() => CloseClick();
}
