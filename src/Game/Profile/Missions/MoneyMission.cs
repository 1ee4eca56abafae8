namespace Linxi.Game;

/// <summary>
/// The terms of a map's next money mission. Past the end of the list these missions go on endlessly and ask more each time, until
/// the player buys a reset.
/// </summary>
public sealed record MoneyMission(int Cash, float NeedScore, float Divisor, bool CanReset, int ResetPrice)
{
    const int CashStep = 2, FirstResetPrice = 100, ResetPriceStep = 50;

    sealed record Terms(int Cash, int HighestCash, float Need, float NeedStep, float Growth, float ResetAbove, float Divisor);

    // The last row also serves every later map.
    static readonly Terms[] terms =
    [
        new(230, 350, 400, 10, 1.06f, 600, 0.8f),
        new(350, 540, 600, 8, 1.05f, 950, 3.5f),
        new(540, 720, 950, 5, 1.03f, 1210, 30),
        new(720, 900, 1210, 5, 1.03f, 1430, 230),
        new(1300, 1500, 1430, 5, 1.03f, 1700, 1200),
        new(1450, 1800, 1800, 5, 1.03f, 2000, 12000),
    ];

    public static MoneyMission For(int map, StgDataConfigure config)
    {
        var progress = ProfileStgData.GetStgData(map);
        int price = FirstResetPrice + ResetPriceStep * progress.moneyResetMissionCount;
        return MissionsBeyondList(progress, map) is { } beyond
            ? Beyond(map, beyond, price)
            : new(config.baseReward, config.GetRecommandWeaponScore(), config.GetWeaponDamageReduce(), CanReset: false, price);
    }

    /// <summary>
    /// The terms of the mission that lies <paramref name="beyond"/> places past the end of the list, or past the last reset.
    /// </summary>
    public static MoneyMission Beyond(int map, int beyond, int resetPrice)
    {
        var row = terms[Math.Clamp(map, 0, terms.Length - 1)];
        float need = row.Need + row.NeedStep * beyond;
        return new(Math.Min(row.Cash + CashStep * beyond, row.HighestCash), need, row.Divisor * MathF.Pow(row.Growth, beyond),
            need > row.ResetAbove, resetPrice);
    }

    /// <summary>Resets the missions to the easiest terms. Each reset costs more than the last.</summary>
    public static void Reset(int map)
    {
        var progress = ProfileStgData.GetStgData(map);
        progress.moneyResetMissionIndex = Math.Max(0, progress.moneyEasyMissionIndex);
        progress.moneyResetMissionCount = Math.Max(1, progress.moneyResetMissionCount + 1);
        Profile.UpdateStg(map);
    }

    static int? MissionsBeyondList(ProfileStgData progress, int map)
    {
        int next = progress.moneyEasyMissionIndex, reset = progress.moneyResetMissionIndex;
        if (reset >= 0) return next >= reset ? next - reset : null;
        int count = StgDataMapResource.INSTANCE.MissionLength(map, CMissionName.MoneyEasy);
        return next >= count ? next - count + 1 : null;
    }
}
