namespace Linxi.Game;

/// <summary>Weighted random selection.</summary>
public sealed class RandomList<T>
{
    readonly List<(float CumulativeWeight, T Value)> entries = [];

    public float totalWeight { get; private set; }

    public RandomList<T> Add(float weight, T o)
    {
        totalWeight += weight;
        entries.Add((totalWeight, o));
        return this;
    }

    public T? RandomValue()
    {
        if (totalWeight <= 0)
        {
            Log.Error("<=0");
            return default;
        }
        float draw = Rng.Gameplay.Range(0f, totalWeight);
        return entries.Find(entry => entry.CumulativeWeight >= draw).Value;
    }
}
