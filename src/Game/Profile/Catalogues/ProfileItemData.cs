namespace Linxi.Game;

/// <summary>One kind of consumable, box, energy pack or festival token, and how many of it the player owns.</summary>
public sealed class ProfileItemData
{
    public string name = "";

    /// <summary>Word key of the title.</summary>
    public string desc = "";

    /// <summary>Word key of the description.</summary>
    public string intro = "";

    /// <summary>Listed even when the player has none.</summary>
    public bool isDefault = true;

    /// <summary>In gems.</summary>
    public int cost = 100;
    public bool isSold = true;
    public ItemUse use;

    /// <summary>With a number, purchases or uses are counted for each day.</summary>
    public int dailyBuyCount, dailyUseCount;
    public int index;
    public int countSafe;
}
