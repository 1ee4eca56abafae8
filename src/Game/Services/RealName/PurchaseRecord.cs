namespace Linxi.Game;

/// <summary>What was paid for something, in tenths of a yuan, and on which day since the beginning of 2000.</summary>
public struct PurchaseRecord
{
    public string sku;
    public int payDay, price;
}
