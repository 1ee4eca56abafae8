namespace Linxi.Game;

/// <summary>One kind of consumable, box, energy pack or festival token, and how many of it the player owns.</summary>
public sealed class ProfileItemData
{
    public string name = "";

    /// <summary>Word key of the title.</summary>
    public string desc = "";

    /// <summary>Word key of the description.</summary>
    public string intro = "";

    /// <summary>Whether the item is listed even when the player has none.</summary>
    public bool isDefault = true;

    /// <summary>The price in gems.</summary>
    public int cost = 100;
    public bool isSold = true;
    public ItemUse use;

    /// <summary>Above 0, the purchases or uses of the item are limited per day.</summary>
    public int dailyBuyCount, dailyUseCount;
    public int index;
    public int countSafe;
}
