namespace Linxi.Game;

/// <summary>What a boss can lose before something breaks, in points or as a fraction of all his health.</summary>
sealed class HpBudget(bool isPercent, float percent, float amount)
{
    float lost;

    public bool IsSpent => lost >= (isPercent ? percent : amount);

    public void Refill() => lost = 0;

    public void Take(float points, float fraction) => lost += isPercent ? fraction : points;
}
