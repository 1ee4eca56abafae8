namespace Linxi.Game;

/// <summary>The new level grows out of the old one, then three shots ring out.</summary>
public sealed class LevelUpPanel : BoxPanel
{
    const float GrowSeconds = 0.6f;

    public SceneObject badge;
    public Label levelLabel;
    public List<SceneObject> holes = [];

    int level;

    public override void Show(string detail)
    {
        level = int.Parse(detail);
        levelLabel.Text = $"{level - 1}";
        foreach (var hole in holes)
            hole.Active = false;
        var grow = TweenScale.Begin(badge, GrowSeconds, new(1.35f, 1.35f, 1));
        grow.from = Vector3.One;
        grow.method = UITweener.Method.EaseIn;
        grow.onFinished = _ => TweenEnd();
    }

    void TweenEnd()
    {
        levelLabel.Text = $"{level}";
        TweenScale.Begin(badge, 0.25f, Vector3.One).method = UITweener.Method.BackOut;
        StartCoroutine(Shoot());
    }

    System.Collections.IEnumerator Shoot()
    {
        foreach (var hole in holes)
        {
            double due = Time.Real + 0.2;
            yield return Wait.Until(() => Time.Real >= due);
            hole.Active = true;
            AudioManager.INSTANCE.PlayIgnoreTimeScale("Gun/hit_metal");
        }
    }
}
