namespace Linxi.Game;

/// <summary>A strip with a random advert below the open dialog.</summary>
public sealed class HouseSlideAd : Component
{
    const float FadeSeconds = 0.2f;

    public HouseAdItem item;

    static HouseSlideAd? INSTANCE { get => field.Alive(); set; }

    public static void Show()
    {
        if (INSTANCE is not { } strip) return;
        var ads = HouseBannerAdSource.bannerAds;
        if (ads.Count == 0)
        {
            Log.Info("Can not get slide ads");
            return;
        }
        strip.item.Owner.Active = true;
        strip.item.Show(ads[Rng.Cosmetic.Range(0, ads.Count)]);
        strip.Owner.Require<Panel>().Alpha = 0;
        TweenUIPanel.Begin(strip.Owner, FadeSeconds, 1);
    }

    public static void Hide() => INSTANCE?.item.Owner.Active = false;

    protected override void Created() => INSTANCE = this;
}
