namespace Linxi.Game;

/// <summary>The five classes of weapons, each with how many the player owns. A class without weapons is greyed out.</summary>
public sealed class MenuBottomWeaponTypeBar : Component
{
    public Tabs tabs;

    /// <summary>The tabs of the classes, in the order of <see cref="GunType"/>.</summary>
    public List<MenuBottomWeaponTypeTab> types = [];

    public void SetCheck(GunType type) => tabs.Choose((int)type);

    /// <summary>Finds the next class in a direction that has weapons.</summary>
    public GunType Next(int by)
    {
        int type = tabs.Chosen;
        do type = (type + by + types.Count) % types.Count;
        while (ProfileGunConfigs.GetGunArray(type).Length == 0);
        return (GunType)type;
    }

    public void ResetOwn()
    {
        foreach (var (index, type) in types.Index())
            type.ResetOwn(ProfileGunConfigs.GetGunArray(index));
    }
}
