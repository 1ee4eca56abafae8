namespace Linxi.Game;

/// <summary>A weapon in the row below the missions.</summary>
public sealed class WeaponTile : Component
{
    const float UnselectedAlpha = 0.45f;

    public string weapon = "";
    public Image gunTexture;
    public Label nameLabel, slotLabel;
    public SceneObject chosenObj;

    protected override void Created()
    {
        nameLabel.Text = weapon;
        gunTexture.Texture = Assets.Get<Texture>(ProfileGunConfigs.AssetPath(weapon, "ui1"));
    }

    /// <param name="slot">0 or 1 for a selected weapon, otherwise −1.</param>
    public void Show(int slot)
    {
        chosenObj.Active = slot >= 0;
        slotLabel.Word = slot == 0 ? "menu_first_weapon" : "menu_second_weapon";
        gunTexture.Alpha = slot >= 0 ? 1 : UnselectedAlpha;
    }

    public void WeaponClick() => Owner.GetAbove<MissionList>()!.Toggle(weapon);
}
