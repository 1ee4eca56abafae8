namespace Linxi.Game;

// Grants the contents of reward strings.
public static partial class Profile
{
    /// <summary>Gives and saves all goods of a reward such as "cash,500;grenade,2;P90,P90;texture,AK47".</summary>
    public static void Grant(string reward)
    {
        foreach (var item in RewardItem.Parse(reward))
        {
            if (item.Amount < 0)
            {
                Log.Warning($"A reward takes nothing: \"{item}\"");
                continue;
            }
            bool isKnown = GrantCurrency(item) || GrantItem(item) || GrantWeaponOrSkin(item);
            if (!isKnown) Log.Warning($"Unknown reward \"{item}\"");
        }
        GetGunNumber();
    }

    static bool GrantCurrency(RewardItem item)
    {
        Action<int>? pay = item.Kind.ToLowerInvariant() switch
        {
            "cash" => UpdateCash,
            "gold" => UpdateGold,
            "silver" => UpdateSilver,
            "cap" => UpdateCap,
            _ => null,
        };
        pay?.Invoke(item.Amount ?? 0);
        return pay != null;
    }

    static bool GrantItem(RewardItem item)
    {
        if (Spelling(item.Kind, ProfileItemConfigs.GetItemNameArray()) is not { } name) return false;
        var owned = ProfileItemConfigs.GetItemData(name)!;
        owned.countSafe = CommonTools.Add(owned.countSafe, item.Amount ?? 0);
        UpdateItem(name);
        return true;
    }

    static bool GrantWeaponOrSkin(RewardItem item)
    {
        if (Spelling(item.IsSkin ? item.Info : item.Kind, ProfileGunConfigs.allArray) is not { } name) return false;
        var gun = ProfileGunData.GetGunData(name);
        if (item.IsSkin) gun.textureState |= ProfileGunData.RewardSkin;
        else gun.isOwned = true;
        UpdateGun(name);
        return true;
    }

    /// <summary>Rewards are written in any case; records are kept under the catalogue's spelling.</summary>
    static string? Spelling(string name, string[] catalogue) =>
        Array.Find(catalogue, known => known.Equals(name, StringComparison.OrdinalIgnoreCase));
}
