namespace Linxi.Game;

/// <summary>
/// The effect of a roar on the hero: it blurs and shakes his view, and drains his health for as long as it lasts.
/// </summary>
sealed class RoarImpact(CEffect effect, float damagePerSecond, float tickSeconds = 0.1f)
{
    const float HurtInterval = 1, AirAmount = 4;
    static readonly Vector3 ViewShake = new(0.2f, 0.2f, 0.5f);
    static readonly Vector2 DisplayShake = new(15, 8);

    float timer;
    double feltAt = double.NegativeInfinity;
    BossFaceAir? breath;

    /// <param name="breathSeconds">Seconds for which the boss's breath distorts the air before the hero's eyes.</param>
    public void Start(float breathSeconds = 0)
    {
        timer = 0;
        HeroShake.Start(ViewShake, DisplayShake);
        ScreenEffect.INSTANCE?.PushEffect(effect);
        if (breathSeconds > 0) breath = ScreenEffect.INSTANCE?.PlayBossFaceAirEffect(breathSeconds, AirAmount);
    }

    // The hero feels the drain once a second, or its sounds and flashes would run into each other.
    public void Drain()
    {
        timer += Time.Delta;
        if (timer < tickSeconds) return;
        bool isFelt = Time.Now - feltAt >= HurtInterval;
        if (isFelt) feltAt = Time.Now;
        HeroController.INSTANCE?.Hit(damagePerSecond * timer, isRight: false, isFelt);
        timer = 0;
    }

    public void Stop()
    {
        HeroShake.Stop();
        ScreenEffect.INSTANCE?.PopEffect(effect);
        breath.Alive()?.Stop();
    }
}
