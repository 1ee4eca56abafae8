namespace Linxi.Game;

/// <summary>Tells whether the player has seen the downloadable maps that came with the last update.</summary>
public static class NewDownloads
{
    const int NewestMap = Constants.DLC_OFFSET + Constants.DLC_NEW_LEVEL;

    public static bool IsTabNew => Profile.dlcBarLevel < Constants.DLC_NEW_LEVEL;

    public static bool IsNew(int map) => map == NewestMap && Profile.dlcMapLevel < Constants.DLC_NEW_LEVEL;

    public static void SetSeen(int map)
    {
        bool isMapNew = IsNew(map);
        if (map < Constants.DLC_OFFSET || !IsTabNew && !isMapNew) return;
        Profile.dlcBarLevel = Constants.DLC_NEW_LEVEL;
        if (isMapNew) Profile.dlcMapLevel = Constants.DLC_NEW_LEVEL;
        Profile.UpdateDLCNew();
    }
}
