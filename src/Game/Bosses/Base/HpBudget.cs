namespace Linxi.Game;

/// <summary>What a boss can lose before something breaks, in points or as a fraction of all his health.</summary>
sealed class HpBudget(bool isPercent, float percent, float amount)
{
    float left = isPercent ? percent : amount;

    public bool IsSpent => left <= 0;

    public void Refill() => left = isPercent ? percent : amount;

    public void Take(float points, float fraction) => left -= isPercent ? fraction : points;
}
