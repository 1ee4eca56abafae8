namespace Linxi.Game;

/// <summary>Shows its objects with a delay each time it is enabled.</summary>
public sealed class TutorialShowDelay : Component
{
    public List<SceneObject> objs = [];
    public float delay = 1;

    float timer;

    protected override void Enabled()
    {
        timer = 0;
        Show(false);
    }

    protected override void Step()
    {
        if (timer >= delay) return;
        timer += Time.RealDelta;
        if (timer >= delay) Show(true);
    }

    void Show(bool isShown)
    {
        foreach (var shown in objs)
            shown.Active = isShown;
    }
}
