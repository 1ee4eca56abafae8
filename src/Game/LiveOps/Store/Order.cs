namespace Linxi.Game;

public enum OrderState { Open, Done, Cancelled, Failed }

/// <summary>One purchase for real money. Goods and price stay those that the player has seen.</summary>
public sealed class Order(StoreEntry entry, Action<Order>? ended)
{
    public StoreEntry Entry => entry;
    public decimal Price { get; } = entry.Price;

    /// <summary>The goods as a reward string.</summary>
    public string Reward { get; } = entry.Reward;

    public OrderState Status { get; private set; }

    internal void End(OrderState state)
    {
        Status = state;
        ended?.Invoke(this);
    }
}
