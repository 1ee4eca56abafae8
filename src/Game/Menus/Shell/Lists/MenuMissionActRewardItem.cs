namespace Linxi.Game;

/// <summary>One reward: its icon with the amount, or a weapon's picture with its name.</summary>
public sealed class MenuMissionActRewardItem : Component
{
    public Sprite iconSprite;
    public Image gunTexture;
    public Label infoLabel;

    /// <summary>Whether the game knows the goods and there are any.</summary>
    public static bool IsShown(RewardItem item) =>
        IconOf(item.Kind) == null ? WeaponOf(item) != null && item.Amount is not < 0 : item.IsSkin || item.Amount > 0;

    /// <summary>Shows a reward. For an unknown kind or no amount, it hides and returns false.</summary>
    public bool SetReward(string type, string info)
    {
        var item = new RewardItem(type, info);
        string? icon = IconOf(type), weapon = icon == null ? WeaponOf(item) : null;
        Owner.Active = IsShown(item);
        iconSprite.Owner.Active = icon != null;
        gunTexture.Owner.Active = weapon != null;
        if (icon != null) iconSprite.Image = icon;
        if (weapon != null) gunTexture.Texture = Assets.Get<Texture>(ProfileGunConfigs.AssetPath(weapon, "ui1"));
        infoLabel.Text = weapon?.ToUpperInvariant()
            ?? (item.IsSkin ? NameOf(item).ToUpperInvariant() : $"{item.Amount:N0}");
        return Owner.Active;
    }

    /// <summary>The sprite of money, an item or a skin, or null for a weapon.</summary>
    public static string? IconOf(string type)
    {
        string name = type.ToLowerInvariant() switch
        {
            "energypacks" => "energypackS",
            "energypackb" => "energypackB",
            var other => other,
        };
        return Atlas.Interface!.Names.Contains($"gamemenu_{name}") ? $"gamemenu_{name}" : null;
    }

    /// <summary>The name that players see, without the amount.</summary>
    public static string NameOf(RewardItem item) =>
        item.IsSkin ? WordResources.Format("goods_skin", item.Info)
        : Enum.TryParse<MoneyType>(item.Kind, ignoreCase: true, out var money) ? WordResources.GetWord($"money_{money}")
        : ProfileItemConfigs.GetItemData(item.Kind) is { } known ? WordResources.GetWord(known.desc)
        : item.Kind;

    static string? WeaponOf(RewardItem item) => Array.Find(ProfileGunConfigs.allArray,
        known => known.Equals(item.Kind, StringComparison.OrdinalIgnoreCase));
}
