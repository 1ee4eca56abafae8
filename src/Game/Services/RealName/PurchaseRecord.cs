namespace Linxi.Game;

/// <summary>One purchase: the price in tenths of a yuan, and the day counted from the beginning of 2000.</summary>
public struct PurchaseRecord
{
    public string sku;
    public int payDay, price;
}
