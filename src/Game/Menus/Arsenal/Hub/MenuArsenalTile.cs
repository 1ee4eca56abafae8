namespace Linxi.Game;

/// <summary>Opens one class of weapons, and shows the strongest that the player owns there, or else the first.</summary>
public sealed class MenuArsenalTile : Component
{
    public Image picture;
    public Label ownLabel;

    GunType shown;

    public void Show(GunType type)
    {
        shown = type;
        string[] guns = ProfileGunConfigs.GetGunArray((int)type);
        string[] owned = [.. guns.Where(gun => ProfileGunData.GetGunData(gun).isOwned)];
        string? face = owned.Length > 0 ? owned.MaxBy(ProfileGunData.GetScore) : guns.FirstOrDefault();
        Owner.Require<Button>().Usable = guns.Length > 0;
        picture.Texture = face == null ? null : MenuWeaponLoader.Picture(face);
        ownLabel.Text = $"{owned.Length}/{guns.Length}";
    }

    public void Click()
    {
        AudioManager.INSTANCE.Play("UI/button1");
        Menu.INSTANCE!.Go($"gun:{shown}");
    }
}
