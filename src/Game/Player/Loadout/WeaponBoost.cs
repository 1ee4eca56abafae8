namespace Linxi.Game;

/// <summary>An item's help to the weapons, which lasts for some seconds of game time and shows on the whole screen.</summary>
sealed class WeaponBoost(float seconds, CEffect look)
{
    float timer;

    public bool IsOn => timer > 0;

    /// <summary>Starts it, or lets it last its full time again.</summary>
    public void Start()
    {
        if (!IsOn) ScreenEffect.INSTANCE?.PushEffect(look);
        timer = seconds;
    }

    public void CountDown()
    {
        if (!IsOn) return;
        timer -= Time.Delta;
        if (!IsOn) ScreenEffect.INSTANCE?.PopEffect(look);
    }

    /// <summary>Ends one that an earlier mission left running; its look has gone with that scene.</summary>
    public void Forget() => timer = 0;
}
