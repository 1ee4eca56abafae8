namespace Linxi.Game;

/// <summary>
/// One advert: a wide banner, or a picture beside its name and a line of text. It is a button if it leads to a page.
/// </summary>
public sealed class HouseAdItem : Component
{
    public Button button;
    public Image banner, icon;
    public SceneObject texts, download;
    public Label nameLabel, descLabel;

    GameAdBanner? game;

    public void Show(BannerAdSource ad)
    {
        game = ad.Game;
        (ad.IsBannerBar ? banner : icon).Texture = ad.Picture;
        banner.Owner.Active = ad.IsBannerBar;
        texts.Active = !ad.IsBannerBar;
        nameLabel.Text = game.gameName;
        descLabel.Text = game.desc;
        button.On = PageBox.IsPage(game.marketLink);
        download.Active = button.On && !ad.IsBannerBar;
    }

    public void OpenClick()
    {
        AudioManager.INSTANCE.PlayIgnoreTimeScale("UI/button1");
        PageBox.Show(game!.marketLink);
    }
}
