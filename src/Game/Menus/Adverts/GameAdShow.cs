namespace Linxi.Game;

/// <summary>The advert that the server features, over most of the window.</summary>
[MenuScreen(3003, "advert")]
public sealed class GameAdShow : MenuPopup, IConditionalScreen
{
    const float PartOfWidth = 0.7f, MostHeight = 580, Border = 6, Inset = 36, DownloadDrop = 0.25f;
    const int ShownForGood = 6;

    public SceneObject heading, close, download;
    public Panel frame;
    public Image picture;
    public Sprite back, shade;
    public Label nameLabel, descLabel;

    BannerAdSource? ad;

    public static bool Answers(string detail) => HouseBannerAdSource.featureAd != null;

    /// <summary>Opens the advert once nothing else covers the page.</summary>
    public static void Announce()
    {
        if (Answers("")) Menu.INSTANCE?.Announce("advert");
    }

    public override void Show()
    {
        ad = HouseBannerAdSource.featureAd!;
        FeatureAdShowCountCache.AddShowCount(ad.Game.packageName);
        picture.Texture = ad.Picture;
        nameLabel.Text = ad.Game.gameName;
        descLabel.Text = ad.Game.desc;
        download.Active = PageBox.IsPage(ad.Game.marketLink);
        base.Show();
    }

    /// <summary>Opens the page of the advertised game. After that, the advert isn't shown again.</summary>
    public void DownloadClick()
    {
        PageBox.Show(ad!.Game.marketLink);
        FeatureAdShowCountCache.SetShowCount(ad.Game.packageName, ShownForGood);
        CloseClick();
    }

    /// <summary>Fits the advert to the window, which may be resized.</summary>
    protected override void LateStep()
    {
        if (picture.Texture is not { } texture) return;
        var size = new Vector2(texture.Width, texture.Height);
        size *= Math.Min(UICamera.Width * PartOfWidth / size.X, MostHeight / size.Y);
        picture.Size = size;
        back.Size = size + new Vector2(Border);
        shade.Size = size with { Y = size.Y / 3 };
        shade.Owner.LocalPosition = new(0, size.Y / 2, 0);
        frame.Clip = new(0, 0, size.X, size.Y);
        heading.LocalPosition = new(Inset - size.X / 2, size.Y / 2 - Inset, 0);
        close.LocalPosition = new(size.X / 2 - Inset, size.Y / 2 - Inset, 0);
        download.LocalPosition = new(0, -DownloadDrop * size.Y - Inset, 0);
    }
}
