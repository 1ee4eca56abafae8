namespace Linxi.Bot;

/// <summary>Records when the hero lost health.</summary>
sealed class Injuries
{
    readonly double start = Time.Now;
    readonly List<(double Time, float Lost)> injuries = [];
    float health = float.NaN;

    /// <summary>The percentage of his losses before the last quarter of the mission; 0 if he wasn't hurt.</summary>
    public int EarlyPercentage
    {
        get
        {
            double lastQuarter = start + 0.75 * (Time.Now - start);
            float total = injuries.Sum(injury => injury.Lost);
            return total == 0
                ? 0
                : (int)(100 * injuries.Where(injury => injury.Time < lastQuarter).Sum(injury => injury.Lost) / total);
        }
    }

    public void Step(float newHealth)
    {
        if (newHealth < health) injuries.Add((Time.Now, health - newHealth));
        health = newHealth;
    }
}
