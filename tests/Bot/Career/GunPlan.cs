namespace Linxi.Bot;

/// <summary>
/// The cheapest levels that bring a weapon to a power, the best first. They cost coins, or silver for a sniper rifle.
/// </summary>
public sealed record GunPlan(string Gun, IReadOnlyList<GunPart> Parts, float Cost)
{
    /// <summary>Raises the levels, without paying.</summary>
    public void Take()
    {
        foreach (var part in Parts) ProfileGunData.GetGunData(Gun).levels[(int)part.Type]++;
    }

    /// <returns>The plan, or null for a weapon that never reaches that power.</returns>
    public static GunPlan? For(string gun, float power)
    {
        // A running upgrade has been paid.
        var record = ProfileGunData.GetGunData(gun);
        int[] levels = [.. record.levels.Select((level, part) => record.IsUpgrading(part) ? level + 1 : level)];
        List<GunPart> parts = [];
        float cost = 0;
        while (ProfileGunData.GetScore(gun, levels) < power)
        {
            var open = GunPart.Of(gun).Where(part => levels[(int)part.Type] < GunLevels.MaxLevel).ToList();
            if (open.Count == 0) return null;
            var best = open.MaxBy(part => Gain(part) / PriceOf(part));
            cost += PriceOf(best);
            levels[(int)best.Type]++;
            parts.Add(best);
        }
        return new(gun, parts, cost);

        float PriceOf(GunPart part) => GunDataResources.GetGun(gun)!.Get(levels[(int)part.Type] + 1, part.Type)!.upgradeCash;

        float Gain(GunPart part)
        {
            int[] next = [.. levels];
            next[(int)part.Type]++;
            return ProfileGunData.GetScore(gun, next) - ProfileGunData.GetScore(gun, levels);
        }
    }
}
