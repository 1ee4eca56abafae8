namespace Linxi.Game;

/// <summary>Finds the weapon that would make the player stronger. Weapons are judged by what upgrades can make of them.</summary>
public static class WeaponAdvice
{
    /// <summary>The gain in power from which on a new weapon is worth its price: about a third more damage.</summary>
    const int LeastGain = 45;

    /// <summary>The rifles that suit the areas of the story.</summary>
    static readonly string[] rifles = ["AK47", "M4", "AUG", "M249", "M60", "Gatling"];

    /// <summary>
    /// The weapon to take to a mission: one that can become strong enough, if possible the player's own. Without any, it is the
    /// strongest that he owns; null if he has none that may go there, and none is for sale.
    /// </summary>
    public static string? For(MissionBriefing mission) =>
        Own(mission.Rules, mission.NeedScore) ?? New(mission.Rules, mission.NeedScore) ?? Own(mission.Rules, power: 0);

    /// <summary>
    /// The strongest of the player's weapons that can reach a power; null without any. One that isn't equipped must be stronger
    /// than those that are, or able to become clearly stronger.
    /// </summary>
    public static string? Own(MissionRules rules, float power)
    {
        string[] equipped = [.. Owned(rules).Where(Profile.IsEquipped)];
        int now = Highest(equipped, ProfileGunData.GetScore), limit = Highest(equipped, FullPower);
        return Owned(rules).Where(gun => FullPower(gun) >= power && (equipped.Contains(gun) || IsBetter(gun)))
            .MaxBy(ProfileGunData.GetScore);

        bool IsBetter(string spare) => ProfileGunData.GetScore(spare) > now || FullPower(spare) >= limit + LeastGain;
    }

    /// <summary>
    /// A weapon for sale that can reach a power, and become clearly stronger than all that the player owns; null without any.
    /// </summary>
    /// <param name="area">The area whose rifle comes first, if the rules allow it and the player owns nothing as strong.</param>
    public static string? New(MissionRules rules, float power, int area = 0)
    {
        int best = Highest(Owned(rules), FullPower);
        return rifles.Skip(area).Concat(ProfileGunConfigs.allArray).FirstOrDefault(gun => rules.Allows(gun) && IsForSale(gun)
            && FullPower(gun) >= Math.Max(power, best + (gun == rifles[area] ? 1 : LeastGain)));
    }

    static IEnumerable<string> Owned(MissionRules rules) => ProfileGunConfigs.OwnedArray.Where(rules.Allows);

    static bool IsForSale(string gun) => GunDeals.Buy(gun, MoneyType.Gold) != null;

    static int Highest(IEnumerable<string> guns, Func<string, int> power) => guns.Select(power).DefaultIfEmpty().Max();

    static int FullPower(string gun) => ProfileGunData.GetScore(gun, GunLevels.Full);
}
