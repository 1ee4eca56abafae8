namespace Linxi.Game;

/// <summary>Those who want to know what a boss loses. They are called within its hit, and may take themselves back there.</summary>
public sealed class HpCutEvent
{
    Action<float>? amountListeners, percentListeners;

    public void Add(Action<float> hpAmount, Action<float> hpPercent)
    {
        amountListeners += hpAmount;
        percentListeners += hpPercent;
    }

    public void Remove(Action<float> hpAmount, Action<float> hpPercent)
    {
        amountListeners -= hpAmount;
        percentListeners -= hpPercent;
    }

    /// <param name="lost">What the boss really lost: never more than it had.</param>
    public void Report(float lost, float totalHp)
    {
        amountListeners?.Invoke(lost);
        percentListeners?.Invoke(lost / totalHp);
    }
}
