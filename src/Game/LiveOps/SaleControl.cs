namespace Linxi.Game;

/// <summary>The player's current limited-time sale, as stored in the profile.</summary>
public static class SaleControl
{
    /// <summary>The last sale shown for each of the first four maps: 0 none, 1 the weapon package, 2 the gems.</summary>
    public static readonly int[] saleShowStatus = new int[4];

    public static SaleData? current;
    public static DateTime packageStartTime;

    /// <summary>Raised with a weapon's name and whether it is owned: its sale ends once the player owns it.</summary>
    public static event Action<string, bool>? WeaponSaved;

    public static void OnWeaponUpdate(string name, bool isOwn) => WeaponSaved?.Invoke(name, isOwn);
}

/// <summary>One running sale.</summary>
public sealed class SaleData
{
    /// <summary>A date of the server's clock, in the form of <see cref="Clock.ToText"/>.</summary>
    public string startTime = "";
    public int saleIndex;

    /// <summary>0 a weapon package, 1 gems.</summary>
    public int saleType;

    /// <summary>In seconds.</summary>
    public int duration;
}
