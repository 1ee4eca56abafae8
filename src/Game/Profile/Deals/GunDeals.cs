namespace Linxi.Game;

/// <summary>Sells weapons and skins.</summary>
public static class GunDeals
{
    /// <summary>
    /// The currency that a weapon costs beside gems: silver for sniper rifles and their parts, coins for all others.
    /// </summary>
    public static MoneyType Coins(string gun) =>
        ProfileGunConfigs.GetGunType(gun) == GunType.Sniper ? MoneyType.Silver : MoneyType.Cash;

    /// <summary>Whether the weapon comes only in a package: its stat sheet has no price.</summary>
    public static bool IsPackaged(string gun) =>
        gun != Profile.FirstGun && GunDataResources.GetGun(gun)?.origianlData is { upgradeCash: 0, upgradeGold: 0 };

    /// <param name="cut">The discount as a fraction: 0.15 takes off 15 percent.</param>
    /// <returns>Null if the weapon isn't sold for this money.</returns>
    public static Price? PriceOf(string gun, MoneyType money, decimal cut = 0)
    {
        if (!ProfileGunConfigs.IsAvailable(gun)) return null;
        if (GunDataResources.GetGun(gun)?.origianlData is not { } sheet) return null;
        float full = money == MoneyType.Gold ? sheet.upgradeGold : money == Coins(gun) ? sheet.upgradeCash : 0;
        int amount = (int)Math.Round((decimal)full * (1 - cut));
        return amount > 0 ? new Price(money, amount) : null;
    }

    /// <inheritdoc cref="PriceOf"/>
    public static Deal? Buy(string gun, MoneyType money, decimal cut = 0)
    {
        return IsOnSale() && PriceOf(gun, money, cut) is { } price ? new Deal(price, IsOnSale, Deliver) : null;

        bool IsOnSale() => !ProfileGunData.GetGunData(gun).isOwned;

        void Deliver()
        {
            ProfileGunData.GetGunData(gun).isOwned = true;
            Profile.UpdateGun(gun);
            Profile.GetGunNumber();
        }
    }

    /// <summary>Puts a skin on a weapon and saves the choice.</summary>
    /// <returns>False if the skin is locked.</returns>
    public static bool Wear(string gun, int skin)
    {
        var record = ProfileGunData.GetGunData(gun);
        if (!record.HasSkin(skin)) return false;
        record.textureLevel = skin;
        Profile.UpdateGun(gun);
        return true;
    }
}
