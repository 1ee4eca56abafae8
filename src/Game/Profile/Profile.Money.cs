namespace Linxi.Game;

// The four currencies. Nothing here checks for a negative balance: callers compare with the price first.
public static partial class Profile
{
    const string GoldKey = "fdb1f267b06093bc";
    const string CashKey = "06d047a398f9eb09";
    const string SilverKey = "dc19cbd4cf15256c";
    const string CapKey = "06d047a398e9eb09";
    public const int MaxCash = 200_000_000;

    /// <summary>The balance of gems.</summary>
    public static int Gold;

    /// <summary>The balance of coins.</summary>
    public static int Cash = 800;
    public static int Silver = 10;
    public static int Cap;

    public static void UpdateGold(int addNum)
    {
        Gold = CommonTools.Add(Gold, addNum);
        if (addNum < 0)
        {
            MoneyRecords.ConsumeGems(-addNum);
            useGemCount = CommonTools.Add(useGemCount, -addNum);
            UpdateAchievement();
        }
        Writer.Int(GoldKey, ref Gold);
    }

    public static void UpdateCash(int addNum)
    {
        int sum = CommonTools.Add(Cash, addNum);
        Cash = sum > MaxCash ? MaxCash - 1 : sum;
        if (addNum < 0)
        {
            useGoldCount = CommonTools.Add(useGoldCount, -addNum);
            UpdateAchievement();
        }
        Writer.Int(CashKey, ref Cash);
    }

    public static void UpdateSilver(int addNum)
    {
        Silver = CommonTools.Add(Silver, addNum);
        Writer.Int(SilverKey, ref Silver);
    }

    public static void UpdateCap(int addNum)
    {
        Cap = CommonTools.Add(Cap, addNum);
        Writer.Int(CapKey, ref Cap);
    }

    static void Currencies(SaveEntries save)
    {
        save.Int(GoldKey, ref Gold);
        save.Int(CashKey, ref Cash);
        save.Int(SilverKey, ref Silver);
        save.Int(CapKey, ref Cap);
    }
}
