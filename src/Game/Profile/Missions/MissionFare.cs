namespace Linxi.Game;

/// <summary>The energy that a mission costs. It is refunded when the mission cannot be loaded.</summary>
public static class MissionFare
{
    static int paid;

    /// <returns>False with too little energy.</returns>
    public static bool Pay(int energy)
    {
        if (Profile.Energy < energy) return false;
        Profile.CheckDay();
        if (Profile.Energy >= Profile.EnergyMax) Profile.lastUpdateEnergyTime = Clock.Utc;
        Add(-energy);
        paid = energy;
        return true;
    }

    /// <summary>Refunds a mission that was not loaded. Called when the menu starts again.</summary>
    public static void Settle(bool isMissionLoaded)
    {
        if (!isMissionLoaded && paid > 0) Add(paid);
        paid = 0;
    }

    static void Add(int energy)
    {
        Profile.Energy += energy;
        // A new day may have begun since it was paid.
        Profile.dailyEnergyCount = Math.Max(0, Profile.dailyEnergyCount - energy);
        Profile.UpdateEnergy();
        Profile.UpdateDailyTask();
    }
}
