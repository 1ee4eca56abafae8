namespace Linxi.Game;

/// <summary>The sale bonus of each pack of coins and gems, as a fraction. Empty unless a server announces a sale.</summary>
public sealed class DiscountData
{
    public static DiscountData Current = new();

    public readonly Dictionary<int, float> coinPacks = [];
    public readonly Dictionary<int, float> gemPacks = [];

    public float GetCashDiscount(int index) => coinPacks.GetValueOrDefault(index);

    public float GetGoldDiscount(int index) => gemPacks.GetValueOrDefault(index);
}
