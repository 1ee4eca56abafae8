namespace Linxi.Game;

/// <summary>Sample players at three stages of the game.</summary>
public static class SampleProfile
{
    public const string New = "new", Midway = "midway", Rich = "rich";

    const string LongestName = "WWWWWWWWWWWWWWWW";

    public static IReadOnlyList<string> Names { get; } = [New, Midway, Rich];

    public static void Take(string name)
    {
        Profile.LoadAll();
        if (name == Midway) BeMidway();
        else if (name == Rich) BeRich();
    }

    static void BeMidway()
    {
        Profile.Exp = 1_850;
        (Profile.Cash, Profile.Gold, Profile.Silver, Profile.Cap) = (24_350, 87, 36, 12);
        Profile.Energy = 5;
        Profile.lastUpdateEnergyTime = Clock.Utc.AddMinutes(-4);
        Profile.Grant("AK47,AK47;M21,M21;grenade,4;inject,2;bloodbox,1;energypackS,2;boxcopper,1");
        (Profile.Gun1Name, Profile.Gun2Name, Profile.Item1Name, Profile.Item2Name) = ("AK47", "M629", "grenade", "inject");
        var rifle = ProfileGunData.GetGunData("AK47");
        (rifle.levels[0], rifle.levels[2], rifle.levels[3]) = (1, 2, 1);
        var town = ProfileStgData.GetStgData(0);
        town.mainMissionIndex = 7;
        town.ResetSelectedIndex();
    }

    /// <summary>Has the longest numbers and name, to test layouts.</summary>
    static void BeRich()
    {
        Profile.userName = LongestName;
        Profile.Exp = 15_000;
        (Profile.Cash, Profile.Gold, Profile.Silver, Profile.Cap) = (199_999_999, 888_888, 88_888, 8_888);
        (Profile.Energy, Profile.EnergyMax) = (9, 10);
        Profile.lastUpdateEnergyTime = Clock.Utc;
        Profile.Grant("AK47,AK47;grenade,99;inject,99");
        (Profile.Gun2Name, Profile.Item1Name, Profile.Item2Name) = ("AK47", "grenade", "inject");
    }
}
