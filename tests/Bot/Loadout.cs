namespace Linxi.Bot;

/// <summary>Chooses the weapons that a player has by the time he comes to a mission.</summary>
public static class Loadout
{
    /// <summary>
    /// The weapons that were asked for, or one of the mission's area, upgraded as far as the mission recommends.
    /// </summary>
    public static string[] For(MissionChoice mission, int seed, BotOptions options)
    {
        string[] weapons = options.Weapons is [] ? [AreaWeapon(mission, seed)] : options.Weapons;
        foreach (string gun in weapons)
        {
            if (GunDataResources.GetGun(gun) == null) throw new StartFailure($"There is no weapon \"{gun}\".");
            GunPlan.For(gun, mission.Config.GetRecommandWeaponScore())?.Take();
        }
        return weapons;
    }

    /// <summary>All weapons that the mission allows and that can reach the recommended score.</summary>
    public static IEnumerable<string> AcceptedBy(MissionChoice mission)
    {
        var rules = MissionRules.Of(mission.Map, mission.Kind);
        float score = mission.Config.GetRecommandWeaponScore();
        return ProfileGunConfigs.allArray
            .Where(gun => rules.Allows(gun) && ProfileGunData.GetScore(gun, GunLevels.Full) >= score);
    }

    /// <summary>A weapon that just meets the recommended score, another one for each seed.</summary>
    static string AreaWeapon(MissionChoice mission, int seed)
    {
        float score = mission.Config.GetRecommandWeaponScore();
        var enough = AcceptedBy(mission).ToLookup(gun => ProfileGunData.GetScore(gun) <= score);
        if (!enough[true].Any()) return enough[false].MinBy(ProfileGunData.GetScore)!;
        string[] latest = [.. enough[true].GroupBy(FirstArea).MaxBy(area => area.Key)!];
        return latest[seed % latest.Length];
    }

    /// <summary>The first area of a weapon, by its tier, such as "2-3".</summary>
    static int FirstArea(string gun) => ProfileGunConfigs.GetTier(gun) is [var area, ..] ? area - '0' : 0;
}
