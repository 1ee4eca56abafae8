namespace Linxi.Game;

/// <summary>One of the player's weapons above the workbench, or the plus that leads to more of them.</summary>
public sealed class MenuBottomUpgradeWeaponTab : Component
{
    public Label label;
    public SceneObject equipIconSprite;

    /// <param name="name">The weapon, or empty for the plus.</param>
    public void SetName(string name)
    {
        label.Text = name == "" ? StyleSheet.Tag("accent") + "[@icon_plus]" : name.ToUpperInvariant();
        equipIconSprite.Active = Profile.IsEquipped(name);
    }
}
