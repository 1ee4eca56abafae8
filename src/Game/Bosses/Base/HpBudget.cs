namespace Linxi.Game;

/// <summary>
/// The health that a boss can lose before an act is interrupted, in points or as a fraction of his full health.
/// </summary>
sealed class HpBudget(bool isPercent, float percent, float amount)
{
    float lost;

    public bool IsSpent => lost >= (isPercent ? percent : amount);

    public void Refill() => lost = 0;

    public void Take(float points, float fraction) => lost += isPercent ? fraction : points;
}
