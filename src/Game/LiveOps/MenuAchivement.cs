namespace Linxi.Game;

/// <summary>The achievements that are counted from what the player has, rather than added up.</summary>
public static class MenuAchivement
{
    public static void GetGunNumber()
    {
        var owned = ProfileGunData.gunDatas.Values.Where(gun => gun.isOwned).ToList();
        Profile.gunCount = owned.Count;
        Profile.maxGunCount = owned.Count(gun => gun.IsAllMax());
    }
}
