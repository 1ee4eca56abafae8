namespace Linxi.Game;

/// <summary>The timed sale that the shop is running for this player, as the profile keeps it.</summary>
public static class SaleControl
{
    /// <summary>For each of the first four maps: 0 nothing offered yet, 1 the weapon package was, 2 the gems were.</summary>
    public static readonly int[] saleShowStatus = new int[4];

    public static SaleData? current;
    public static DateTime packageStartTime;

    /// <summary>A weapon's name and whether it is owned: the sale of a weapon ends once the player has it.</summary>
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
