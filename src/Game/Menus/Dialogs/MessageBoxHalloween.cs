namespace Linxi.Game;

/// <summary>The offer of a festival's weapon, made now and then to those who don't own it.</summary>
public static class MessageBoxHalloween
{
    const string Weapon = "Ghost";
    const float showInterval = 300;

    static double lastShowTime = -showInterval;

    public static bool canShow => Time.Real - lastShowTime >= showInterval && !ProfileGunData.GetGunData(Weapon).isOwned;

    public static void Show()
    {
        if (!canShow) return;
        lastShowTime = Time.Real;
        MessageBox.Show(MessageBox.TAG_FESTIVAL, message: Weapon, onOk: () => Menu.INSTANCE?.Go($"gun:{Weapon}"));
    }
}
