/*
 * Fills an item slot with name, number and picture, and returns false for an unknown item or a
 * count of zero, which makes the base class treat the slot as empty.
 */
namespace Linxi.Game;

public sealed class MenuFirstpageItem : MenuFirstpageSlot
{
    public Label numLabel;
    public Sprite itemSprite;

    protected override string Route => "item";

    protected override bool Fill(string name)
    {
        var item = ProfileItemConfigs.GetItemData(name);
        bool isThere = item is { countSafe: > 0 };
        titleLabel.Text = isThere ? WordResources.GetWord(item!.desc) : "";
        numLabel.Text = isThere ? $"{item!.countSafe}" : "";
        itemSprite.Owner.Active = isThere;
        if (isThere) itemSprite.Image = $"gamemenu_{item!.name}";
        return isThere;
    }
}
