namespace Linxi.Game;

/// <summary>Achievements that are computed from the player's inventory instead of a stored counter.</summary>
public static class MenuAchivement
{
    public static void GetGunNumber()
    {
        var owned = ProfileGunData.gunDatas.Values.Where(gun => gun.isOwned).ToList();
        Profile.gunCount = owned.Count;
        Profile.maxGunCount = owned.Count(gun => gun.IsAllMax());
    }
}
