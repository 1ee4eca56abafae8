namespace Linxi.Game;

/// <summary>Restores energy: one point every ten minutes, and at once by eating.</summary>
public static class EnergyRecovery
{
    public const string SmallPack = "energypackS", BigPack = "energypackB";

    public const int SecondsPerEnergy = 600;

    /// <summary>The time at which the next point comes. It lies in the past when energy is full.</summary>
    public static DateTime NextAt =>
        Profile.Energy < Profile.EnergyMax ? Profile.lastUpdateEnergyTime.AddSeconds(SecondsPerEnergy) : default;

    /// <summary>The progress towards the next point, from 0 to 1.</summary>
    public static float Progress => Profile.Energy < Profile.EnergyMax
        ? (float)Math.Clamp((Clock.Utc - Profile.lastUpdateEnergyTime).TotalSeconds / SecondsPerEnergy, 0, 1)
        : 0;

    /// <summary>Eats an energy pack. The small pack gives one point, the big one all.</summary>
    /// <returns>False without such a pack, or with full energy.</returns>
    public static bool Eat(string pack)
    {
        if (Profile.Energy >= Profile.EnergyMax) return false;
        if (ProfileItemConfigs.GetItemData(pack) is not { countSafe: > 0 } item) return false;
        item.countSafe--;
        Profile.UpdateItem(pack);
        Profile.Energy = pack == SmallPack ? Profile.Energy + 1 : Profile.EnergyMax;
        Profile.UpdateEnergy();
        return true;
    }

    /// <returns>Whether any energy was added.</returns>
    public static bool Update()
    {
        if (Profile.Energy >= Profile.EnergyMax) return false;
        double seconds = Math.Round((Clock.Utc - Profile.lastUpdateEnergyTime).TotalSeconds);
        if (seconds is >= 0 and < SecondsPerEnergy) return false;

        // A clock that was set back would stop the recovery for as long.
        if (seconds < 0) Profile.lastUpdateEnergyTime = Clock.Utc;
        int points = (int)Math.Clamp(seconds / SecondsPerEnergy, 0, int.MaxValue);
        Profile.lastUpdateEnergyTime = Profile.lastUpdateEnergyTime.AddSeconds((double)points * SecondsPerEnergy);
        Profile.Energy = Math.Min(CommonTools.Add(Profile.Energy, points), Profile.EnergyMax);
        Profile.UpdateEnergy();
        return points > 0;
    }
}
