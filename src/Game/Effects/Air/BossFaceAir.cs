namespace Linxi.Game;

/// <summary>A roar into the player's face: rings in the air and spittle rush at the eye. Slow motion doesn't slow it.</summary>
public sealed class BossFaceAir : AirObject
{
    /// <summary>The template, which missions with a roaring enemy preload.</summary>
    public const string Template = "Air/BossFace";

    const float LongestFade = 0.3f, FadeFraction = 0.05f, LastSpittle = 0.8f, StopRate = 8;

    public MeshFogControl particle;

    /// <summary>The strength of the rings, and the distance that they have come, over the roar.</summary>
    public Curve waveCurve, moveSpeed;

    float totalTime = 3, amount = 4, currentTime, strength;

    enum State { Silent, Roaring, Stopping }

    State state;

    public void Play(float duration, float famount)
    {
        totalTime = Math.Max(duration, MinDuration);
        amount = famount;
        currentTime = 0;
        state = State.Roaring;
        SetActive(true);
        particle.SetRun(true);
        Show(0);
    }

    public void Stop()
    {
        if (state != State.Roaring) return;
        state = State.Stopping;
        particle.SetRun(false);
    }

    /// <summary>The strength of the roar: 1 but for a short fade at both ends.</summary>
    public float GetPercent()
    {
        float fade = Math.Min(FadeFraction * totalTime, LongestFade);
        return Math.Clamp(Math.Min(currentTime, totalTime - currentTime) / fade, 0, 1);
    }

    protected override void Created() => SetActive(false);

    protected override void Step()
    {
        if (state == State.Roaring) Roar();
        else if (state == State.Stopping) FallSilent();
    }

    void Roar()
    {
        currentTime += Time.UnpausedDelta;
        Show(GetPercent());
        if (currentTime > LastSpittle * totalTime) particle.SetRun(false);
        if (currentTime >= totalTime) End();
    }

    void FallSilent()
    {
        currentTime += Time.Delta;
        Show(Math.Max(strength - StopRate * Time.Delta, 0));
        if (strength == 0) End();
    }

    void End()
    {
        state = State.Silent;
        particle.SetRun(false);
        SetActive(false);
    }

    void Show(float percent)
    {
        strength = percent;
        float t = Math.Min(currentTime / totalTime, 1);
        Write(new(waveCurve.Evaluate(t), strength, amount * moveSpeed.Evaluate(t), 0));
    }

    void SetActive(bool active) => meshRender.Owner.Active = particle.Owner.Active = active;
}
