/*
 * Fills one tab from an item's configuration and the player's profile; the name must be a
 * configured item, as its data is used unchecked.
 */
namespace Linxi.Game;

/// <summary>An item in the strip.</summary>
public sealed class MenuArsenalItemTab : Component
{
    public Sprite iconSprite;
    public Label label, numLabel;
    public SceneObject equipedObj;

    public void SetText(string name)
    {
        var item = ProfileItemConfigs.GetItemData(name)!;
        iconSprite.Image = $"gamemenu_{name}";
        label.Text = WordResources.GetWord(item.desc);
        // A count of 3 reads "x3"; zero leaves the label empty.
        numLabel.Text = item.countSafe > 0 ? $"x{item.countSafe}" : "";
        equipedObj.Active = Profile.IsEquipped(name);
    }
}
