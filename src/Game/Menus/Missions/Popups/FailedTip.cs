namespace Linxi.Game;

/// <summary>A card that opens another screen. It is hidden if that doesn't exist or has nothing to offer.</summary>
public sealed class FailedTip : Component
{
    public Image picture;
    public Label detailLabel;

    string route = "";

    public void ShowGun(string to, string gun) => Show(to, gun, gun == "" ? null : MenuWeaponLoader.Picture(gun));

    public void ShowOffer(string to, StoreEntry? offer) =>
        Show(to, offer?.Title ?? "", offer == null ? null : Assets.Get<Texture>(offer.Picture));

    public void Click()
    {
        AudioManager.INSTANCE.Play("UI/button2");
        Menu.INSTANCE!.Go(route);
    }

    void Show(string to, string detail, Texture? shown)
    {
        route = to;
        Owner.Active = detail != "" && MenuScreens.Find(to) != null;
        picture.Texture = shown;
        detailLabel.Text = detail.ToUpperInvariant();
    }
}
