namespace Linxi.Game;

/// <summary>
/// The running sale, as texts such as "0.2": a fifth more in a pack of coins (CASH) or gems (GOLD), and an item's price
/// divided by 1.2.
/// </summary>
public sealed class DiscountData
{
    public static DiscountData Current = new();

    public string CASH0 = "", CASH1 = "", CASH2 = "", CASH3 = "", CASH4 = "", CASH5 = "";
    public string GOLD0 = "", GOLD1 = "", GOLD2 = "", GOLD3 = "", GOLD4 = "", GOLD5 = "", GOLD6 = "";
    public string GRENADE = "", BLOODBOX = "", AMMOBOX = "", INJECT = "", BULLET = "", ENERGYPACKS = "", ENERGYPACKB = "";

    /// <summary>Parses a sale; null when the text is no such record.</summary>
    public static DiscountData? MapJson(string text) => Json.ReadOrNull<DiscountData>(text);

    /// <summary>The bonus on a pack, as a fraction. A pack beyond the list has the bonus of the first.</summary>
    public float GetCashDiscount(int index) => Share(index switch
    {
        1 => CASH1, 2 => CASH2, 3 => CASH3, 4 => CASH4, 5 => CASH5, _ => CASH0,
    });

    /// <inheritdoc cref="GetCashDiscount"/>
    public float GetGoldDiscount(int index) => Share(index switch
    {
        1 => GOLD1, 2 => GOLD2, 3 => GOLD3, 4 => GOLD4, 5 => GOLD5, 6 => GOLD6, _ => GOLD0,
    });

    public float GetPropsDiscount(string name) => Share(name.ToLowerInvariant() switch
    {
        "grenade" => GRENADE,
        "bloodbox" => BLOODBOX,
        "ammobox" => AMMOBOX,
        "inject" => INJECT,
        "bullet" => BULLET,
        "energypacks" => ENERGYPACKS,
        "energypackb" => ENERGYPACKB,
        _ => "",
    });

    // Prices are divided by 1 plus this.
    static float Share(string text) => Values.NumberOrNull(text) is > 0 and < float.PositiveInfinity and var share ? share : 0;
}
