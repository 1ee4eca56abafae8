/*
 * Shows an item's name, number and picture, or the hint of an empty slot when the item is unknown
 * or used up.
 */
namespace Linxi.Game;

/// <summary>An item slot of the first page.</summary>
public sealed class MenuFirstpageItem : Component
{
    public Label titleLabel, numLabel;
    public Sprite itemSprite;
    public SceneObject addInfoObj;

    public void ShowItem(string name)
    {
        var item = ProfileItemConfigs.GetItemData(name);
        // The pattern is also false for null, so the lines below read the item only when it
        // exists.
        bool isEquiped = item is { countSafe: > 0 };
        titleLabel.Text = isEquiped ? WordResources.GetWord(item!.desc) : "";
        numLabel.Text = isEquiped ? $"{item!.countSafe}" : "";
        itemSprite.Owner.Active = isEquiped;
        if (isEquiped) itemSprite.Image = $"gamemenu_{item!.name}";
        addInfoObj.Active = !isEquiped;
    }
}
