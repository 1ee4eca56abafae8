namespace Linxi.Game;

/// <summary>A timed boost of the weapons by an item, in game time, with a screen effect.</summary>
sealed class WeaponBoost(float seconds, CEffect screenEffect)
{
    float timer;

    public bool IsOn => timer > 0;

    /// <summary>Starts the boost, or restarts its timer.</summary>
    public void Start()
    {
        if (!IsOn) ScreenEffect.INSTANCE?.PushEffect(screenEffect);
        timer = seconds;
    }

    public void CountDown()
    {
        if (!IsOn) return;
        timer -= Time.Delta;
        if (!IsOn) ScreenEffect.INSTANCE?.PopEffect(screenEffect);
    }

    /// <summary>Ends a boost that an earlier mission left running. Its screen effect has gone with that scene.</summary>
    public void Cancel() => timer = 0;
}
