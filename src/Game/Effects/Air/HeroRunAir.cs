namespace Linxi.Game;

/// <summary>The air that rushes past the sprinting hero.</summary>
public sealed class HeroRunAir : AirObject
{
    /// <summary>The template, which missions preload if the hero sprints in them.</summary>
    public const string Template = "Air/HeroRun";

    const float LastEmission = 0.8f, Distance = 100;

    public MeshFogControl airLines, airSmokes;

    /// <summary>The strength of the air, and the distance that it has come, over the sprint.</summary>
    public Curve strongCurve, moveSpeed;

    float totalTime = 3, currentTime;
    bool isPlay;

    public void Play(float duration)
    {
        totalTime = Math.Max(duration, MinDuration);
        currentTime = 0;
        isPlay = true;
        SetActive(true);
        SetRun(true);
        Show(0);
    }

    public void Stop()
    {
        isPlay = false;
        SetRun(false);
        SetActive(false);
    }

    protected override void Created() => SetActive(false);

    protected override void Step()
    {
        if (!isPlay) return;
        currentTime += Time.Delta;
        float t = Math.Min(currentTime / totalTime, 1);
        Show(t);
        if (t > LastEmission) SetRun(false);
        if (t == 1) Stop();
    }

    void Show(float t) => Write(new(1, strongCurve.Evaluate(t), Distance * moveSpeed.Evaluate(t), 0));

    void SetRun(bool runs)
    {
        airLines.SetRun(runs);
        airSmokes.SetRun(runs);
    }

    void SetActive(bool active) => meshRender.Owner.Active = airLines.Owner.Active = airSmokes.Owner.Active = active;
}
